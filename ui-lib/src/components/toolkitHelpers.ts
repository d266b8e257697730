/*
 * Small helpers for components: a replaceable warning log, a filter that picks accessibility props
 * by name, and a mouse handler.
 */
import type { AccessibilityProps } from 'react-native';

export const log = { warn: (text: string) => console.warn(text) };

const isAccessibilityProp = (name: string) =>
  /^(accessib|aria-|role$|importantForAccessibility$|screenReaderFocusable$)/.test(name);

export const extractAccessibilityProps = (props: object): AccessibilityProps =>
  Object.fromEntries(Object.entries(props).filter(([name]) => isAccessibilityProp(name)));

/**
 * Preventing the default of a mouse press keeps the focus where it was.
 */
export const leavesFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };
