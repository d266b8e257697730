/*
 * Checks in a browser what the wrapper adds to a control: an error boundary, theme presets,
 * default props, and access to the statics and the ref of the wrapped component. The second test
 * runs with and without memoizing, because both have to behave the same.
 */
import { createRef, type Ref } from 'react';
import { Text, View } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import { asBaseComponent } from './asBaseComponent.tsx';
import { ThemeManager } from './ThemeManager.ts';
import { UIComponent } from './UIComponent.tsx';

// Presets and the boundary's default props are shared by the whole module, so they are put back
// after each test.
afterEach(() => {
  ThemeManager.reset();
  UIComponent.defaultProps = {};
});

function BrokenView(): null {
  throw new Error('broken');
}
const Broken = asBaseComponent(BrokenView);

const Greeting = ({ ref, text }: { ref?: Ref<Text>; text?: string }) => <Text ref={ref}>{text}</Text>;
Greeting.displayName = 'Greeting';
Greeting.languages = ['en', 'de'];

test('a control that throws doesn’t affect its siblings', async () => {
  // React logs errors that a boundary catches, which would clutter the output of a passing test.
  vi.spyOn(console, 'error').mockImplementation(() => {});
  const onError = vi.fn();
  // The wrapper passes only children to its boundary, so the handler and the replacement have to
  // come from these defaults.
  UIComponent.defaultProps = { onError, renderError: <Text>Out of order</Text> };
  const screen = await render(
    <View>
      <Broken />
      <Text>Neighbor</Text>
    </View>,
  );
  await expect.element(screen.getByText('Neighbor')).toBeVisible();
  await expect.element(screen.getByText('Out of order')).toBeVisible();
  expect(onError).toHaveBeenCalledWith(expect.objectContaining({ message: 'broken' }));
});

test.each([{ pure: false }, { pure: true }])('passes on presets, statics and the ref: %o', async (options) => {
  const Control = asBaseComponent(Greeting, options);
  Control.defaultProps = { text: 'Hello' };
  const ref = createRef<Text>();
  const screen = await render(<Control ref={ref} />);
  await expect.element(screen.getByText('Hello')).toBeVisible();
  expect(ref.current).not.toBeNull();
  expect([Control.displayName, Control.languages]).toEqual(['Greeting', ['en', 'de']]);

  ThemeManager.setDefaults('Greeting', { text: 'Guten Tag' });
  // Setting a preset doesn't render anything by itself, and a memoized control skips a render with
  // equal props. The new key mounts it afresh, so that it reads the preset.
  await screen.rerender(<Control ref={ref} key="themed" />);
  await expect.element(screen.getByText('Guten Tag')).toBeVisible();
});
