import { createContext, type ReactNode, useEffect, useState } from 'react';
import { Animated, type GestureResponderHandlers, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { useDrag } from '../foundation/useDrag.ts';

export interface PanningProviderProps extends ThemeProps {
  /** Called when the user has pulled the card far enough. It springs back unless its owner removes it. */
  onDismiss?(): void;
  /** The owner is animating the card out from its current position. */
  isLeaving?: boolean;
  style?: Animated.AnimatedProps<ViewProps>['style'];
  testID?: string;
  /** Put the part that the user can drag into a `PanGestureView`. */
  children?: ReactNode;
}

const DISMISSING_DRAG = 100;

export const PanningContext = createContext<GestureResponderHandlers>({});

function PanningView({ onDismiss, isLeaving, useCustomTheme: _, style, ...view }: PanningProviderProps) {
  const [pulled] = useState(() => new Animated.Value(0));
  const [isReleased, setReleased] = useState(false);
  // Springs back after the next render, because the owner may remove the card in `onDismiss`.
  useEffect(() => {
    if (!isReleased || isLeaving) return;
    setReleased(false);
    Animated.spring(pulled, { toValue: 0, useNativeDriver: false }).start();
  }, [isReleased, isLeaving, pulled]);

  const handlers = useDrag({
    axis: 'y',
    onMove: (distance) => pulled.setValue(Math.max(0, distance)),
    onEnd(distance) {
      if (distance >= DISMISSING_DRAG) onDismiss?.();
      setReleased(true);
    },
  });
  const { transform = [], ...box } = StyleSheet.flatten(style as ViewStyle) ?? {};
  return (
    <PanningContext value={handlers}>
      <Animated.View
        {...view}
        style={{ ...box, transform: [...(transform as { translateY: number }[]), { translateY: pulled }] }}
      />
    </PanningContext>
  );
}
PanningView.displayName = 'PanningProvider';

/** A card that can be pulled down and away. */
export const PanningProvider = asBaseComponent(PanningView);
