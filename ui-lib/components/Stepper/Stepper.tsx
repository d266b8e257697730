/*
 * Shows a number between a minus and a plus button and changes it by 1 per step. Touches on the
 * buttons and accessibility actions on the row both go through `step`, which stores the number and
 * reports it. The two directions are described in one `steps` object, rebuilt on each render from
 * the current number and the limits. A `value` from the caller overrides the stored number during
 * render.
 */
import {
  Assets,
  asBaseComponent,
  Button,
  Colors,
  Spacings,
  Text,
  type ThemeProps,
  Typography,
  View,
} from '@vop/controls';
import { AccessibilityInfo } from '@vop/platform';
import { useState } from 'react';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';

export interface StepperProps extends ThemeProps {
  /** The stepper always shows this value, so pass new ones back. If undefined or NaN, it keeps its own. */
  value?: number;
  /**
   * Also the starting number if there is no `value`. The limits only block steps: a `value`
   * outside them is shown as it is.
   */
  minValue?: number;
  maxValue?: number;
  onValueChange?(value: number): void;
  disabled?: boolean;
  /**
   * A prefix for the ids of the parts: `guests` gives `guests.minusStep`, `guests.plusStep` and
   * `guests.currentStepperValue`.
   */
  testID?: string;
  accessibilityLabel?: string;
}

export function StepperRow(props: StepperProps & { small?: boolean }) {
  const { minValue, maxValue, onValueChange, disabled, small, testID } = props;
  // NaN differs from every number, even itself, so without this the comparison below would set the
  // state on each render without end.
  const value = Number.isNaN(props.value) ? undefined : props.value;
  const [current, setCurrent] = useState(value ?? minValue ?? 0);
  // Setting state during render makes React render again before anything is shown, so an outdated
  // number doesn't flash up. The comparison ends the loop.
  if (value !== undefined && value !== current) setCurrent(value);

  const { minusOutline, minusOutlineSmall, plusOutline, plusOutlineSmall } = Assets.icons.general;
  const steps = {
    decrement: {
      next: current - 1,
      isAllowed: minValue === undefined || current > minValue,
      limitText: 'Stepper.MINIMUM_REACHED' as const,
      icon: small ? minusOutlineSmall : minusOutline,
      testID: testID && `${testID}.minusStep`,
    },
    increment: {
      next: current + 1,
      isAllowed: maxValue === undefined || current < maxValue,
      limitText: 'Stepper.MAXIMUM_REACHED' as const,
      icon: small ? plusOutlineSmall : plusOutline,
      testID: testID && `${testID}.plusStep`,
    },
  };

  // React batches both updates. If the caller stores the new number right in `onValueChange`, the
  // next render has 4 in both places. If it keeps passing 3, that render puts the 3 back.
  function step(next: number) {
    setCurrent(next);
    onValueChange?.(next);
  }

  // Announces `next` because `current` still holds the old number here: a step up from 3 says "4".
  // At a limit, nothing is changed or reported, and the limit's text is read out with the current
  // number.
  function stepAndAnnounce(name: string) {
    if (name !== 'decrement' && name !== 'increment') return;
    const { next, isAllowed, limitText } = steps[name];
    if (isAllowed) step(next);
    AccessibilityInfo.announceForAccessibility(isAllowed ? String(next) : uiI18n.i18n(limitText, { value: current }));
  }

  // Keyboards and screen readers use the row as a single control. The buttons are only for touch.
  const renderButton = ({ next, isAllowed, icon, testID }: (typeof steps)[keyof typeof steps]) => (
    <Button
      link
      useCustomTheme
      aria-hidden
      tabIndex={-1}
      iconSource={icon}
      throttleTime={0}
      disabled={disabled || !isAllowed}
      onPress={() => step(next)}
      testID={testID}
    />
  );
  return (
    <View
      row
      centerV
      accessible
      role="spinbutton"
      accessibilityLabel={uiI18n.i18n('Stepper.ACCESSIBILITY_LABEL', {
        name: props.accessibilityLabel || uiI18n.i18n('Stepper.NAME'),
        value: current,
      })}
      aria-valuenow={current}
      aria-valuemin={minValue}
      aria-valuemax={maxValue}
      aria-disabled={disabled}
      accessibilityActions={disabled ? undefined : [{ name: 'decrement' }, { name: 'increment' }]}
      onAccessibilityAction={({ nativeEvent }) => stepAndAnnounce(nativeEvent.actionName)}
      style={styles.row}
    >
      {renderButton(steps.decrement)}
      <Text
        testID={testID && `${testID}.currentStepperValue`}
        style={[small ? Typography.bodyBold : Typography.mainBold, styles.value, disabled && { color: Colors.grey50 }]}
      >
        {current}
      </Text>
      {renderButton(steps.increment)}
    </View>
  );
}

/**
 * The props type leaves out `small`, which only `StepperRow` declares.
 */
const StepperView = (props: StepperProps) => <StepperRow {...props} />;
StepperView.displayName = 'Stepper';

export const Stepper = asBaseComponent(StepperView);

const styles = createStyles(() => ({
  row: { alignSelf: 'flex-start' },
  value: { marginHorizontal: Spacings.s5 },
}));
