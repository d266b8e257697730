/*
 * Checks who gets a press of the back key: modals come before listeners, and `AppState` shows
 * whether the press left the app.
 */
import { afterEach, expect, test } from 'vitest';
import { phone } from '../phone.ts';
import { AppState } from './AppState.ts';
import { BackHandler, openModals, pressBackKey } from './BackHandler.ts';

afterEach(() => phone?.reset());

test('a press goes to the topmost modal, then to the newest listener that takes it, then leaves the app', () => {
  const asked: string[] = [];
  const listen = (name: string, takes: boolean) =>
    BackHandler.addEventListener('hardwareBackPress', () => {
      asked.push(name);
      return takes;
    });
  const press = () => {
    // Empties the shared array, so that each result lists only the callbacks of a single press.
    asked.length = 0;
    pressBackKey();
    return asked;
  };
  listen('oldest', false);
  const middle = listen('middle', true);
  listen('newest', false);
  openModals.add(() => asked.push('lower modal'));
  const modal = openModals.add(() => asked.push('upper modal'));

  expect(press()).toEqual(['upper modal']);
  modal.remove();
  expect(press()).toEqual(['lower modal']);
  openModals.clear();
  // "middle" returns true, which ends the search, so "oldest" isn't asked.
  expect(press()).toEqual(['newest', 'middle']);
  expect(AppState.currentState).toBe('active');
  middle.remove();
  // Both remaining listeners return false, so nothing takes the press and the state becomes
  // "background".
  expect(press()).toEqual(['newest', 'oldest']);
  expect(AppState.currentState).toBe('background');
});
