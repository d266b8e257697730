/*
 * Checks that a press leads to a navigation app, that a failed place can be tried again, and that
 * an outdated answer is dropped. The tests replace the validity check of `LocationServices`, so
 * each decides whether and when a place counts as valid.
 */
import { Linking } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { LocationServices, type Place, placeText } from '../../services/LocationServices.ts';
import { MapView } from './MapView.tsx';

afterEach(() => vi.restoreAllMocks());

const mapSettings = { zoom: 14, height: 96 };
const getMapUrl = () => vi.spyOn(LocationServices, 'getMapUrl');

test('opens the place in a navigation app', async () => {
  vi.spyOn(LocationServices, 'isValidMapImageAddress').mockResolvedValue(true);
  const openURL = vi.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  const { getByRole } = await render(<MapView openExternally location="Main St 5, Springfield" {...{ mapSettings }} />);
  await getByRole('button', { name: 'Main St 5, Springfield map' }).click();
  await page.getByRole('button', { name: 'Waze' }).click();
  // The spaces become %20 and the comma becomes %2C, so the whole address stays one query value.
  await vi.waitFor(() => expect(openURL).toHaveBeenCalledWith('https://waze.com/ul?q=Main%20St%205%2C%20Springfield'));
  await expect.element(page.getByRole('dialog')).not.toBeInTheDocument();
});

test('checks the coordinates, and checks them again on "Refresh"', async () => {
  // Only the first check says no, which brings up the error with its "Refresh" button.
  const isValid = vi.spyOn(LocationServices, 'isValidMapImageAddress').mockResolvedValueOnce(false);
  const urls = getMapUrl();
  const coordinates = { lat: 48.8, lng: 2.3 };
  const { getByRole } = await render(<MapView coordinates={coordinates} mapSettings={mapSettings} />);
  isValid.mockResolvedValue(true);
  await getByRole('button', { name: 'Refresh' }).click();
  await expect.element(getByRole('img', { name: '48.8,2.3 map' })).toBeVisible();
  // Exactly two checks: the first attempt and the refresh.
  expect(isValid.mock.calls).toEqual([[coordinates], [coordinates]]);
  expect(urls.mock.lastCall).toEqual([coordinates, expect.objectContaining({ zoom: 14, height: 96 })]);
});

test('ignores a late answer for a previous place', async () => {
  // Holds the open answers by place, so that the test can give them in any order.
  const answers: Record<string, (isValid: boolean) => void> = {};
  vi.spyOn(LocationServices, 'isValidMapImageAddress').mockImplementation(
    (place: Place) =>
      new Promise((resolve) => {
        answers[placeText(place)] = resolve;
      }),
  );
  const { getByRole, rerender } = await render(<MapView location="Paris" mapSettings={mapSettings} />);
  await vi.waitFor(() => expect(answers.Paris).toBeDefined());
  await rerender(<MapView location="Nowhere" mapSettings={mapSettings} />);
  await vi.waitFor(() => expect(answers.Nowhere).toBeDefined());
  // The newer place answers first, with no. If the late yes for Paris still counted, its map would
  // replace the error and its "Refresh" button.
  answers.Nowhere!(false);
  answers.Paris!(true);
  await expect.element(getByRole('button', { name: 'Refresh' })).toBeVisible();
});
