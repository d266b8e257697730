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
  /** "tags" turns every text that is entered into a chip. */
  type?: (typeof inputTypes)[keyof typeof inputTypes];
  /** Replaces the icon before the chips. */
  label?: string;
  /** Adds a "Cancel" button. */
  onDismiss?(): void;
  /** For a box that replaces the top bar: makes it as high, and adds space for the status bar. */
  useSafeArea?: boolean;
  /** Makes text and icons white, for dark backgrounds. */
  invertColors?: boolean;
  /** Despite its name, this styles the text. */
  containerStyle?: StyleProp<TextStyle>;
  /** The style of the whole row. */
  style?: StyleProp<ViewStyle>;
  inaccessible?: boolean;
}

/** The props that the box passes on to its field. */
export type SearchFieldProps = Omit<SearchInputProps, 'type' | 'label' | 'useSafeArea' | 'style' | 'inaccessible'>;
