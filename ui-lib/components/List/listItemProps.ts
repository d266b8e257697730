import type {
  BadgeProps,
  ButtonProps,
  CheckboxProps,
  ImageSource,
  RadioButtonProps,
  SwitchProps,
  TextProps,
  ThemeProps,
  ThumbnailProps,
  TouchableOpacityProps,
  TypographyTokens,
} from '@vop/controls';
import type { ReactNode } from 'react';
import type { AccessibilityProps, StyleProp, ViewStyle } from 'react-native';
import type { AvatarProps } from '../Avatar/Avatar.tsx';
import type { AvatarSize } from '../Avatar/avatarHelper.ts';
import type { LabelProps } from '../Label/Label.tsx';
import type { AgendaDateTimeProps } from './AgendaDateTime.tsx';

export const ITEM_SIZES = { XSMALL: 'xsmall', SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const;
export const SEPARATOR_MODES = { AGENDA: 'agenda', NONE: 'none', PARTIAL: 'partial', FULL: 'full' } as const;
/** @deprecated Use `AvatarSize`. */
export const AVATAR_SIZES = { SMALL: 'small', MEDIUM: 'medium', LARGE: 'large', XLARGE: 'xLarge' } as const;
export const PRESET = { EXPANDABLE: 'expandable', ADD_NEW: 'addNew' } as const;
export const ALIGN_PART_TO_TOP = { LEFT: 'left', RIGHT: 'right' } as const;

type ValueOf<T> = T[keyof T];
export type ItemSize = ValueOf<typeof ITEM_SIZES>;
export type SeparatorMode = ValueOf<typeof SEPARATOR_MODES>;
export type ListItemPreset = ValueOf<typeof PRESET>;
export type AlignPartToTop = ValueOf<typeof ALIGN_PART_TO_TOP>;
export type ListAvatarSize = ValueOf<typeof AVATAR_SIZES> | AvatarSize | number;

interface ListItemPresetPartProps {
  /** Replaces the left part with a chevron, or with a plus for "add another". */
  preset?: ListItemPreset;
  /** For expandable items: turns the chevron. */
  isCollapsed?: boolean;
}

interface ListItemLeftPartProps {
  avatar?: AvatarProps;
  /** Overrides the avatar's own size. */
  avatarSize?: ListAvatarSize;
  /** A day or a time. */
  agendaTimeBlock?: AgendaDateTimeProps;
  icon?: ImageSource;
  iconColor?: string;
  thumbnail?: ThumbnailProps | ImageSource;
  wideThumbnail?: boolean;
  leftCustomElement?: ReactNode;
}

interface ListItemMiddlePartProps {
  title?: string;
  titleColor?: string;
  titleTypography?: keyof TypographyTokens;
  titleProps?: TextProps;
  /** Maximum number of lines. 0 means no limit. */
  titleLines?: number;
  subtitle?: string;
  subtitleLines?: number;
  description?: string;
  /** Small text at the end of the title line. */
  accessoryLabel?: string;
  /** Replaces the text. */
  customElement?: ReactNode;
}

interface ListItemRightPartProps {
  button?: ButtonProps | ButtonProps[];
  /** Shows a checkbox. Pressing anywhere on the item toggles it. */
  checkbox?: Omit<CheckboxProps, 'onValueChange'> & { onValueChange?(value: boolean, item: ListItemProps): void };
  toggle?: SwitchProps;
  radioButton?: RadioButtonProps;
  /** Shows an arrow, for items that open another screen. */
  showAccessoryIndicator?: boolean;
  showLoader?: boolean;
  showCheckmark?: boolean;
  rightCustomElement?: ReactNode;
}

export type ItemLabel = string | LabelProps;

interface ListItemTagsProps {
  badge?: BadgeProps | BadgeProps[];
  /** Short for a single `badge` with this text. */
  badgeText?: string | number;
  badgeColor?: string;
  label?: ItemLabel | ItemLabel[];
}

export interface ListItemProps
  extends ListItemPresetPartProps,
    ListItemLeftPartProps,
    ListItemMiddlePartProps,
    ListItemRightPartProps,
    ListItemTagsProps,
    ThemeProps,
    AccessibilityProps,
    Pick<TouchableOpacityProps, 'onPressIn' | 'onPressOut' | 'throttleTime' | 'testID'> {
  /** By default, the item is as high as its content. */
  itemSize?: ItemSize;
  /** Makes `itemSize` the minimum height. */
  minItemSize?: boolean;
  separatorMode?: SeparatorMode;
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** Extends over the parent's side padding. */
  clearPadding?: boolean;
  disabled?: boolean;
  /** Grayed out, for items that visitors can't see. */
  hidden?: boolean;
  /** Shows a drag handle, and ignores presses. */
  draggable?: boolean;
  /** Makes only the item's controls pressable. */
  useView?: boolean;
  /** Gets the item's props, so that a list needs only one handler. */
  onPress?(item: ListItemProps, nextSelected: boolean): void;
  onLongPress?(item: ListItemProps): void;
  /** Passed to the handlers with the other props. */
  customValue?: unknown;
  selected?: boolean;
  onSelected?(selected: boolean, item: ListItemProps): void;
  /** Makes a press select the item. */
  multiSelectMode?: boolean;
  isNew?: boolean;
  newIndicatorColor?: string;
  /** Hatched, for blocked time. */
  blocked?: boolean;
  alignTop?: AlignPartToTop[];
}

export interface ListItemPartProps {
  item: ListItemProps;
}
