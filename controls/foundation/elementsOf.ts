import { Children, isValidElement, type ReactNode } from 'react';

/** The elements among a component's children, which may also hold texts and gaps. */
export const elementsOf = <Props>(children: ReactNode) =>
  Children.toArray(children).filter((child) => isValidElement<Props>(child));
