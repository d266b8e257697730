/*
 * Renders a React Native text in a browser and checks that it is visible.
 */
import { Text } from 'react-native';
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';

test('draws in a browser', async () => {
  const screen = await render(<Text>Hello</Text>);
  await expect.element(screen.getByText('Hello')).toBeVisible();
});
