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
  /** Shown while the step is the current one, and read out otherwise. */
  label?: string;
  /** Says more than the label, such as that the step has an error. */
  accessibilityLabel?: string;
  /** Decides whether the step takes presses. The preset also gives each its colours and icon. */
  state?: 'enabled' | 'disabled' | 'error' | 'skipped' | 'completed';
  /** Of the number or icon. */
  color?: string;
  /** By default `color`. */
  circleColor?: string;
  /** In place of the number. */
  icon?: ImageSource;
  /** Takes presses, whatever its state. */
  enabled?: boolean;
  circleSize?: number;
  labelStyle?: StyleProp<TextStyle>;
  /** Of the number. */
  indexLabelStyle?: StyleProp<TextStyle>;
  /** Of the line that leads to the step. */
  connectorStyle?: StyleProp<ViewStyle>;
  testID?: string;
}

/** What the wizard gives each of its steps. */
export interface StepInWizardProps extends WizardStepProps {
  index?: number;
  isCurrent?: boolean;
  /** Without it the steps only show how far one is. */
  onPress?(): void;
}

function WizardStepView(props: StepInWizardProps) {
  const { label, icon, state, enabled = state !== 'disabled', index = 0, isCurrent, onPress } = props;
  const { color: given = Colors.grey30, circleSize: size = 24 } = props;
  // Disabled steps may be pale.
  const color = enabled ? readableOnPage(given) : given;
  const { circleColor = color } = props;
  return (
    <View role="listitem" style={[styles.step, index > 0 && styles.connected, isCurrent && styles.yielding]}>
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
  // A long label takes two lines, before the other steps get narrower.
  yielding: { flexShrink: 1 },
  connector: { flexGrow: 1, minWidth: 4, marginHorizontal: 4, borderTopWidth: 1 },
  content: { flexDirection: 'row', alignItems: 'center', flexShrink: 1 },
  label: { flexShrink: 1, marginHorizontal: 8 },
});
