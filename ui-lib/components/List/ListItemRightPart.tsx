/*
 * Draws the end of a row: buttons, checkbox, switch, radio button, loader, checkmark, custom
 * element and arrow, in a fixed order. Tags come first, either among the controls or, when labeled
 * buttons may wrap, in a block of their own. The checkbox shows the selection that Row passes in
 * and reports changes through toggleSelected, while the other controls work from their own props.
 */
import { Assets, Button, type ButtonProps, Checkbox, Colors, RadioButton, Switch, ThemeContext } from '@vop/controls';
import { type ReactNode, useContext } from 'react';
import { View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { Image } from '../Image/Image.tsx';
import { Loader } from '../Loader/Loader.tsx';
import { getSeparatorStyle, hasLabeledButton } from './listItemModel.ts';
import { ITEM_SIZES, type ListItemPartProps, type ListItemProps } from './listItemProps.ts';
import { styles } from './listItemStyles.ts';

/**
 * Props before the spread are defaults that a button may override, such as the item's disabled
 * state. Those after it are fixed, so every button here is small.
 */
function renderButton(button: ButtonProps, index: number, item: ListItemProps) {
  const isIconOnly = Boolean(button.iconSource && !button.label && !button.outline);
  // An icon without label, outline or background becomes a link, while adding a label makes it a
  // normal button. An explicit link value wins, even false.
  const isLink = button.link ?? (isIconOnly && button.backgroundColor === undefined);
  return (
    <Button
      key={index}
      linkColor={button.iconSource && !button.useCustomTheme ? Colors.default : undefined}
      useCustomTheme={item.useCustomTheme}
      testID={item.testID && `${item.testID}.button.${index}`}
      disabled={item.disabled}
      {...button}
      size="small"
      activeOpacity={0.8}
      link={isLink}
    />
  );
}

interface RightPartProps extends ListItemPartProps {
  selected: boolean;
  toggleSelected(): void;
  tags: ReactNode;
}

export function ListItemRightPart({ item, selected, toggleSelected, tags }: RightPartProps) {
  const { button = [], checkbox, toggle, radioButton, showLoader, showCheckmark, rightCustomElement } = item;
  const { showAccessoryIndicator, alignTop, disabled, useCustomTheme, testID } = item;
  const scope = useContext(ThemeContext);
  const idOf = (part: string) => testID && `${testID}.${part}`;
  // A checkbox that can't be changed shows its own value instead of the selection. With disabled
  // and value true it stays checked even if selected is false.
  const isFixed = disabled || checkbox?.disabled;
  // Defaults for the checkbox, switch and radio button. They are spread first, so a control's own
  // disabled or accessibilityLabel takes precedence.
  const own = { disabled, accessibilityLabel: item.title };
  const mayWrap = hasLabeledButton(item);
  // Applied to the inner views rather than the outer one, which carries the separator style and so
  // keeps its normal look in a disabled row.
  const dimmed = disabled && styles.hiddenContentContainer;
  const aligned = alignTop?.includes('right') && styles.alignTop;

  // The outer view is rendered even if every control is false, because hasRight reserves the space
  // for props that are merely given. The checkbox's own onValueChange is replaced by
  // toggleSelected, so a press on the box and a press on the row take the same path.
  return (
    <>
      {mayWrap && tags && <View style={[styles.part, styles.wrappingRightPart, aligned, dimmed]}>{tags}</View>}
      <View
        style={[
          styles.part,
          mayWrap
            ? [
                styles.wrappingRightPart,
                item.itemSize && styles.roomAroundButtons,
                item.itemSize === ITEM_SIZES.XSMALL && styles.roomInXSmallRows,
              ]
            : [styles.rightPart, getSeparatorStyle('right', item, scope)],
          aligned,
        ]}
      >
        <View style={[styles.controls, mayWrap && styles.wrappingControls, dimmed]}>
          {!mayWrap && tags}
          {[button].flat().map((one, index) => renderButton(one, index, item))}
          {checkbox && (
            <Checkbox
              {...own}
              {...checkbox}
              value={isFixed ? checkbox.value : selected}
              useCustomTheme={useCustomTheme}
              testID={idOf('checkbox')}
              onValueChange={toggleSelected}
            />
          )}
          {toggle && <Switch {...own} {...toggle} useCustomTheme={useCustomTheme} testID={idOf('toggle')} />}
          {radioButton && (
            <RadioButton {...own} {...radioButton} useCustomTheme={useCustomTheme} testID={idOf('radioButton')} />
          )}
          {showLoader && <Loader size="small" useCustomTheme={useCustomTheme} testID={idOf('loader')} />}
          {showCheckmark && (
            <Image
              source={Assets.icons.general.checkmark}
              tintColor={ThemeService.getThemeColor(item, scope)}
              testID={idOf('checkmark')}
            />
          )}
          {rightCustomElement}
          {showAccessoryIndicator && (
            <Image
              source={Assets.icons.general.next}
              tintColor={Colors.grey40}
              supportRTL
              testID={idOf('accessoryIndicator')}
            />
          )}
        </View>
      </View>
    </>
  );
}
