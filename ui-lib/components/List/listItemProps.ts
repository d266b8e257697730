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
/** Deprecated: an avatar's sizes are `AvatarSize`. */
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
  /** A picture in the left part's place: a chevron, or a plus for "add one more". */
  preset?: ListItemPreset;
  /** Of an expandable item: its chevron turns when this changes. */
  isCollapsed?: boolean;
}

interface ListItemLeftPartProps {
  avatar?: AvatarProps;
  /** Stronger than the avatar's own size. */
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
  /** Further properties of the title's text. */
  titleProps?: TextProps;
  /** At most; 0 for no limit. */
  titleLines?: number;
  subtitle?: string;
  subtitleLines?: number;
  description?: string;
  /** Small text at the end of the title's line. */
  accessoryLabel?: string;
  /** Takes the place of the texts. */
  customElement?: ReactNode;
}

interface ListItemRightPartProps {
  button?: ButtonProps | ButtonProps[];
  /** Shows whether the item is selected, and makes a press anywhere on the item change that. */
  checkbox?: Omit<CheckboxProps, 'onValueChange'> & { onValueChange?(value: boolean, item: ListItemProps): void };
  toggle?: SwitchProps;
  radioButton?: RadioButtonProps;
  /** An arrow: the item leads on to another screen. */
  showAccessoryIndicator?: boolean;
  showLoader?: boolean;
  showCheckmark?: boolean;
  rightCustomElement?: ReactNode;
}

export type ItemLabel = string | LabelProps;

interface ListItemTagsProps {
  badge?: BadgeProps | BadgeProps[];
  /** A single badge with this text, without `badge`. */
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
  /** Without it the item is as high as its content. */
  itemSize?: ItemSize;
  /** The size is the least height. */
  minItemSize?: boolean;
  separatorMode?: SeparatorMode;
  containerStyle?: StyleProp<ViewStyle>;
  backgroundColor?: string;
  /** Reaches out of its parent's side padding. */
  clearPadding?: boolean;
  disabled?: boolean;
  /** Greyed, for what others do not see. */
  hidden?: boolean;
  /** Shows a handle and takes no presses. */
  draggable?: boolean;
  /** Only the controls on the item take presses. */
  useView?: boolean;
  /** Gets the item's own properties, so that one handler can serve a whole list. */
  onPress?(item: ListItemProps, nextSelected: boolean): void;
  onLongPress?(item: ListItemProps): void;
  /** Comes back with the item's properties. */
  customValue?: unknown;
  selected?: boolean;
  onSelected?(selected: boolean, item: ListItemProps): void;
  /** A press selects the item, which shows it. */
  multiSelectMode?: boolean;
  isNew?: boolean;
  newIndicatorColor?: string;
  /** Hatched, for time that is not to be had. */
  blocked?: boolean;
  alignTop?: AlignPartToTop[];
}

export interface ListItemPartProps {
  item: ListItemProps;
}
