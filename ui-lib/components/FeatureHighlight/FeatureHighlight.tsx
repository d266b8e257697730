/*
 * Dims the window except for a frame around a feature, and places a title, a message and perhaps a
 * button next to it. The texts go on the side of the frame with more room. A confirm button with a
 * label is the way to close it; without one, an invisible layer over everything takes the press.
 * Visibility belongs to the caller, who has to react to `onDismiss`.
 */
import {
  asBaseComponent,
  Button,
  type ButtonProps,
  Colors,
  HighlighterOverlayView,
  Modal,
  Spacings,
  Text,
  type ThemeProps,
  TouchableOpacity,
  Typography,
  View,
  type WindowFrame,
} from '@vop/controls';
import { device, useStore } from '@vop/platform';
import { StyleSheet } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { getTopBarButtonFrame } from '../../style/navigation/topBarButtonFrame.ts';
import { createStyles } from '../../style/tokens.ts';

export interface FeatureHighlightProps extends ThemeProps {
  visible?: boolean;
  /** Called when the user presses the button or the back key, or presses anywhere if there is no button. */
  onDismiss?(): void;
  /** The feature's position in the window. */
  frame?: WindowFrame;
  title?: string;
  message?: string;
  titleNumberOfLines?: number;
  messageNumberOfLines?: number;
  /** There is only a button if this has a `label`. */
  confirmButtonProps?: ButtonProps;
  testID?: string;
}

function FeatureHighlightView(props: FeatureHighlightProps) {
  const { visible, onDismiss, frame, title, message, confirmButtonProps, testID } = props;
  // Subscribed, so that the texts move when the window changes size, for instance on rotation.
  const window = useStore(device.subscribe, () => device.window);
  // Without a frame both are 0, which puts the texts near the top of the window.
  const { y = 0, height = 0 } = frame ?? {};
  // Compares the middle of the frame with the middle of the window. In a window 800 high, a frame
  // at 40 with height 48 has its middle at 64, so the texts start at 88 plus the spacing. A frame
  // at 700 has its middle at 724, so they end 100 plus the spacing from the bottom.
  const isBelow = y + height / 2 < window.height / 2;
  // The caller's button props come after `onPress`, so an `onPress` of their own replaces
  // `onDismiss` and must close the highlight itself. Only `style` is merged. The press layer is
  // rendered last and so lies over the texts, which makes a press on them dismiss too.
  return (
    <Modal transparent visible={visible} animationType="fade" onRequestClose={onDismiss} accessibilityLabel={title}>
      <HighlighterOverlayView frame={frame} testID={testID}>
        <View
          style={[
            styles.texts,
            isBelow ? { top: y + height + Spacings.s5 } : { bottom: window.height - y + Spacings.s5 },
          ]}
        >
          {title ? (
            <Text numberOfLines={props.titleNumberOfLines} color={Colors.white} style={Typography.heading}>
              {title}
            </Text>
          ) : null}
          {message ? (
            <Text numberOfLines={props.messageNumberOfLines} color={Colors.white} style={Typography.body}>
              {message}
            </Text>
          ) : null}
          {confirmButtonProps?.label ? (
            <Button
              outline
              size="small"
              outlineColor={Colors.white}
              color={confirmButtonProps.outlineColor ?? Colors.white}
              onPress={onDismiss}
              {...confirmButtonProps}
              style={[styles.button, confirmButtonProps.style]}
            />
          ) : null}
        </View>
        {!confirmButtonProps?.label && (
          <TouchableOpacity
            role="button"
            accessibilityLabel={uiI18n.i18n('Picker.DIALOG_DISMISS_LABEL')}
            onPress={onDismiss}
            style={styles.anywhere}
          />
        )}
      </HighlighterOverlayView>
    </Modal>
  );
}
FeatureHighlightView.displayName = 'FeatureHighlight';
FeatureHighlightView.getTopBarButtonFrame = getTopBarButtonFrame;

/** Introduces a new feature: explains it, and dims the rest of the screen. */
export const FeatureHighlight = asBaseComponent(FeatureHighlightView);

/**
 * `start` and `end` follow the reading direction. The press layer reaches the edges of the window,
 * so its focus outline is drawn 4 inward, where it can be seen.
 */
const styles = createStyles(() => ({
  texts: { position: 'absolute', start: Spacings.s5, end: Spacings.s5, gap: Spacings.s2 },
  button: { alignSelf: 'flex-start', marginTop: Spacings.s3 },
  anywhere: { ...StyleSheet.flatten(StyleSheet.absoluteFill), outlineOffset: -4 },
}));
