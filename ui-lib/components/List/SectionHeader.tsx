/*
 * Draws a one-line heading above a group of rows, with an optional action button at the end. The
 * type chooses the height and, for the default 'sort' type, a gray band with quieter text.
 */
import { Button, type ButtonProps, Colors, Spacings, Text } from '@vop/controls';
import { View } from 'react-native';
import { createStyles } from '../../style/tokens.ts';

const types = { SORT: 'sort', DATE: 'date' } as const;

export interface SectionHeaderProps {
  label?: string;
  type?: (typeof types)[keyof typeof types];
  /** A link at the end. */
  action?: ButtonProps;
  testID?: string;
}

export function SectionHeader({ label, type = types.SORT, action, testID }: SectionHeaderProps) {
  // The withAction style comes last so that its height of 48 replaces the height of the type,
  // leaving room for the button. The action may switch off link, but its size stays small.
  return (
    <View testID={testID} style={[styles.band, styles[type], action && styles.withAction]}>
      <Text text90 role="heading" numberOfLines={1} style={[styles.label, type === types.SORT && styles.quiet]}>
        {label}
      </Text>
      {action && <Button link {...action} size="small" />}
    </View>
  );
}
SectionHeader.displayName = 'List.SectionHeader';
SectionHeader.types = types;

const styles = createStyles(() => ({
  band: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: Spacings.s2,
    paddingHorizontal: Spacings.s5,
    // Covers the separator of the previous row.
    marginTop: -1,
  },
  sort: { height: Spacings.s5, backgroundColor: Colors.grey80 },
  date: { height: Spacings.s4 },
  withAction: { height: 48, paddingTop: Spacings.s5, paddingBottom: Spacings.s2 },
  label: { flex: 1 },
  quiet: { color: Colors.grey30 },
}));
