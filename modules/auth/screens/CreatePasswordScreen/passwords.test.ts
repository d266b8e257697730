/*
 * Checks when the password errors appear and disappear while a user types. `typed` replays a list
 * of changes in the way the screen applies them, so each case describes a history and not just a
 * final state.
 */
import { expect, test } from 'vitest';
import { type Passwords, showErrors, validate } from './passwords.ts';

function typed(...steps: Partial<Passwords>[]) {
  let passwords: Passwords = { password: '', confirmation: '' };
  // Each step builds on the validated result of the one before, as the error flags depend on what
  // was shown earlier. A step can also set a flag itself, as the screen does when the confirmation
  // gets the focus.
  for (const step of steps) passwords = validate({ ...passwords, ...step });
  return passwords;
}

// Undefined means that there was nothing to judge yet, false that the field was fine. After
// `abcdef` the flag is false, so `abcde` is reported at once, whereas `abc` typed first leaves it
// undefined.
test.each<[string, Partial<Passwords>[], isTooShort: boolean | undefined, isMismatch: boolean | undefined]>([
  ['accepts a short password while the user is typing', [{ password: 'abc' }], undefined, undefined],
  ['keeps the error for a short password', [{ password: 'abc' }, { isTooShort: true }], true, undefined],
  ['removes the error at six characters', [{ isTooShort: true }, { password: 'abcdef' }], false, undefined],
  ['reports a password that becomes too short again', [{ password: 'abcdef' }, { password: 'abcde' }], true, undefined],
  ["doesn't count spaces around the password", [{ password: 'abcdef' }, { password: ' abcde ' }], true, undefined],
  [
    'accepts an incomplete confirmation while the user is typing',
    [{ password: 'abcdef', confirmation: 'xyz' }],
    false,
    undefined,
  ],
  ['reports a wrong confirmation of the same length', [{ password: 'abcdef', confirmation: 'abcdeg' }], false, true],
  ['reports a longer confirmation', [{ password: 'abcdef', confirmation: 'abcdefg' }], false, true],
  ['ignores spaces at the end of the confirmation', [{ password: 'abcdef', confirmation: 'abcdef ' }], false, false],
  [
    'immediately reports a change to a confirmation that has matched',
    [{ password: 'abcdef', confirmation: 'abcdef' }, { confirmation: 'a' }],
    false,
    true,
  ],
])('%s', (_, steps, isTooShort, isMismatch) => {
  expect(typed(...steps)).toMatchObject({ isTooShort, isMismatch });
});

// A password that is too short hides the question of the confirmation: for `abc` the mismatch
// stays undefined. With `abcdef` and an empty confirmation, the mismatch is what gets marked.
test("reports why the passwords can't be submitted", () => {
  expect(showErrors(typed({ password: 'abc' }))).toMatchObject({ isTooShort: true, isMismatch: undefined });
  expect(showErrors(typed({ password: 'abcdef' }))).toMatchObject({ isTooShort: false, isMismatch: true });
});
