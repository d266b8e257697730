/*
 * Holds the layout rules that the parts of a row share: which parts exist, how high the row is,
 * where separators go and which avatar size applies. Row and the parts call the same predicates,
 * so that their decisions agree: if hasRight is false, for example, Row leaves out the right part
 * and the middle part takes its end style.
 */
import type { ThemeScope } from '@vop/controls';
import { ThemeService } from '../../services/ThemeService.ts';
import { AvatarSize } from '../Avatar/avatarHelper.ts';
import {
  AVATAR_SIZES,
  type ItemSize,
  type ListAvatarSize,
  type ListItemProps,
  SEPARATOR_MODES,
} from './listItemProps.ts';
import { styles } from './listItemStyles.ts';

const HEIGHTS: Record<ItemSize, number> = { xsmall: 44, small: 56, medium: 72, large: 96 };

/**
 * An undefined size stays undefined, which leaves the height to the content.
 */
export const getItemSize = (size?: ItemSize) => size && HEIGHTS[size];

// Passing any of a part's props, even false or null, reserves its space. That keeps the rows of a list aligned.
const isAnyGiven = (...values: unknown[]) => values.some((value) => value !== undefined);

export const hasLeft = (props: ListItemProps) =>
  !props.preset &&
  isAnyGiven(
    props.avatar,
    props.agendaTimeBlock,
    props.icon,
    props.thumbnail,
    props.leftCustomElement,
    props.draggable,
  );

/** Whether badges and labels move to the middle part, below the accessory label. */
export const hasMiddleRight = ({ accessoryLabel, subtitle }: ListItemProps) => Boolean(accessoryLabel && subtitle);

/**
 * A false showCheckmark still counts, so rows with and without the mark line up. A label or
 * badgeText counts only while it isn't shown below the accessory label.
 */
export const hasRight = (props: ListItemProps) =>
  isAnyGiven(
    props.button,
    props.checkbox,
    props.toggle,
    props.radioButton,
    props.showAccessoryIndicator,
    props.showLoader,
    props.showCheckmark,
    props.rightCustomElement,
  ) ||
  (isAnyGiven(props.label, props.badgeText) && !hasMiddleRight(props));

/**
 * A description is enough for a third row, and so is a subtitle that may take two lines, even if
 * its text turns out to be shorter.
 */
export const hasThreeRows = ({ title, subtitle, subtitleLines = 1, description }: ListItemProps) =>
  Boolean(title && subtitle && (description || subtitleLines >= 2));

/** Whether there are buttons that may not fit next to the texts. */
export const hasLabeledButton = ({ button }: ListItemProps) => [button].flat().some((one) => one?.label);

/** Whether a press on the item does anything. */
export const isPressable = (props: ListItemProps) =>
  !props.disabled &&
  !props.draggable &&
  Boolean(
    props.onPress ||
      props.onLongPress ||
      props.onPressIn ||
      props.onPressOut ||
      props.onSelected ||
      props.checkbox ||
      props.multiSelectMode,
  );

/**
 * An undefined part stands for the whole row. Partial separators belong to the middle and right
 * parts, full and agenda ones to the row, so a mode never draws both kinds. Any other mode draws
 * none.
 */
export function shouldRenderSeparator(part: 'middle' | 'right' | undefined, { separatorMode }: ListItemProps) {
  return part
    ? separatorMode === SEPARATOR_MODES.PARTIAL
    : separatorMode === SEPARATOR_MODES.FULL || separatorMode === SEPARATOR_MODES.AGENDA;
}

export function getSeparatorStyle(part: 'middle' | 'right' | undefined, props: ListItemProps, scope: ThemeScope) {
  const isVisible = shouldRenderSeparator(part, props);
  return [
    isVisible && styles.separator,
    isVisible && props.separatorMode === SEPARATOR_MODES.AGENDA && styles.separatorZIndex,
    ThemeService.shouldUseDarkTheme(props, scope) && styles.separatorDark,
  ];
}

/**
 * The old names are shifted against the new ones: 'small' becomes XXSMALL and 'xLarge' becomes
 * MEDIUM. Keeping the name would change the size.
 */
const REPLACEMENTS: Partial<Record<ListAvatarSize, 'XXSMALL' | 'XSMALL' | 'SMALL' | 'MEDIUM'>> = {
  [AVATAR_SIZES.SMALL]: 'XXSMALL',
  [AVATAR_SIZES.MEDIUM]: 'XSMALL',
  [AVATAR_SIZES.LARGE]: 'SMALL',
  [AVATAR_SIZES.XLARGE]: 'MEDIUM',
};

/** Also translates deprecated names. */
export function getAvatarSize(size: ListAvatarSize): AvatarSize | number {
  // Keys are case-sensitive, so current sizes and plain numbers find no entry and are returned as
  // they are. A deprecated name logs a warning on each call, and therefore on each render that
  // asks for the size.
  const replacement = REPLACEMENTS[size];
  if (!replacement) return size as AvatarSize | number;
  console.warn(
    `List.Item.avatarSizes is deprecated. Use Avatar.avatarSizes enum. In this case: Avatar.avatarSizes.${replacement}`,
  );
  return AvatarSize[replacement];
}
