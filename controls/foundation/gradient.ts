import type { ViewStyle } from 'react-native';

/** `direction` as in "to bottom"; a colour may be followed by its place. The types know the style by its trial name. */
export const gradient = (direction: string, colors: readonly string[]) =>
  ({ backgroundImage: `linear-gradient(${direction}, ${colors.join(', ')})` }) as ViewStyle;
