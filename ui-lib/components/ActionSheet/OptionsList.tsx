/*
 * Renders the options in the given order as one flat series of rows and section headers. An
 * option's position serves as its identity: it selects the prominent and the destructive row and
 * is reported to `onChoose` on a press. What happens after the press is up to the sheet.
 */
import { Button, Colors, Spacings, Text, ThemeContext, Typography } from '@vop/controls';
import { memo, useContext } from 'react';
import { View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { createStyles } from '../../style/tokens.ts';
import { ListItem } from '../List/ListItem.tsx';
import type { ItemSize } from '../List/listItemProps.ts';
import type { ActionSheetOption } from './ActionSheetOption.ts';

interface SectionHeaderProps {
  option: ActionSheetOption;
  /**
   * Reduces the space above the header.
   */
  isFirst: boolean;
  useCustomTheme?: boolean;
}

/**
 * `buttonProps` come last and can override the link's size and theme. A press on the link goes to
 * them alone; it doesn't choose an option.
 */
function SectionHeader({ option: { label, buttonProps }, isFirst, useCustomTheme }: SectionHeaderProps) {
  return (
    <View style={[styles.header, isFirst && styles.firstHeader]}>
      <Text style={styles.headerLabel}>{label}</Text>
      {buttonProps && <Button link size="small" useCustomTheme={useCustomTheme} {...buttonProps} />}
    </View>
  );
}

export interface OptionsListProps {
  options: ActionSheetOption[];
  itemSize: ItemSize;
  prominentButtonIndex?: number;
  destructiveButtonIndex?: number;
  useCustomTheme?: boolean;
  onChoose(option: ActionSheetOption, index: number): void;
}

export const OptionsList = memo(function OptionsList(props: OptionsListProps) {
  const { options, itemSize, prominentButtonIndex, destructiveButtonIndex, useCustomTheme, onChoose } = props;
  const scope = useContext(ThemeContext);

  // The destructive index is checked first, so the error color wins if both indexes name the same
  // row. Other rows get undefined, that is, no color from the sheet.
  function colorOf(index: number) {
    if (index === destructiveButtonIndex) return Colors.error;
    if (index !== prominentButtonIndex) return undefined;
    return Colors.getColorTint(ThemeService.getThemeColor({ useCustomTheme }, scope), 30);
  }

  return options.map((option, index) => {
    // The index is good enough as a key while the options keep their order. Options that move or
    // get removed while the sheet is open need their own `key` to keep their rows.
    const { key = index, label, icon, listItemProps, testID } = option;
    // Headers use up an index. With a header first, the row below it is number 1, and
    // `prominentButtonIndex` has to be 1 to color it.
    if (option.isSectionHeader) {
      return <SectionHeader key={key} option={option} isFirst={index === 0} useCustomTheme={useCustomTheme} />;
    }
    // `listItemProps` can replace everything above them, even `onPress`, and then the sheet
    // doesn't learn of the press. `containerStyle` is set after them and joins both styles, so an
    // override doesn't drop the row's own padding by accident.
    return (
      <ListItem
        key={key}
        testID={testID}
        itemSize={itemSize}
        separatorMode="none"
        title={label}
        titleLines={2}
        titleTypography="bodyBold"
        titleColor={colorOf(index)}
        icon={icon}
        iconColor={colorOf(index)}
        useCustomTheme={useCustomTheme && index === prominentButtonIndex}
        onPress={() => onChoose(option, index)}
        {...listItemProps}
        containerStyle={[styles.row, listItemProps?.containerStyle]}
      />
    );
  });
});

/**
 * The first header gets `s3` less space on top. Below a dialog header the sheet adds `s3` above
 * the list, so the sum there is `s5` again, as for later headers.
 */
const styles = createStyles(() => ({
  row: { paddingStart: Spacings.s6 },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginStart: Spacings.s6,
    marginEnd: Spacings.s5,
    marginTop: Spacings.s5,
    marginBottom: Spacings.s2,
  },
  firstHeader: { marginTop: Spacings.s5 - Spacings.s3 },
  headerLabel: { ...Typography.bodySmall, flex: 1, color: Colors.grey30, marginEnd: Spacings.s2 },
}));
