import { expect, test, vi } from 'vitest';
import { loadTexts, text } from './index.ts';

vi.mock('./de.ts', () => ({ default: { 'skip-button': 'Überspringen' } }));

test('a text that a language lacks is shown in English', async () => {
  await loadTexts('de');
  expect([text('skip-button'), text('next-button')]).toEqual(['Überspringen', 'Next']);
});
