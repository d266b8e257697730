import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { readableOnPage } from '../foundation/readableOnPage.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors, Typography } from '../foundation/tokens.ts';
import { Image, type ImageSource } from './Image.tsx';
import { Text } from './Text.tsx';
import { TouchableOpacity } from './TouchableOpacity.tsx';
import { View } from './View.tsx';

export interface WizardStepProps extends ThemeProps {
  /** Only visible while the step is the current one. Screen readers always read it. */
  label?: string;
  /** Replaces the label for screen readers, for example to mention an error. */
  accessibilityLabel?: string;
  /** Disabled steps can't be pressed. The theme preset sets the colors and icon for each state. */
  state?: 'enabled' | 'disabled' | 'error' | 'skipped' | 'completed';
  /** The color of the number or icon. */
  color?: string;
  /** Defaults to `color`. */
  circleColor?: string;
  /** Replaces the number. */
  icon?: ImageSource;
  /** Whether the step can be pressed. Defaults to false for disabled steps only. */
  enabled?: boolean;
  circleSize?: number;
  labelStyle?: StyleProp<TextStyle>;
  /** The style of the number. */
  indexLabelStyle?: StyleProp<TextStyle>;
  /** The style of the line before the step. */
  connectorStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** The wizard adds these props to its steps. */
export interface StepInWizardProps extends WizardStepProps {
  index?: number;
  isCurrent?: boolean;
  /** Without it, the step isn't pressable. */
  onPress?(): void;
}

function WizardStepView(props: StepInWizardProps) {
  const { label, icon, state, enabled = state !== 'disabled', index = 0, isCurrent, onPress } = props;
  const { color: given = Colors.grey30, circleSize: size = 24 } = props;
  // Only steps that can be pressed need enough contrast.
  const color = enabled ? readableOnPage(given) : given;
  const { circleColor = color } = props;
  return (
    <View role="listitem" style={[styles.step, index > 0 && styles.connected, isCurrent && styles.shrinking]}>
      {index > 0 && <View style={[styles.connector, { borderColor: Colors.grey60 }, props.connectorStyle]} />}
      <TouchableOpacity
        role={onPress ? 'button' : 'img'}
        accessibilityLabel={props.accessibilityLabel ?? label ?? String(index + 1)}
        {...{ 'aria-current': isCurrent ? 'step' : undefined }}
        disabled={onPress && !enabled}
        onPress={onPress && (() => onPress())}
        testID={props.testID}
        style={styles.content}
      >
        <View
          center
          style={{ width: size, height: size, borderRadius: size / 2, borderWidth: 1, borderColor: circleColor }}
        >
          {icon === undefined ? (
            <Text color={color} style={[Typography.subtextBold, props.indexLabelStyle]}>
              {index + 1}
            </Text>
          ) : (
            <Image source={icon} tintColor={color} />
          )}
        </View>
        {isCurrent && label ? (
          <Text numberOfLines={2} style={[Typography.bodySmallBold, styles.label, props.labelStyle]}>
            {label}
          </Text>
        ) : null}
      </TouchableOpacity>
    </View>
  );
}
WizardStepView.displayName = 'Wizard.Step';

export const WizardStep = asBaseComponent(WizardStepView);

const styles = StyleSheet.create({
  step: { flexDirection: 'row', alignItems: 'center' },
  connected: { flexGrow: 1 },
  // A long label wraps before the other steps get narrower.
  shrinking: { flexShrink: 1 },
  connector: { flexGrow: 1, minWidth: 4, marginHorizontal: 4, borderTopWidth: 1 },
  content: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: { flexShrink: 1, marginHorizontal: 8 },
});
