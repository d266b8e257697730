/*
 * Lays out independent wheels in a centered row. Each section is passed on as the props of one
 * wheel, so its value and its changes stay with that section, and the row itself holds no state.
 */
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { View } from '../View.tsx';
import { WheelPicker, type WheelPickerProps } from './WheelPicker.tsx';

export interface SectionsWheelPickerProps {
  /** The props of each wheel. */
  sections: readonly WheelPickerProps[];
  style?: StyleProp<ViewStyle>;
  /**
   * With `time`, the wheels get `time.0`, `time.1` and so on, unless a section sets its own.
   */
  testID?: string;
}

/** Several wheels side by side. */
function SectionsWheelPickerView({ sections, style, testID }: SectionsWheelPickerProps) {
  return (
    <View testID={testID} style={[styles.row, style]}>
      {sections.map((section, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
        <WheelPicker key={index} testID={testID && `${testID}.${index}`} {...section} />
      ))}
    </View>
  );
}
SectionsWheelPickerView.displayName = 'SectionsWheelPicker';

export const SectionsWheelPicker = asBaseComponent(SectionsWheelPickerView);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
