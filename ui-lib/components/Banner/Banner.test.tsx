/*
 * Checks which action name a banner passes to its one `onPress` handler for each pressed part, and
 * which warnings deprecated props cause.
 */
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Banner, type BannerProps } from './Banner.tsx';

// The expected names follow the order of the clicks: dismiss, action button, message text. The
// text stands for the banner itself, so its press becomes "next" with `showNext` and isn't
// reported with `disableBannerPress`.
test.each<[string, BannerProps, string[]]>([
  ['which part was pressed', {}, ['dismiss', 'buttonPress', 'banner']],
  ['"next" with `showNext`', { showNext: true }, ['dismiss', 'buttonPress', 'next']],
  ['only its buttons with `disableBannerPress`', { disableBannerPress: true }, ['dismiss', 'buttonPress']],
])('reports %s', async (_name, props, actions) => {
  const onPress = vi.fn();
  const { getByRole, getByText } = await render(
    <Banner message="Three days left" showDismiss actionLabel="Upgrade" onPress={onPress} {...props} />,
  );
  await getByRole('button', { name: 'Dismiss' }).click();
  await getByRole('button', { name: 'Upgrade' }).click();
  await getByText('Three days left').click();
  expect(onPress.mock.calls.flat()).toEqual(actions);
});

test('warns about deprecated props', async () => {
  // The empty implementation keeps the expected warnings out of the test output.
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  await render(<Banner color="#c84b6b" messageType="warning" message="Three days left" />);
  // Flattening the calls also checks that each warning is logged once and in this order.
  expect(warn.mock.calls.flat()).toEqual([
    "uilib's Banner, please stop sending the color props and start using Banner.messageTypes.X",
    "uilib's Banner, please pass Banner.messageTypes.MAJOR instead of Banner.messageTypes.WARNING to messageType",
  ]);
});
