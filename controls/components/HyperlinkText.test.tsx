/*
 * Checks where a link ends if punctuation, brackets or quotation marks follow the URL or are part
 * of it.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import { HyperlinkText } from './HyperlinkText.tsx';

test.each([
  ['See https://a.example/bread_(food).', 'https://a.example/bread_(food)'],
  ['Bread (see https://a.example/bread)', 'https://a.example/bread'],
  ['Bread (see https://a.example/bread_(food)), and more', 'https://a.example/bread_(food)'],
  ['“https://a.example/?q=[1]&b=2!”', 'https://a.example/?q=[1]&b=2'],
  ['https://a.example', 'https://a.example'],
])('finds the link in %s', async (text, url) => {
  const screen = await render(<HyperlinkText>{text}</HyperlinkText>);
  await expect.element(screen.getByRole('link')).toHaveTextContent(url);
  // `toHaveTextContent` accepts a part of the text, so only this exact comparison catches a link
  // that includes a trailing period or bracket.
  expect(screen.getByRole('link').element().textContent).toBe(url);
});
