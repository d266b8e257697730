/*
 * Checks that the parameter's name matches as a whole and in any case, and that a missing value
 * differs from a missing parameter.
 */
import { expect, test } from 'vitest';
import { readCaptchaToken } from './captcha.ts';

test.each([
  ['?response=a+b%2Bc&x=1', 'a b+c'],
  ['?x=1&RESPONSE=token#end', 'token'],
  ['?response', ''],
  ['?response&x=1', ''],
  ['?responses=token', undefined],
  ['?x=response', undefined],
  ['?response=%E0%A4%A', undefined],
])('%s contains the token %s', (query, token) => {
  expect(readCaptchaToken(`https://done.invalid/${query}`)).toBe(token);
});
