/*
 * Renders one list row from a flat set of props. ListItemView gets the selection state from
 * useSelected and passes it with the whole item to a memoized Row. Row asks the listItemModel
 * helpers which parts exist, lays out the preset or left part, the middle part and the right part,
 * and chooses between a touchable and a plain view as the container. Presses travel back up
 * through the item's handlers and toggleSelected, which Row shares with the left and right parts.
 */
import {
  Assets,
  asBaseComponent,
  Colors,
  extractAccessibilityProps,
  ThemeContext,
  TouchableOpacity,
} from '@vop/controls';
import { memo, useContext } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { isSameItem } from './isSameItem.ts';
import { ListItemLeftPart } from './ListItemLeftPart.tsx';
import { ListItemMiddlePart } from './ListItemMiddlePart.tsx';
import { ListItemPresetPart } from './ListItemPresetPart.tsx';
import { ListItemRightPart } from './ListItemRightPart.tsx';
import { renderTags } from './ListItemTags.tsx';
import {
  getItemSize,
  getSeparatorStyle,
  hasLabeledButton,
  hasLeft,
  hasMiddleRight,
  hasRight,
  isPressable,
} from './listItemModel.ts';
import {
  ALIGN_PART_TO_TOP,
  AVATAR_SIZES,
  ITEM_SIZES,
  type ListItemPartProps,
  type ListItemProps,
  PRESET,
  SEPARATOR_MODES,
} from './listItemProps.ts';
import { styles } from './listItemStyles.ts';
import { useSelected } from './useSelected.ts';

function NewIndicator({ item }: ListItemPartProps) {
  const { newIndicatorColor = Colors.blue30, testID } = item;
  return (
    <View style={styles.newIndicatorContainer}>
      <View
        testID={testID && `${testID}.newIndicator`}
        style={[styles.newIndicator, { backgroundColor: newIndicatorColor }]}
      />
    </View>
  );
}

function AgendaMarker({ color }: { color: string }) {
  return (
    <View style={styles.agendaSeparatorContainer}>
      <View style={[styles.agendaSeparatorDot, { backgroundColor: color }]} />
      <View style={[styles.agendaSeparatorLine, { backgroundColor: color }]} />
    </View>
  );
}

interface RowProps extends ListItemPartProps {
  selected: boolean;
  toggleSelected(): void;
}

function Row({ item, selected, toggleSelected }: RowProps) {
  const { itemSize, minItemSize, separatorMode, containerStyle, backgroundColor, clearPadding, disabled } = item;
  const { onPress, onLongPress, onSelected, multiSelectMode, checkbox, testID } = item;
  const scope = useContext(ThemeContext);
  const isDark = ThemeService.shouldUseDarkTheme(item, scope);
  const themeColor = ThemeService.getThemeColor(item, scope);
  const tags = renderTags(item);
  const tagsInMiddle = hasMiddleRight(item);
  const mayWrap = hasLabeledButton(item);

  // Later entries win, so the selection tint covers backgroundColor, which in turn covers
  // containerStyle. The height becomes a minimum when labeled buttons may wrap, because the row
  // must be able to grow: itemSize 'small' then gives minHeight 56 instead of height 56. Without
  // itemSize the value is undefined and the content sets the height.
  const style = StyleSheet.flatten([
    { [minItemSize || mayWrap ? 'minHeight' : 'height']: getItemSize(itemSize) },
    styles.container,
    isDark && styles.containerDark,
    containerStyle,
    getSeparatorStyle(undefined, item, scope),
    backgroundColor !== undefined && { backgroundColor },
    multiSelectMode && selected && { backgroundColor: Colors.rgba(themeColor, 0.1) },
    clearPadding && styles.containerStretched,
  ]);
  // The handler runs before the toggle and gets the selection that a toggle would lead to: an
  // unselected row calls onPress(item, true). It gets that value even when selects is falsy and
  // the selection stays as it is.
  const press = (selects: unknown) => {
    onPress?.(item, !selected);
    if (selects) toggleSelected();
  };
  const longPress = () => {
    onLongPress?.(item);
    toggleSelected();
  };
  // With useView the row becomes a plain view, but ListItemLeftPart checks only isPressable, so
  // the left part still reacts to presses.
  const handlesPresses = isPressable(item) && !item.useView;
  // The item's own accessibility props are spread last, so a role or label from the caller
  // replaces these defaults. The aria states stay undefined where they have no meaning, such as
  // aria-pressed outside multi-select mode.
  const button = {
    role: 'button',
    tabIndex: 0,
    'aria-pressed': multiSelectMode ? selected : undefined,
    'aria-expanded': item.preset === PRESET.EXPANDABLE ? !item.isCollapsed : undefined,
    ...extractAccessibilityProps(item),
  } as const;
  // Screen readers can't reach controls inside a button. If there are any, only the text acts as a button.
  const hasControls = Boolean(item.button || checkbox || item.toggle || item.radioButton || onSelected);
  // Tags go to at most one of the two parts: to the middle part if there are both an accessory
  // label and a subtitle, otherwise to the right part.
  const textsAndControls = (
    <>
      <ListItemMiddlePart item={item} tags={tagsInMiddle && tags} {...(handlesPresses && hasControls && button)} />
      {hasRight(item) && (
        <ListItemRightPart
          item={item}
          selected={selected}
          toggleSelected={toggleSelected}
          tags={!tagsInMiddle && tags}
        />
      )}
    </>
  );
  // The blocked-time image comes first so that the later siblings are drawn over it. When the
  // buttons may wrap, the middle separator belongs to the wrapper around texts and controls, and
  // both parts leave out their own.
  const content = (
    <>
      {item.blocked && (
        <Image source={Assets.components.blockedTime} resizeMode="cover" style={styles.agendaBlockedTimeImage} />
      )}
      {item.preset && <ListItemPresetPart item={item} />}
      {hasLeft(item) && <ListItemLeftPart item={item} selected={selected} onPress={() => press(true)} />}
      {mayWrap ? (
        <View style={[styles.wrapping, getSeparatorStyle('middle', item, scope)]}>{textsAndControls}</View>
      ) : (
        textsAndControls
      )}
      {item.isNew && <NewIndicator item={item} />}
      {separatorMode === SEPARATOR_MODES.AGENDA && <AgendaMarker color={themeColor} />}
    </>
  );

  if (!handlesPresses) {
    // With 'box-only' the view itself takes the touches and its children get none, so the controls
    // of a disabled item can't be used. Draggable and useView items keep their controls reachable.
    return (
      <View
        {...extractAccessibilityProps(item)}
        testID={testID}
        aria-disabled={disabled}
        pointerEvents={disabled ? 'box-only' : undefined}
        style={style}
      >
        {content}
      </View>
    );
  }
  const pressedColor = isDark ? Colors.grey20 : Colors.grey80;
  // If the row has controls, it leaves the tab order and the middle part carries the button role
  // instead, while touches still work on the whole row. A press here toggles the selection only
  // with a checkbox or in multi-select mode. With just onSelected, a press on the left part does
  // that.
  return (
    <TouchableOpacity
      {...(hasControls ? { tabIndex: -1 } : button)}
      testID={testID}
      activeOpacity={1}
      activeBackgroundColor={onPress || onLongPress || onSelected ? pressedColor : undefined}
      throttleTime={item.throttleTime}
      onPressIn={item.onPressIn}
      onPressOut={item.onPressOut}
      onPress={() => press(checkbox || multiSelectMode)}
      // Only if long presses do something. Otherwise slow presses would be lost.
      onLongPress={onLongPress || onSelected || checkbox || multiSelectMode ? longPress : undefined}
      style={style}
    >
      {content}
    </TouchableOpacity>
  );
}

/**
 * A changed toggleSelected alone doesn't cause a render, so the row then keeps the callback of its
 * last render. A new onPress does cause one, because isSameItem compares functions by identity.
 * Theme changes get through as well, since memo doesn't hold back context updates.
 */
const MemoizedRow = memo(Row, (a, b) => a.selected === b.selected && isSameItem(a.item, b.item));

function ListItemView(item: ListItemProps) {
  const [selected, toggleSelected] = useSelected(item);
  return <MemoizedRow item={item} selected={selected} toggleSelected={toggleSelected} />;
}
ListItemView.displayName = 'List.Item';
// Without any separatorMode, shouldRenderSeparator returns false for the row and for both parts,
// so no line would be drawn.
ListItemView.defaultProps = { separatorMode: SEPARATOR_MODES.PARTIAL } as Partial<ListItemProps>;
ListItemView.itemSizes = ITEM_SIZES;
/** @deprecated Use `AvatarSize`. */
ListItemView.avatarSizes = AVATAR_SIZES;
ListItemView.separatorModes = SEPARATOR_MODES;
ListItemView.preset = PRESET;
ListItemView.alignTopOptions = ALIGN_PART_TO_TOP;
ListItemView.getItemSize = getItemSize;

export const ListItem = asBaseComponent(ListItemView);
