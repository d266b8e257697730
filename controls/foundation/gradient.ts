import type { ViewStyle } from 'react-native';

/**
 * `direction` is, for example, "to bottom". Colors may include their position. React Native's types lack this style.
 */
export const gradient = (direction: string, colors: readonly string[]) =>
  ({ backgroundImage: `linear-gradient(${direction}, ${colors.join(', ')})` }) as ViewStyle;
