import type { AccessibilityProps } from 'react-native';

const NAME = /^(accessib|aria-|role$|importantForAccessibility$|screenReaderFocusable$)/;

/** What of a component's properties is meant for screen readers, to be put on the view that they should find. */
export const extractAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => NAME.test(name)));
