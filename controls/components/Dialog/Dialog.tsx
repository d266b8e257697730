/*
 * Shows content in a transparent modal that animates in and out. `useDialogPhase` turns `visible`
 * and the user's dismissals into a phase, which sets the target of one animated value, `shown`.
 * That value moves or fades the card and fades the backdrop in step. When it is back at 0,
 * `onClosed` is called, and the modal goes away once the phase is 'closed'. The backdrop, the
 * modal's close request and a drag share one `dismiss`.
 */
import type { ReactNode } from 'react';
import { Animated, Easing, Pressable, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { contrastBorder } from '../../foundation/contrast.ts';
import { useAnimatedTo } from '../../foundation/presence.ts';
import type { ThemeProps } from '../../foundation/ThemeManager.ts';
import { BorderRadiuses, Colors } from '../../foundation/tokens.ts';
import { Modal, type ModalProps } from '../Modal.tsx';
import { PanGestureView } from '../PanGestureView.tsx';
import { PanningProvider } from '../PanningProvider.tsx';
import { View } from '../View.tsx';
import { useDialogPhase } from './useDialogPhase.ts';

export interface DialogProps extends ThemeProps, Pick<ModalProps, 'supportedOrientations'> {
  visible?: boolean;
  /** Called when the user dismisses the dialog: with the backdrop, the back key, Escape or by dragging it down. */
  onDismiss?(): void;
  /** Called when the dialog has disappeared, for any reason. */
  onDialogDismissed?(): void;
  /**
   * Wins over `center` for the vertical position, and makes the dialog slide even if `center` is
   * set.
   */
  bottom?: boolean;
  /**
   * Centers in both directions. Without `bottom`, the dialog then fades in place instead of
   * sliding.
   */
  center?: boolean;
  /**
   * Centers horizontally only; the dialog stays at the top unless `bottom` or `center` is set.
   */
  centerH?: boolean;
  /**
   * Null counts as not set, here and for `height`.
   */
  width?: ViewStyle['width'] | null;
  height?: ViewStyle['height'] | null;
  useSafeArea?: boolean;
  /** Only used by theme presets: the design system then sets the dialog's position and size. */
  useTemplate?: boolean;
  /**
   * Comes after the card's own background and size and can change them, but the animated opacity
   * or transform comes later and replaces one given here.
   */
  containerStyle?: StyleProp<ViewStyle>;
  /** Renders a header that the user can drag to dismiss the dialog. */
  renderPannableHeader?(props: any): ReactNode;
  pannableHeaderProps?: object;
  accessibilityLabel?: string;
  /**
   * The backdrop gets an id derived from it: 'dialog' gives 'dialog.backdrop'.
   */
  testID?: string;
  children?: ReactNode;
}

const DURATION = 250;

function DialogView(props: DialogProps) {
  const { visible = false, bottom, center, centerH, width, height, useSafeArea, containerStyle, testID } = props;
  const { phase, dismiss, onClosed } = useDialogPhase(visible, props.onDismiss, props.onDialogDismissed);
  // Heads for 1 in the phase 'open' and for 0 in the others. The easing slows down on arrival and
  // speeds up on leaving.
  const shown = useAnimatedTo(
    phase === 'open' ? 1 : 0,
    {
      duration: DURATION,
      easing: phase === 'open' ? Easing.out(Easing.cubic) : Easing.in(Easing.quad),
      // Arriving at 1 ends the opening and needs no action; only arriving at 0 completes the
      // closing.
      onEnd: (reached) => reached === 0 && onClosed(),
    },
    0,
  );

  // To start below the screen, the dialog moves by its own height plus more than its distance from the bottom.
  const rise = shown.interpolate({ inputRange: [0, 1], outputRange: ['100%', '0%'] });
  // Kept apart from `rise` because one is a percentage of the dialog's height and the other a
  // fixed distance. A dialog 300 high starts 300 + 100 = 400 below its place and is 150 + 50 = 200
  // below it when `shown` is 0.5.
  const gap = shown.interpolate({ inputRange: [0, 1], outputRange: [100, 0] });
  // The modal stays visible while closing, or the way out would not be seen, and its own animation
  // is off because `shown` does that work. 'box-none' lets presses beside the card reach the
  // backdrop underneath; while closing, 'none' keeps the card's content from being pressed again.
  return (
    <Modal
      transparent
      visible={phase !== 'closed'}
      animationType="none"
      onRequestClose={dismiss}
      supportedOrientations={props.supportedOrientations}
      accessibilityLabel={props.accessibilityLabel}
    >
      <Animated.View style={[StyleSheet.absoluteFill, styles.backdrop, { opacity: shown }]}>
        <Pressable
          aria-hidden
          tabIndex={-1}
          testID={testID && `${testID}.backdrop`}
          style={styles.fill}
          onPress={dismiss}
        />
      </Animated.View>
      <View
        useSafeArea={useSafeArea}
        pointerEvents={phase === 'closing' ? 'none' : 'box-none'}
        style={[
          styles.fill,
          { justifyContent: bottom ? 'flex-end' : center ? 'center' : 'flex-start' },
          (center || centerH) && styles.centered,
        ]}
      >
        <PanningProvider
          testID={testID}
          onDismiss={dismiss}
          isLeaving={phase !== 'open'}
          style={StyleSheet.flatten([
            styles.card,
            { backgroundColor: Colors.white, width: width ?? undefined, height: height ?? undefined },
            containerStyle,
            center && !bottom ? { opacity: shown } : { transform: [{ translateY: rise }, { translateY: gap }] },
          ])}
        >
          {props.renderPannableHeader && (
            <PanGestureView>{props.renderPannableHeader(props.pannableHeaderProps ?? {})}</PanGestureView>
          )}
          {props.children}
        </PanningProvider>
      </View>
    </Modal>
  );
}
DialogView.displayName = 'Dialog';

export const Dialog = asBaseComponent(DialogView);

/**
 * `maxWidth` and `flexShrink` keep a large card within the space around it, and `overflow` clips
 * its content at the rounded corners.
 */
const styles = StyleSheet.create({
  fill: { flex: 1 },
  centered: { alignItems: 'center' },
  backdrop: { backgroundColor: 'rgba(0, 0, 0, 0.45)' },
  card: { maxWidth: '100%', flexShrink: 1, borderRadius: BorderRadiuses.br60, overflow: 'hidden', ...contrastBorder },
});
