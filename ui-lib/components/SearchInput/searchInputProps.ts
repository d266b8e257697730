import type { ChipsInputProps, ThemeProps } from '@vop/controls';
import type { Ref } from 'react';
import type { StyleProp, TextInputProps, TextStyle, ViewStyle } from 'react-native';

export interface SearchInputHandle {
  focus(): void;
  blur(): void;
  clearInput(): void;
}

export const inputTypes = { DEFAULT: 'default', TAGS: 'tags' } as const;

export interface SearchInputProps
  extends Omit<TextInputProps, 'style'>,
    Pick<ChipsInputProps, 'tags' | 'onChangeTags'>,
    ThemeProps {
  ref?: Ref<SearchInputHandle>;
  /** With "tags" every text that is entered becomes a chip. */
  type?: (typeof inputTypes)[keyof typeof inputTypes];
  /** Before the chips, in place of the icon. */
  label?: string;
  /** Gives the box a "Cancel" button. */
  onDismiss?(): void;
  /** The box is the top of its screen: as high as a top bar, and clear of the status bar. */
  useSafeArea?: boolean;
  /** White text and icons, for dark backgrounds. */
  invertColors?: boolean;
  /** Styles the text, in spite of its name. */
  containerStyle?: StyleProp<TextStyle>;
  /** Styles the whole row. */
  style?: StyleProp<ViewStyle>;
  inaccessible?: boolean;
}

/** What a field of the box gets; the box draws the rest. */
export type SearchFieldProps = Omit<SearchInputProps, 'type' | 'label' | 'useSafeArea' | 'style' | 'inaccessible'>;
