import type { ImageSourcePropType } from 'react-native';
import type { AppKind } from '../base/appKind.ts';

/** A value, or a function that returns it when the tabs are shown. */
export type TabVisual<T> = T | (() => T | Promise<T>);

export interface TabDescriptor {
  /** Also the id of the tab's stack. */
  id: string;
  screen: string;
  passProps?: Record<string, unknown>;
  label?: string;
  title?: string;
  biLabel?: string;
  testID?: string;
  icon?: TabVisual<ImageSourcePropType>;
  selectedIcon?: TabVisual<ImageSourcePropType>;
  iconColor?: TabVisual<string>;
  selectedIconColor?: TabVisual<string>;
  iconHeight?: TabVisual<number>;
  iconWidth?: TabVisual<number>;
  /** The app kinds that show the tab. Defaults to all. */
  apps?: AppKind[];
}
