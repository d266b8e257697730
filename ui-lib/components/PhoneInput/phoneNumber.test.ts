/*
 * Checks how typed and passed numbers are split into country, local part and full number, and what
 * replaces an unusable country.
 */
import { expect, test } from 'vitest';
import { readGiven, readTyped, toCountry } from './phoneNumber.ts';

// The columns are the text, the selected country, and the expected country, local part, full
// number and validity. National numbers keep their spaces and leading zero in `local`, while a
// valid `full` is normalized.
test.each([
  ['171 1234567', 'DE', 'DE', '171 1234567', '+491711234567'],
  ['0171 1234567', 'DE', 'DE', '0171 1234567', '+491711234567'],
  ['+49 171 1234567', 'DE', 'DE', '1711234567', '+491711234567'],
  ['0049 171 1234567', 'DE', 'DE', '1711234567', '+491711234567'],
  ['+1 (202) 555-0123', 'DE', 'US', '2025550123', '+12025550123'],
  ['12', 'DE', 'DE', '12', '+4912', false],
  ['+49 17', 'DE', 'DE', '+49 17', '+49 17', false],
  ['', 'DE', 'DE', '', ''],
])('reads "%s" typed for %s', (text, selected, country, local, full, isValid = true) => {
  expect(readTyped(text, selected)).toEqual({ country, local, full, isValid });
});

// `toMatchObject` compares only the listed fields, so `isCompleted` is checked in the second row
// alone.
test.each([
  ['+77011234567', 'KZ', { country: 'KZ', local: '7011234567', isValid: true }],
  ['7011234567', 'KZ', { country: 'KZ', local: '7011234567', isValid: true, isCompleted: true }],
  ['+3725123456', 'KZ', { country: 'EE', local: '5123456', isValid: true }],
  ['+4912', 'DE', { country: 'DE', local: '12', isValid: false }],
])('reads "%s" passed for %s', (text, selected, number) => {
  expect(readGiven(text, selected)).toMatchObject(number);
});

test('replaces countries without phone numbers', () => {
  expect(['EE', 'AQ', undefined].map(toCountry)).toEqual(['EE', 'US', 'US']);
});
