import { Colors, Spacings, Text, Typography, View } from '@vop/controls';
import { memo } from 'react';
import { createStyles } from '../../style/tokens.ts';

export interface BarChartSegment {
  /** Percent of the chart's width. */
  value: number;
  /** Shown above a bar that stands alone. */
  title?: string;
  color?: string;
}

export interface BarChartProps {
  segments: readonly BarChartSegment[];
}

function SingleBar({ value, title, color = Colors.primary }: BarChartSegment) {
  return (
    <View flex>
      <Text style={Typography.bodySmall}>{title}</Text>
      <View row centerV>
        <View style={[styles.bar, styles.singleBar, { width: `${value}%`, backgroundColor: color }]} />
        <Text style={[Typography.subtextBold, styles.labelBeside]}>{`${value}%`}</Text>
      </View>
    </View>
  );
}

function StackedBar({ value, color = Colors.primary }: BarChartSegment) {
  return (
    // Centred, since the label may be wider than its bar.
    <View centerH style={{ width: `${value}%` }}>
      <Text style={Typography.subtextBold}>{`${value}%`}</Text>
      <View style={[styles.bar, styles.stackedBar, { backgroundColor: color }]} />
    </View>
  );
}

/** Shares of a whole in one row. They are drawn as they are given, whatever they add up to. */
export const BarChart = memo(function BarChart({ segments }: BarChartProps) {
  const Bar = segments.length > 1 ? StackedBar : SingleBar;
  return (
    <View row>
      {segments.map((segment, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: segments have nothing else to tell them apart.
        <Bar key={index} {...segment} />
      ))}
    </View>
  );
});
BarChart.displayName = 'BarChart';

const styles = createStyles(() => ({
  bar: { height: Spacings.s3, borderRadius: 1, marginEnd: 2 },
  singleBar: { marginTop: Spacings.s1, flexShrink: 1 },
  stackedBar: { alignSelf: 'stretch' },
  labelBeside: { marginTop: 1, marginStart: 6 },
}));
