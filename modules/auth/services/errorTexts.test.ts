/*
 * Pins the title and message shown for each error code, from the code down to the final English
 * text. A change to the code groups, to the keys or to the strings can therefore fail a case.
 */
import { loadStrings } from '@vop/localization';
import { beforeAll, expect, test } from 'vitest';
import { alertInfoForErrorCode } from './errorTexts.ts';

// The texts are looked up in the loaded strings, so these must be there before the first case
// runs.
beforeAll(() => loadStrings());

// Different codes may share a text, as 9960 and 9982 do. A missing code gets the same general
// failure text as -2012.
test.each([
  [9960, 'The Email or password is incorrect', 'Please re-enter your email or password to log in'],
  [9982, 'The Email or password is incorrect', 'Please re-enter your email or password to log in'],
  [-15007, 'Incorrect password', 'Password must have at least 6 characters'],
  [-2012, 'Error', "We couldn't sign you in, go ahead and try again"],
  [9966, 'Wrong Email', "We couldn't find the email address you provided"],
  [9981, 'Oops!', 'Too many login attempts. Please try again in 5 minutes.'],
  [-19976, "Your Account Wasn't Confirmed", 'Please check your mail and click the link to confirm your account.'],
  [30000, 'Error', 'Network error. Make sure an active Internet connection is available.'],
  [9000, 'Error', "You don't have permission to log in"],
  [9986, 'Error', 'As a security precaution, we had to reset your password.'],
  [undefined, 'Error', "We couldn't sign you in, go ahead and try again"],
])('error %s is shown as "%s"', (errorCode, title, message) => {
  expect(alertInfoForErrorCode(errorCode)).toEqual({ title, message });
});
