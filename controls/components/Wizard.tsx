import { cloneElement, type ReactNode } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { elementsOf } from '../foundation/elementsOf.ts';
import type { ThemeProps } from '../foundation/ThemeManager.ts';
import { Colors } from '../foundation/tokens.ts';
import { View } from './View.tsx';
import { type StepInWizardProps, WizardStep, type WizardStepProps } from './WizardStep.tsx';

export interface WizardProps extends ThemeProps {
  /** The current step. */
  selectedIndex?: number;
  /** Another step was pressed. Without it none takes presses. */
  onChangeIndex?(index: number): void;
  /** What the current step is drawn with. */
  activeConfig?: Pick<WizardStepProps, 'color' | 'circleColor'>;
  accessibilityLabel?: string;
  containerStyle?: StyleProp<ViewStyle>;
  testID?: string;
  /** Each a `Wizard.Step`. */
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

/** Numbered steps, joined by lines, that show how far one is. */
export const Wizard = asBaseComponent(WizardView);

const styles = StyleSheet.create({ steps: { flexDirection: 'row' } });
