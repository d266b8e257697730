import { Children, isValidElement, type ReactElement, type ReactNode } from 'react';
import type { TabInBarProps } from './TabBarItem.tsx';

/** The `TabBar.Item`s among a bar's children. */
export const tabsOf = (children: ReactNode) =>
  Children.toArray(children).filter((child) => isValidElement(child)) as ReactElement<TabInBarProps>[];
