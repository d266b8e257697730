/*
 * Lays out step elements in a row and tells each one its position, whether it is current and what
 * a press does. The selected step isn't kept here: a press reports an index through
 * `onChangeIndex`, and the row changes once the caller passes a new `selectedIndex`. The steps
 * draw themselves, connecting lines included, from the props cloned into them.
 */
import { cloneElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { elementsOf } from '../foundation/elementsOf.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors } from '../foundation/tokens.ts';
import { View } from './View.tsx';
import { type StepInWizardProps, WizardStep, type WizardStepProps } from './WizardStep.tsx';

export interface WizardProps extends ThemeProps {
  /** Index of the current step. */
  selectedIndex?: number;
  /** Called when another step is pressed. Without it, steps aren't pressable. */
  onChangeIndex?(index: number): void;
  /** Colors of the current step. */
  activeConfig?: Pick<WizardStepProps, 'color' | 'circleColor'>;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** `Wizard.Step` elements. */
  children?: ReactNode;
}

function WizardView(props: WizardProps) {
  const { selectedIndex = 0, onChangeIndex, activeConfig, accessibilityLabel, containerStyle, testID } = props;
  return (
    <View
      role="list"
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      style={[styles.steps, { backgroundColor: Colors.white }, containerStyle]}
    >
      {elementsOf<StepInWizardProps>(props.children).map((step, index) => {
        const isCurrent = index === selectedIndex;
        // Later props win, so `activeConfig` replaces the current step's own colors, and the last
        // three replace whatever the element was given. With `selectedIndex` 1, pressing the step
        // at 1 does nothing, while the step at 2 calls `onChangeIndex(2)`.
        return cloneElement(step, {
          ...(isCurrent && activeConfig),
          index,
          isCurrent,
          onPress: onChangeIndex && (() => !isCurrent && onChangeIndex(index)),
        });
      })}
    </View>
  );
}
WizardView.displayName = 'Wizard';
WizardView.Step = WizardStep;

/** Shows the user's progress as numbered steps connected by lines. */
export const Wizard = asBaseComponent(WizardView);

const styles = StyleSheet.create({ steps: { flexDirection: 'row' } });
