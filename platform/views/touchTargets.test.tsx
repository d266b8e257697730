/*
 * Checks that a covered control doesn't receive the presses of what covers it.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { enlargeTouchTargets } from './touchTargets.ts';

test('a press on a layer above a control does not press the control', async () => {
  enlargeTouchTargets();
  const onPress = vi.fn();
  const screen = await render(
    <View>
      <Pressable role="button" onPress={onPress} style={{ height: 48 }} />
      <View testID="layer" style={StyleSheet.absoluteFill} />
    </View>,
  );
  // The layer and the control share their middle, so the distance is 0, but elementFromPoint finds
  // the layer there and findMissed skips the control.
  await screen.getByTestId('layer').click();
  expect(onPress).not.toHaveBeenCalled();
});
