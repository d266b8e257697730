import { expect, test } from 'vitest';
import { insist, judge, type Passwords } from './passwords.ts';

function typed(...steps: Partial<Passwords>[]) {
  let passwords: Passwords = { password: '', confirmation: '' };
  for (const step of steps) passwords = judge({ ...passwords, ...step });
  return passwords;
}

test.each<[string, Partial<Passwords>[], isTooShort: boolean | undefined, isMismatch: boolean | undefined]>([
  ['a short password is not blamed yet', [{ password: 'abc' }], undefined, undefined],
  ['until the confirmation is begun', [{ password: 'abc' }, { isTooShort: true }], true, undefined],
  ['six characters settle it', [{ isTooShort: true }, { password: 'abcdef' }], false, undefined],
  ['a password that gets too short again', [{ password: 'abcdef' }, { password: 'abcde' }], true, undefined],
  ['blanks around it do not count', [{ password: 'abcdef' }, { password: ' abcde ' }], true, undefined],
  ['a shorter confirmation may still become right', [{ password: 'abcdef', confirmation: 'xyz' }], false, undefined],
  ['one as long may not', [{ password: 'abcdef', confirmation: 'abcdeg' }], false, true],
  ['nor a longer one', [{ password: 'abcdef', confirmation: 'abcdefg' }], false, true],
  ['blanks at its end are forgiven', [{ password: 'abcdef', confirmation: 'abcdef ' }], false, false],
  [
    'what has matched is watched closely',
    [{ password: 'abcdef', confirmation: 'abcdef' }, { confirmation: 'a' }],
    false,
    true,
  ],
])('%s', (_, steps, isTooShort, isMismatch) => {
  expect(typed(...steps)).toMatchObject({ isTooShort, isMismatch });
});

test('says what stands in the way of sending them', () => {
  expect(insist(typed({ password: 'abc' }))).toMatchObject({ isTooShort: true, isMismatch: undefined });
  expect(insist(typed({ password: 'abcdef' }))).toMatchObject({ isTooShort: false, isMismatch: true });
});
