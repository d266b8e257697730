/*
 * Puts a text field into an accessory bar inside a box of fixed height. The empty flexible view
 * pushes the bar to the bottom.
 */
import { Colors } from '../foundation/tokens.ts';
import { Keyboard } from './Keyboard.ts';
import { TextField } from './TextField/TextField.tsx';
import { View } from './View.tsx';

export const AccessoryView = () => (
  <View style={{ height: 200 }}>
    <View flex />
    <Keyboard.KeyboardAccessoryView useSafeArea style={{ backgroundColor: Colors.grey70 }}>
      <TextField accessibilityLabel="Message" placeholder="Message" />
    </Keyboard.KeyboardAccessoryView>
  </View>
);
