/*
 * Arabic is loaded before the first call of `errorTexts`, because that call fixes the texts for
 * good.
 */
import { expect, test } from 'vitest';
import { uiI18n } from '../../strings/index.ts';
import { errorTexts } from './errorTexts.ts';

test('the Arabic error texts end with a single full stop', async () => {
  await uiI18n.__init('ar');
  const { failure, failureSentence } = errorTexts();
  expect([failure, failureSentence]).toEqual(Array(2).fill(expect.stringMatching(/[^.]\.$/)));
});
