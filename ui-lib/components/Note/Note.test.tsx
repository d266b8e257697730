/*
 * Checks in a browser that a long note folds, unfolds and folds again, by comparing the height of
 * its text.
 */
import { View } from 'react-native';
import { expect, test, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { Note } from './Note.tsx';

const long = 'The customer wants the sunflower a little larger. '.repeat(6);
const Example = ({ text, width = 300 }: { text: string; width?: number }) => (
  <View style={{ width }}>
    <Note testID="my" text={text} />
  </View>
);

test('a long text can be expanded, and is truncated again when its width changes', async () => {
  const { getByRole, getByTestId, rerender } = await render(<Example text={long} />);
  const height = () => getByTestId('my.note.text').element().clientHeight;
  const more = getByRole('button', { name: 'Show more' });
  const less = getByRole('button', { name: 'Show less' });
  await expect.element(more).toBeVisible();
  const folded = height();

  // Runs both ways back to the folded state: the button, and a width that drops from 300 to 280
  // and so causes a new measurement. Each round can start with "Show more" because the previous
  // one ended folded.
  for (const change of [() => less.click(), () => rerender(<Example text={long} width={280} />)]) {
    await more.click();
    await expect.element(less).toBeVisible();
    expect(height()).toBeGreaterThan(folded);
    await change();
    await expect.element(more).toBeVisible();
    expect(height()).toBe(folded);
  }
  // Measuring is asynchronous, so the button for a short text disappears only after a wait.
  await rerender(<Example text="Larger, please." width={280} />);
  await vi.waitFor(() => expect(more.query()).toBeNull());
});
