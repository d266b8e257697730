/*
 * Draws percentages as colored bars with a label for each. A single segment has its label beside
 * the bar and needs no measuring. Otherwise the row of labels is first rendered transparent, to
 * learn the widths of the chart and of each label. `getSpaces` then turns those widths into
 * margins that put the labels above their bars, and the next render makes them visible.
 */
import { Colors, contrastBorder, Spacings, Text, Typography, View } from '@vop/controls';
import { memo, useState } from 'react';
import { createStyles } from '../../style/tokens.ts';

export interface BarChartSegment {
  /** As a percentage of the chart's width. */
  value: number;
  /** Only shown if there is a single bar. */
  title?: string;
  color?: string;
}

export interface BarChartProps {
  /**
   * Segments are told apart by their index. An empty list draws two empty rows.
   */
  segments: readonly BarChartSegment[];
}

/** The minimum space between two labels. */
const GAP = 6;

/**
 * The bar may shrink, so at 100% it gives up just enough width for the label next to it.
 */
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

/** Returns the space before each label. A label is centered above its bar unless it would then cover another one. */
function getSpaces(values: number[], labels: number[], chart: number): number[] {
  // Distances from the start of the chart to each label. They become gaps between labels only at
  // the end.
  const starts: number[] = [];
  let barStart = 0;
  let free = 0;
  // From first to last, centers each label but keeps it clear of the one before. With a chart of
  // 200, values 90, 5 and 5 and labels of 30, 24 and 24, the bars are 180, 10 and 10 wide and the
  // labels start at 75, 173 and 203.
  values.forEach((value, index) => {
    const bar = (value / 100) * chart;
    starts[index] = Math.max(free, barStart + (bar - labels[index]!) / 2);
    free = starts[index] + labels[index]! + GAP;
    barStart += bar;
  });
  // Values that add up to more than 100 make the bars longer than the chart, and the labels may
  // then go as far as the bars.
  let end = Math.max(barStart, chart);
  // From last to first, pulls back labels that stick out and those they would then cover. In the
  // example the last label moves from 203 to 176, the second from 173 to 146, and the first stays
  // at 75.
  for (let index = values.length - 1; index >= 0; index--) {
    starts[index] = Math.min(starts[index]!, end - labels[index]!);
    end = starts[index]! - GAP;
  }
  // A margin counts from the end of the previous label, so the example returns 75, 41 and 6.
  return starts.map((start, index) => (index === 0 ? start : start - starts[index - 1]! - labels[index - 1]!));
}

function StackedBars({ segments }: BarChartProps) {
  const [chart, setChart] = useState(0);
  // Keyed by index, because every label reports its width separately. The updater function keeps
  // widths that arrive in the same batch.
  const [labels, setLabels] = useState<Record<number, number>>({});
  // Adding a segment hides the labels again until the new one has been measured.
  const isMeasured = chart > 0 && segments.every((_, index) => index in labels);
  const spaces = isMeasured
    ? getSpaces(
        segments.map(({ value }) => value),
        segments.map((_, index) => labels[index]!),
        chart,
      )
    : [];
  return (
    <View onLayout={({ nativeEvent }) => setChart(nativeEvent.layout.width)}>
      <View row style={{ opacity: isMeasured ? 1 : 0 }}>
        {segments.map(({ value }, index) => (
          <Text
            // biome-ignore lint/suspicious/noArrayIndexKey: segments have no ids.
            key={index}
            onLayout={({ nativeEvent }) => setLabels((known) => ({ ...known, [index]: nativeEvent.layout.width }))}
            style={[Typography.subtextBold, { marginStart: spaces[index] }]}
          >
            {`${value}%`}
          </Text>
        ))}
      </View>
      <View row>
        {segments.map(({ value, color = Colors.primary }, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: as above.
          <View key={index} style={{ width: `${value}%` }}>
            <View style={[styles.bar, { backgroundColor: color }]} />
          </View>
        ))}
      </View>
    </View>
  );
}

/** Shows percentages in one row, even if they don't add up to 100. */
export const BarChart = memo(function BarChart({ segments }: BarChartProps) {
  // True for exactly one segment. Two or more, or none, are left to `StackedBars`.
  const [first, second] = segments;
  return first && !second ? <SingleBar {...first} /> : <StackedBars segments={segments} />;
});
BarChart.displayName = 'BarChart';

/**
 * In a stacked row the 2 points after a bar lie within its percentage, so the gaps don't make the
 * row longer.
 */
const styles = createStyles(() => ({
  bar: { height: Spacings.s3, borderRadius: 1, marginEnd: 2, ...contrastBorder },
  singleBar: { marginTop: Spacings.s1, flexShrink: 1 },
  labelBeside: { marginTop: 1, marginStart: 6 },
}));
