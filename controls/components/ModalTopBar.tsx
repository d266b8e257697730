/*
 * Draws a bar with a cancel button, a title and a "done" button, and passes presses on to its
 * owner; it closes nothing itself. The safe area is added as padding around a row of fixed height,
 * so the bar grows with the insets while the row doesn't. A button appears only if it has
 * something to show, but its side of the row remains, so the title doesn't move.
 */
import { type StyleProp, StyleSheet, type TextStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { useInsets } from '../foundation/SafeArea.tsx';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Button } from './Button.tsx';
import type { ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export interface ModalTopBarProps extends ThemeProps {
  title?: string;
  /**
   * Applied last, so it can override the typography and the width limit of the title.
   */
  titleStyle?: StyleProp<TextStyle>;
  /** Replaces the cancel label, which screen readers still read. */
  cancelIcon?: ImageSource;
  /**
   * With neither a label nor an icon there is no cancel button. An icon without a label is read as
   * "cancel".
   */
  cancelLabel?: string;
  cancelLabelStyle?: StyleProp<TextStyle>;
  /**
   * The button appears even without this handler; pressing it then does nothing.
   */
  onCancel?(): void;
  /** Without it there is no "done" button. */
  doneLabel?: string;
  doneLabelStyle?: StyleProp<TextStyle>;
  /**
   * Has no effect without `doneLabel`, because there is no button to disable.
   */
  doneDisabled?: boolean;
  onDone?(): void;
  /**
   * The buttons add a suffix to it: `size` gives `size.cancel` and `size.done`. Without it they
   * get no id either.
   */
  testID?: string;
}

/** The top bar of a full-screen modal, with buttons to cancel and to finish. */
function ModalTopBarView(props: ModalTopBarProps) {
  // `useCustomTheme` goes to the "done" button only; the cancel button has a fixed color.
  const { title, cancelIcon, cancelLabel, onCancel, doneLabel, onDone, useCustomTheme, testID } = props;
  // The side insets add to the usual padding of 20, so with a left inset of 44 the content starts
  // at 64.
  const { top, left, right } = useInsets();
  return (
    <View
      testID={testID}
      style={{
        borderBottomWidth: 1,
        borderColor: Colors.grey60,
        paddingTop: top,
        paddingLeft: 20 + left,
        paddingRight: 20 + right,
      }}
    >
      <View style={[styles.row, { height: Constants.isIOS ? 44 : 56 }]}>
        <View style={[styles.side, styles.start]}>
          {(cancelIcon !== undefined || cancelLabel) && (
            <Button
              link
              size="medium"
              iconSource={cancelIcon}
              color={Colors.grey10}
              label={cancelIcon === undefined ? cancelLabel : undefined}
              labelStyle={props.cancelLabelStyle}
              accessibilityLabel={cancelLabel ?? 'cancel'}
              onPress={() => onCancel?.()}
              testID={testID && `${testID}.cancel`}
            />
          )}
        </View>
        <Text role="heading" numberOfLines={1} style={[Typography.bodyBold, styles.title, props.titleStyle]}>
          {title}
        </Text>
        <View style={[styles.side, styles.end]}>
          {doneLabel && (
            <Button
              link
              size="medium"
              useCustomTheme={useCustomTheme}
              label={doneLabel}
              labelStyle={props.doneLabelStyle}
              disabled={props.doneDisabled}
              onPress={() => onDone?.()}
              testID={testID && `${testID}.done`}
            />
          )}
        </View>
      </View>
    </View>
  );
}
ModalTopBarView.displayName = 'ModalTopBar';

export const ModalTopBar = asBaseComponent(ModalTopBarView);

/**
 * The title takes at most half of the row. A longer one is cut off after one line and can't push
 * the buttons out.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  // Equally wide sides keep the title centered.
  side: { flex: 1 },
  start: { alignItems: 'flex-start' },
  end: { alignItems: 'flex-end' },
  title: { flexShrink: 1, maxWidth: '50%', marginHorizontal: 12, textAlign: 'center' },
});
