/*
 * Turns an item's badge and label props, each a single value or an array, into one view with the
 * badges before the labels.
 */
import { Badge, type BadgeProps, Colors } from '@vop/controls';
import { View } from 'react-native';
import { Label, type LabelProps, LabelSize } from '../Label/Label.tsx';
import type { ItemLabel, ListItemProps } from './listItemProps.ts';
import { styles } from './listItemStyles.ts';

/**
 * A badge prop takes precedence over badgeText. Its test IDs carry an index, as in row_0.badge,
 * while badgeText gives row.badge. A badgeText of 0 still makes a badge.
 */
function getBadges({ badge, badgeText, badgeColor = Colors.blue30, testID }: ListItemProps): BadgeProps[] {
  if (badge) return [badge].flat().map((one, index) => ({ ...one, testID: testID && `${testID}_${index}.badge` }));
  if (badgeText === undefined || badgeText === '') return [];
  return [{ label: badgeText, backgroundColor: badgeColor, testID: testID && `${testID}.badge` }];
}

const getLabelProps = (label: ItemLabel): LabelProps => (typeof label === 'string' ? { text: label } : label);

export function renderTags(item: ListItemProps) {
  const badges = getBadges(item);
  const labels = [item.label ?? []].flat().map(getLabelProps);
  // Callers test the result for truthiness before they add a wrapper, so no tags must mean null
  // and not an empty view.
  if (badges.length + labels.length === 0) return null;
  const quiet = { backgroundColor: Colors.grey70, color: Colors.grey30 };
  return (
    <View style={styles.tags}>
      {badges.map((badge, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: badges have no ids.
        <Badge key={index} {...badge} />
      ))}
      {labels.map((label, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: labels may repeat.
        <Label key={index} size={LabelSize.SMALL} {...(!label.useCustomTheme && quiet)} {...label} />
      ))}
    </View>
  );
}
