/*
 * Checks the chat components in a browser, where boxes, focus and computed styles can be measured.
 * The components are taken from `Chat`, so the bubbles are covered together with their `vopBubble`
 * wrapper. Results are polled where loading, layout or a rejected promise settles after the
 * render.
 */
import { Colors, GrowingInput } from '@vop/controls';
import { Linking } from '@vop/platform';
import { createRef, type ReactNode, useState } from 'react';
import { TextInput, type TextInputProps } from 'react-native';
import { afterEach, expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Chat } from './Chat.ts';
import type { ChatInputHandle } from './ChatInput.tsx';

// Without this, the silenced `console.warn` and the failing `openURL` would leak into later tests.
afterEach(() => vi.restoreAllMocks());

const sender = { name: 'Dana', avatar: { name: 'Dana Lee' } };
/**
 * An empty SVG with a natural size, so that it can be loaded and measured without a network.
 */
const picture = (width: number, height: number) =>
  `data:image/svg+xml,${encodeURIComponent(`<svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"/>`)}`;

test('shows the sender’s name once per group, and not for the user’s own messages', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  const screen = await render(
    <>
      <Chat.MessageBubble position="left" groupPosition="start" {...sender} message="One" />
      <Chat.MessageBubble position="left" groupPosition="end" {...sender} message="Two" />
    </>,
  );
  expect(screen.getByText('Dana').elements()).toHaveLength(1);
  expect(screen.getByRole('group', { name: 'Dana' }).elements()).toHaveLength(2);
  expect(warn).not.toHaveBeenCalled();

  // `Bubble` would label the group "Dana" if the name reached it, so "You" shows that the wrapper
  // has dropped it. Passing a sender here must also log a warning.
  await screen.rerender(<Chat.MessageBubble position="right" {...sender} message="Three" />);
  await expect.element(screen.getByRole('group', { name: 'You' })).toHaveTextContent(/^Three$/);
  expect(warn).toHaveBeenCalled();
});

test('shows a placeholder for a picture that fails to load', async () => {
  const screen = await render(<Chat.ImageBubble source={{ uri: picture(40, 40) }} />);
  // Finds views that still have the dark background `ImageBubble` shows until its picture has
  // loaded.
  const backgrounds = () =>
    [...screen.getByRole('group').element().querySelectorAll('div')].filter((view) =>
      Colors.areEqual(getComputedStyle(view).backgroundColor, Colors.dark70),
    );
  await vi.waitFor(() => expect(backgrounds()).toEqual([]));

  // The new key mounts a fresh bubble. Without it, `isLoaded` would stay true from the first
  // picture.
  await screen.rerender(<Chat.ImageBubble key="missing" source={{ uri: 'data:image/png,' }} />);
  const placeholder = screen.getByRole('group').getByRole('img').last();
  await expect.element(placeholder).toHaveAttribute('src', expect.stringMatching(/svg/));
  const { width, height } = placeholder.element().getBoundingClientRect();
  // This is the landscape frame, since a picture that can't be measured leaves the initial
  // orientation in place.
  expect([width, height]).toEqual([270, 156]);
  expect(backgrounds()).toHaveLength(1);
});

test('opens links, and only logs a warning if that fails', async () => {
  const openURL = vi.spyOn(Linking, 'openURL').mockRejectedValue(new Error('refused'));
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The full stop ends the sentence and must not become part of the link.
  const screen = await render(<Chat.MessageBubble message="See https://bakery.example/hours." />);
  await screen.getByRole('link').click();
  expect(openURL).toHaveBeenCalledExactlyOnceWith('https://bakery.example/hours');
  await vi.waitFor(() => expect(warn).toHaveBeenCalledWith(new Error('refused')));
});

test('highlights search matches, even in links', async () => {
  const message = 'A cake? See https://cake.example/all';
  const screen = await render(<Chat.MessageBubble message={message} highlightString="cake" />);
  // One match is in the text and one in the URL. The link must still read as a whole.
  expect(screen.getByText('cake', { exact: true }).elements()).toHaveLength(2);
  await expect.element(screen.getByRole('link')).toHaveTextContent('https://cake.example/all');
});

// Each row ends with the expected width and height. 400 by 500 is taller than wide and gets 195 by
// 290; a square counts as landscape. The `.invalid` host can't resolve, so in the last case 3 by 6
// from `imageSize` has to decide.
test.each([
  ['a portrait picture', { source: { uri: picture(400, 500) } }, [195, 290]],
  ['a square picture', { source: { uri: picture(400, 400) } }, [270, 156]],
  [
    'a picture with a known size',
    { source: { uri: 'https://nowhere.invalid/a.png' }, imageSize: { width: 3, height: 6 } },
    [195, 290],
  ],
])('%s gets the right frame', async (_name, props, [width, height]) => {
  const screen = await render(<Chat.ImageBubble position="left" {...props} />);
  const frame = screen.getByRole('group').element().querySelector('div div div')!;
  // Without `imageSize`, the frame starts in landscape and changes once the picture has been
  // measured, so the first check may come too early.
  await vi.waitFor(() => {
    const box = frame.getBoundingClientRect();
    expect([box.width, box.height]).toEqual([width, height]);
  });
});

function Row({ children }: { children: (text: string, setText: (text: string) => void) => ReactNode }) {
  const [text, setText] = useState('');
  return <div style={{ display: 'flex', width: 300 }}>{children(text, setText)}</div>;
}

test('sending a message keeps the keyboard open', async () => {
  const send = vi.fn();
  const screen = await render(
    <Row>
      {(text, setText) => (
        <>
          <Chat.ChatInput inputElement={<GrowingInput value={text} onChangeText={setText} />} />
          <Chat.SendButton text="Send" onPress={send} />
        </>
      )}
    </Row>,
  );
  await screen.getByRole('textbox').click();
  await screen.getByRole('button').click();
  expect(send).toHaveBeenCalled();
  // Pressing a button would normally take the focus away from the field, and the keyboard with it.
  await expect.element(screen.getByRole('textbox')).toHaveFocus();
});

// The "uncontrolled" field has no `value`, so `ChatInput` has to keep the text itself.
test.each(['growing', 'plain', 'uncontrolled'])(
  'the input is as high as its text, within limits, and the button stays next to the last line (%s field)',
  async (kind) => {
    const input = createRef<ChatInputHandle>();
    const onContentSizeChange: TextInputProps['onContentSizeChange'] = (event) =>
      input.current?.adjustTextInputHeight(event);
    const screen = await render(
      <Row>
        {(value, onChangeText) => (
          <>
            <Chat.ChatInput
              ref={input}
              inputElement={
                kind === 'growing' ? (
                  <GrowingInput {...{ value, onChangeText }} />
                ) : (
                  <TextInput
                    multiline
                    {...(kind === 'plain' && { value, onChangeText })}
                    onContentSizeChange={onContentSizeChange}
                  />
                )
              }
            />
            <Chat.SendButton text="Send" />
          </>
        )}
      </Row>,
    );
    const field = screen.getByRole('textbox');
    const lineHeight = 24;
    // Three lines add two line heights: 49 + 48 = 97. Twenty would need 49 + 19 × 24 = 505 and
    // stop at 200. The empty text comes last to check that the field shrinks again.
    for (const [lines, expected] of [
      [1, 49],
      [3, 49 + 2 * lineHeight],
      [20, 200],
      [0, 49],
    ] as const) {
      await field.fill(Array(lines).fill('text').join('\n'));
      await vi.waitFor(() => {
        const { height, bottom } = field.element().getBoundingClientRect();
        const button = screen.getByRole('button').element().getBoundingClientRect();
        // Equal bottoms keep the button beside the last line while its own height stays 49.
        expect([height, button.height, button.bottom]).toEqual([expected, 49, bottom]);
      });
    }
  },
);

test('`adjustTextInputHeight` sets the input’s height, within limits', async () => {
  const input = createRef<ChatInputHandle>();
  const screen = await render(<Chat.ChatInput ref={input} inputElement={<TextInput multiline />} />);
  for (const [height, expected] of [
    [120, 120],
    [450, 200],
    [30, 49],
  ] as const) {
    // The handle reads just the content height, so a partial event is enough.
    input.current?.adjustTextInputHeight({ nativeEvent: { contentSize: { width: 300, height } } } as any);
    await vi.waitFor(() => expect(screen.getByRole('textbox').element().getBoundingClientRect().height).toBe(expected));
  }
});

test('leaves single-line fields as they are', async () => {
  const screen = await render(
    <Chat.ChatInput inputElement={<TextInput accessibilityLabel="Code" secureTextEntry />} />,
  );
  // A password field has no textbox role, hence the label. Without `multiline`, `ChatInput` keeps
  // the `TextInput`, and with it the password type.
  await expect.element(screen.getByLabelText('Code')).toHaveAttribute('type', 'password');
});
