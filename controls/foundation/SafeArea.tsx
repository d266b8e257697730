import { type Device, device, InsetsContext, useStore } from '@vop/platform';
import { useContext } from 'react';
import { View, type ViewProps, type ViewStyle } from 'react-native';

const NONE = { top: 0, bottom: 0, left: 0, right: 0 };

/** The safe-area insets that no view above this one has handled yet. */
export function useInsets(): Device['insets'] {
  const screen = useStore(device.subscribe, () => device.insets);
  return useContext(InsetsContext) ?? screen;
}

const plus = (padding: unknown, inset: number) => (typeof padding === 'number' ? padding : 0) + inset;

/** Adds the insets to the view's padding, and sets them to 0 for its content. */
export function SafeArea({ style, ...props }: Omit<ViewProps, 'style'> & { style: ViewStyle }) {
  const { top, bottom, left, right } = useInsets();
  const { padding, paddingVertical = padding, paddingHorizontal = padding } = style;
  return (
    <InsetsContext value={NONE}>
      <View
        {...props}
        style={{
          ...style,
          ...(top && { paddingTop: plus(style.paddingTop ?? paddingVertical, top) }),
          ...(bottom && { paddingBottom: plus(style.paddingBottom ?? paddingVertical, bottom) }),
          ...(left && { paddingLeft: plus(style.paddingLeft ?? paddingHorizontal, left) }),
          ...(right && { paddingRight: plus(style.paddingRight ?? paddingHorizontal, right) }),
        }}
      />
    </InsetsContext>
  );
}
