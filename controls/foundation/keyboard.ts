import type { RefObject } from 'react';
import type { AccessibilityActionEvent, GestureResponderEvent, ViewProps } from 'react-native';
import { Constants } from './Constants.ts';

export interface KeyEvent {
  key: string;
  target: unknown;
  preventDefault(): void;
  stopPropagation(): void;
}

// React Native's types don't include keyboard and mouse events.

const onKeyDown = (handler: (event: KeyEvent) => void) => ({ onKeyDown: handler });

/** Runs the action for the pressed key. */
export const keyActions = (actions: Readonly<Record<string, () => void>>) =>
  onKeyDown((event) => {
    const action = actions[event.key];
    if (!action) return;
    event.preventDefault();
    action();
  });

/** For buttons next to a field: pressing them doesn't take the focus away, so the on-screen keyboard stays open. */
export const keepFieldFocused = { onMouseDown: (event: { preventDefault(): void }) => event.preventDefault() };

/** For the area around a field: pressing it focuses the field. */
export const focusOnPress = (field: RefObject<{ focus(): void } | null>) => ({
  tabIndex: -1 as const,
  onMouseDown(event: { target: unknown; isDefaultPrevented(): boolean; preventDefault(): void }) {
    // The field handles its own presses, and its buttons don't change the focus.
    if (event.target === field.current || event.isDefaultPrevented()) return;
    event.preventDefault();
    field.current?.focus();
  },
});

/** For native browser controls: keeps presses from reaching the views around them. */
export const stopPressPropagation = { onClick: (event: { stopPropagation(): void }) => event.stopPropagation() };

/** Makes pressable text work by keyboard. */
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

/** Maps keys to a view's accessibility actions, which otherwise only screen readers can trigger. */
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
