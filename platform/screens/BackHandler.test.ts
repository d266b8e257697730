/*
 * Checks who gets the back key, in order, by recording the names of the handlers that each press
 * calls.
 */
import { afterEach, expect, test } from 'vitest';
import { AppState } from '../device/AppState.ts';
import { phone } from '../phone.ts';
import { BackHandler, openModals, pressBackKey } from './BackHandler.ts';

afterEach(() => phone?.reset());

test('the back key closes the topmost modal, then calls listeners until one handles it, then leaves the app', () => {
  const called: string[] = [];
  const listen = (name: string, isHandled: boolean) =>
    BackHandler.addEventListener('hardwareBackPress', () => {
      called.push(name);
      return isHandled;
    });
  const press = () => {
    // Each press empties and returns the same array, so compare a result before pressing again.
    called.length = 0;
    pressBackKey();
    return called;
  };
  listen('oldest', false);
  const middle = listen('middle', true);
  listen('newest', false);
  openModals.add(() => called.push('lower modal'));
  const modal = openModals.add(() => called.push('upper modal'));

  expect(press()).toEqual(['upper modal']);
  modal.remove();
  expect(press()).toEqual(['lower modal']);
  openModals.clear();
  // "middle" returns true, which keeps "oldest" from being called and the app active. Without it,
  // no listener handles the press and the app goes to the background.
  expect(press()).toEqual(['newest', 'middle']);
  expect(AppState.currentState).toBe('active');
  middle.remove();
  expect(press()).toEqual(['newest', 'oldest']);
  expect(AppState.currentState).toBe('background');
});
