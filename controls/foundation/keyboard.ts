import type { RefObject } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent, ViewProps } from 'react-native';
import { Constants } from './Constants.ts';

export interface KeyEvent {
  key: string;
  target: unknown;
  preventDefault(): void;
  stopPropagation(): void;
}

// Key and mouse events are there on every platform with such a device, but the types do not know them yet.

const onKeyDown = (handler: (event: KeyEvent) => void) => ({ onKeyDown: handler });

/** Runs what belongs to the pressed key. */
export const keyActions = (actions: Readonly<Record<string, () => void>>) =>
  onKeyDown((event) => {
    const action = actions[event.key];
    if (!action) return;
    event.preventDefault();
    action();
  });

/** For buttons beside a field: a press leaves the field its focus, and so the on-screen keyboard up. */
export const leavesFocus = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

/** For what surrounds a field: a press there puts the caret into the field. */
export const focusedByPress = (field: RefObject<{ focus(): void } | null>) => ({
  tabIndex: -1 as const,
  onMouseDown(event: { target: unknown; isDefaultPrevented(): boolean; preventDefault(): void }) {
    // The field sets its caret itself, and its button leaves the focus where it is.
    if (event.target === field.current || event.isDefaultPrevented()) return;
    event.preventDefault();
    field.current?.focus();
  },
});

/** For a control of the browser's own: keeps a press on it from what lies around it. */
export const keepsPress = { onClick: (event: { stopPropagation(): void }) => event.stopPropagation() };

/** For a pressable text, which by itself takes no keys. */
export const keyboardPress = (onPress: () => void) => ({
  onPress: (event: GestureResponderEvent) => {
    event.stopPropagation();
    onPress();
  },
  ...onKeyDown((event) => {
    if (event.key !== 'Enter') return;
    event.stopPropagation();
    onPress();
  }),
});

const OTHER_KEYS: Readonly<Record<string, string>> = { Enter: 'activate', Home: 'first', End: 'last' };

const actionOf = (key: string) => {
  const forward = Constants.isRTL ? 'ArrowLeft' : 'ArrowRight';
  if (key === 'ArrowUp' || key === forward) return 'increment';
  if (key === 'ArrowDown' || key.startsWith('Arrow')) return 'decrement';
  return OTHER_KEYS[key];
};

/** Raises a view's accessibility actions, which a phone's screen reader offers, by keys. */
export function actionKeys({ accessibilityActions, onAccessibilityAction }: ViewProps) {
  if (!accessibilityActions || !onAccessibilityAction) return undefined;
  return {
    tabIndex: 0 as const,
    ...onKeyDown((event) => {
      const actionName = actionOf(event.key);
      if (!actionName || !accessibilityActions.some(({ name }) => name === actionName)) return;
      event.preventDefault();
      onAccessibilityAction({ nativeEvent: { actionName } } as AccessibilityActionEvent);
    }),
  };
}
