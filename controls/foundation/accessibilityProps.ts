import type { AccessibilityProps } from 'react-native';

const NAME = /^(accessib|aria-|role$|importantForAccessibility$|screenReaderFocusable$)/;

/** Picks the props for screen readers, to be passed to the view that they should read. */
export const extractAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => NAME.test(name)));
