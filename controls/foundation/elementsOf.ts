import { Children, isValidElement, type ReactNode } from 'react';

/** Returns a component's children without strings and empty values. */
export const elementsOf = <Props>(children: ReactNode) =>
  Children.toArray(children).filter((child) => isValidElement<Props>(child));
