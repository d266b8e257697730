import { device, useStore } from '@vop/platform';
import { type ReactNode, useLayoutEffect, useRef, useState } from 'react';
import {
  Animated,
  type LayoutRectangle,
  type View as NativeView,
  Pressable,
  type StyleProp,
  StyleSheet,
  type TextStyle,
} from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { contrastBorder } from '../foundation/contrast.ts';
import { usePresence } from '../foundation/presence.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import type { WindowFrame } from './HighlighterOverlayView.tsx';
import { Modal } from './Modal.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export interface HintProps extends ThemeProps {
  visible?: boolean;
  /** Called when the user presses anywhere, Escape or the back key. */
  onDismiss?(): void;
  message?: string;
  messageStyle?: StyleProp<TextStyle>;
  /** The bubble's background color. */
  color?: string;
  /** The maximum width of the bubble including its margins. */
  containerWidth?: number;
  testID?: string;
  /** The hint points at these. */
  children?: ReactNode;
}

/** The minimum distance between the bubble and the edges of the screen. */
const MARGIN = 12;
const TIP = 12;

function HintView(props: HintProps) {
  const { visible = false, onDismiss, message, messageStyle, color = Colors.grey10, containerWidth, testID } = props;
  const window = useStore(device.subscribe, () => device.window);
  const insets = useStore(device.subscribe, () => device.insets);
  const { isPresent, shown } = usePresence(visible, { duration: 150, animateOnMount: true });
  const child = useRef<NativeView>(null);
  const [target, setTarget] = useState<WindowFrame>();
  const [size, setSize] = useState<LayoutRectangle>();

  // biome-ignore lint/correctness/useExhaustiveDependencies: the child may move when the window changes its size.
  useLayoutEffect(() => {
    if (isPresent) child.current?.measureInWindow((x, y, width, height) => setTarget({ x, y, width, height }));
  }, [isPresent, window]);

  function renderBubble({ x, y, width: targetWidth, height }: WindowFrame) {
    const { width: ownWidth = 0, height: ownHeight = 0 } = size ?? {};
    const middle = x + targetWidth / 2;
    const left = Math.max(MARGIN, Math.min(middle - ownWidth / 2, window.width - MARGIN - ownWidth));
    const isAbove = y + height / 2 > window.height / 2;
    const beside = isAbove ? y - TIP - ownHeight : y + height + TIP;
    // If there is no room next to the child, the bubble overlaps it.
    const lowest = window.height - insets.bottom - MARGIN - ownHeight;
    return (
      <Animated.View
        testID={testID}
        onLayout={({ nativeEvent }) => setSize(nativeEvent.layout)}
        style={[
          styles.bubble,
          {
            top: Math.max(insets.top + MARGIN, Math.min(beside, lowest)),
            // Not `left`, because that would limit the width to the space between there and the screen's edge.
            transform: [{ translateX: left }],
            maxWidth: Math.min(containerWidth ?? window.width, window.width) - 2 * MARGIN,
            opacity: size ? shown : 0,
          },
        ]}
      >
        <View
          style={[
            styles.tip,
            isAbove ? styles.below : styles.above,
            { left: middle - left - TIP / 2, backgroundColor: color },
          ]}
        />
        <TouchableOpacity role="button" onPress={onDismiss} backgroundColor={color} style={styles.card}>
          <Text
            style={[Typography.body, messageStyle, { color: Colors.getReadable(color, Colors.white, Colors.grey10) }]}
          >
            {message}
          </Text>
        </TouchableOpacity>
      </Animated.View>
    );
  }

  return (
    <>
      <View ref={child}>{props.children}</View>
      {isPresent && (
        <Modal transparent visible={visible} onRequestClose={onDismiss} accessibilityLabel={message}>
          <Pressable aria-hidden tabIndex={-1} onPress={onDismiss} style={StyleSheet.absoluteFill} />
          {target && renderBubble(target)}
        </Modal>
      )}
    </>
  );
}
HintView.displayName = 'Hint';

/** Shows a message in a bubble that points at the children. */
export const Hint = asBaseComponent(HintView);

const styles = StyleSheet.create({
  bubble: { position: 'absolute', left: 0 },
  card: { paddingHorizontal: 16, paddingVertical: 12, borderRadius: 8, ...contrastBorder },
  tip: { position: 'absolute', width: TIP, height: TIP, transform: [{ rotate: '45deg' }] },
  above: { top: -TIP / 2 },
  below: { bottom: -TIP / 2 },
});
