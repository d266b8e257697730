import { createContext, type ReactNode, useState } from 'react';
import { Animated, type GestureResponderHandlers, StyleSheet, type ViewProps, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { useDrag } from '../foundation/useDrag.ts';

export interface PanningProviderProps extends ThemeProps {
  /** The card has been pulled far enough to go: its owner takes it away. */
  onDismiss?(): void;
  style?: Animated.AnimatedProps<ViewProps>['style'];
  testID?: string;
  /** Among them a `PanGestureView`, by which one pulls. */
  children?: ReactNode;
}

const DISMISSING_DRAG = 100;

export const PanningContext = createContext<GestureResponderHandlers>({});

function PanningView({ onDismiss, useCustomTheme: _, style, ...view }: PanningProviderProps) {
  const [pulled] = useState(() => new Animated.Value(0));
  const handlers = useDrag({
    axis: 'y',
    onMove: (distance) => pulled.setValue(Math.max(0, distance)),
    onEnd(distance) {
      if (distance >= DISMISSING_DRAG) onDismiss?.();
      else Animated.spring(pulled, { toValue: 0, useNativeDriver: false }).start();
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
