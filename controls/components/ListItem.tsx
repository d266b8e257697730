import { StyleSheet } from 'react-native';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { TouchableOpacity, type TouchableOpacityProps } from './TouchableOpacity.tsx';

const ListItemView = ({ style, ...touchable }: TouchableOpacityProps) => (
  <TouchableOpacity accessibilityRole={touchable.onPress && 'button'} {...touchable} style={[styles.row, style]} />
);
ListItemView.displayName = 'ListItem';

/** A row of a list, with whatever is put into it. */
export const ListItem = asBaseComponent(ListItemView);

const styles = StyleSheet.create({ row: { flexDirection: 'row', alignItems: 'center', minHeight: 48 } });
