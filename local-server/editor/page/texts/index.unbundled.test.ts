/*
 * Checks that a key missing from a language's table falls back to English, with a one-text German
 * table.
 */
import { expect, test, vi } from 'vitest';
import { loadTexts, text } from './index.ts';

vi.mock('./de.ts', () => ({ default: { 'skip-button': 'Überspringen' } }));

test('shows the English text if a language lacks one', async () => {
  await loadTexts('de');
  expect([text('skip-button'), text('next-button')]).toEqual(['Überspringen', 'Next']);
});
