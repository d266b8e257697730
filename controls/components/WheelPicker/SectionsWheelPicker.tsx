import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { View } from '../View.tsx';
import { WheelPicker, type WheelPickerProps } from './WheelPicker.tsx';

export interface SectionsWheelPickerProps {
  /** One for each wheel. */
  sections: readonly WheelPickerProps[];
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

/** Wheels side by side, for a value of several parts. */
function SectionsWheelPickerView({ sections, style, testID }: SectionsWheelPickerProps) {
  return (
    <View testID={testID} style={[styles.row, style]}>
      {sections.map((section, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a wheel is its place.
        <WheelPicker key={index} testID={testID && `${testID}.${index}`} {...section} />
      ))}
    </View>
  );
}
SectionsWheelPickerView.displayName = 'SectionsWheelPicker';

export const SectionsWheelPicker = asBaseComponent(SectionsWheelPickerView);

const styles = StyleSheet.create({ row: { flexDirection: 'row', justifyContent: 'center' } });
