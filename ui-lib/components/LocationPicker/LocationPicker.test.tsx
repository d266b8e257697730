/*
 * Tests the picker from opening the search to the reported location, with the place search
 * replaced by a mock. The tests decide when a search succeeds or fails by calling the captured
 * callbacks, which lets them check the states in between and late answers. Each test starts from
 * `open`, which renders the field and opens its modal.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { page } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { LocationServices, type PlacePrediction } from '../../services/LocationServices.ts';
import { previewMap } from '../MapView/previewMap.ts';
import { LocationPicker } from './LocationPicker.tsx';

const rivoli: PlacePrediction = {
  place_id: 'paris',
  description: 'Rue de Rivoli 50, Paris',
  structured_formatting: { main_text: 'Rue de Rivoli 50', secondary_text: 'Paris' },
};

/** Answers the last search. */
let answer: (places: PlacePrediction[]) => void;
let fail: () => void;
/**
 * Stands for the function that starts a search, so its calls are the texts that were searched for.
 */
const searchPlaces = vi.fn();

beforeEach(() => {
  previewMap();
  searchPlaces.mockClear();
  // The callbacks are captured when `getGooglePlaces` is called, so `answer` and `fail` can't be
  // used before the picker has rendered.
  vi.spyOn(LocationServices, 'getGooglePlaces').mockImplementation((onPlaces, onFailure = () => {}) => {
    answer = onPlaces;
    fail = onFailure;
    return searchPlaces;
  });
});

async function open() {
  const onChange = vi.fn();
  await render(<LocationPicker value="Main Square" onChange={onChange} />);
  // `exact` matters because names match by substring otherwise, and the map's button also contains
  // the location.
  await page.getByRole('button', { name: 'Main Square', exact: true }).click();
  return { onChange, search: page.getByRole('searchbox') };
}

test('finds a place, reports all its data and shows it on the map', async () => {
  const { onChange, search } = await open();
  await search.fill('rivoli');
  expect(searchPlaces).toHaveBeenLastCalledWith('rivoli');
  answer([rivoli]);
  await page.getByRole('button', { name: /Rue de Rivoli 50/ }).click();
  // Comparing the whole list of calls also proves that the change is reported just once.
  expect(onChange.mock.calls).toEqual([[rivoli]]);
  await expect.element(page.getByRole('button', { name: 'Rue de Rivoli 50, Paris map' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Rue de Rivoli 50, Paris', exact: true })).toBeVisible();
});

test('a text that isn’t found can be used as the location, without a map', async () => {
  const { onChange, search } = await open();
  await search.fill('Corner Shop');
  answer([]);
  await expect.element(page.getByText('Nothing found with "Corner Shop"')).toBeVisible();
  await page.getByRole('button', { name: 'Use "Corner Shop" as the location' }).click();
  expect(onChange.mock.calls).toEqual([[{ description: 'Corner Shop', isCustomLocation: true }]]);
  await expect.element(page.getByRole('button', { name: 'Corner Shop', exact: true })).toBeVisible();
  // The map's button has a name that ends in "map", so its absence shows that there is no map for
  // custom text.
  await expect.element(page.getByRole('button', { name: /map$/ })).not.toBeInTheDocument();
});

test('ignores results that arrive after the search was cleared', async () => {
  const { search } = await open();
  await search.fill('rivoli');
  await search.fill('');
  // This answer belongs to "rivoli", but the field is already empty, so it must not show up, even
  // once "x" is typed.
  answer([rivoli]);
  await search.fill('x');
  // Clearing the field doesn't count as a search, which leaves two calls.
  expect(searchPlaces.mock.calls).toEqual([['rivoli'], ['x']]);
  expect(page.getByText('Rue de Rivoli 50').query()).toBeNull();
});

test('hides the results of the previous search, and after a failure offers to retry or to use the text', async () => {
  const { onChange, search } = await open();
  await search.fill('Corner');
  answer([rivoli]);
  // The closing quote keeps this from matching the offer for "Corner Shop", so the locator finds
  // only what belongs to the first search.
  const offer = page.getByRole('button', { name: /Rue de Rivoli|Use "Corner"/ });
  await expect.element(offer.first()).toBeVisible();
  await search.fill('Corner Shop');
  await expect.element(offer).not.toBeInTheDocument();
  await expect.element(page.getByRole('progressbar')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Use "Corner Shop" as the location' })).toBeVisible();
  fail();
  await page.getByRole('button', { name: 'Refresh' }).click();
  // A space at the end doesn't start a new search.
  await search.fill('Corner Shop ');
  // The third call comes from the press on Refresh, which repeats the same text.
  expect(searchPlaces.mock.calls).toEqual([['Corner'], ['Corner Shop'], ['Corner Shop']]);
  await page.getByRole('button', { name: 'Use "Corner Shop" as the location' }).click();
  // The location is reported without the space typed at the end.
  expect(onChange.mock.calls).toEqual([[{ description: 'Corner Shop', isCustomLocation: true }]]);
});
