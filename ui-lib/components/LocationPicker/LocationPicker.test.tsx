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

/** Brings the places for what was typed last. */
let answer: (places: PlacePrediction[]) => void;
let fail: () => void;
const asked = vi.fn();

beforeEach(() => {
  previewMap();
  asked.mockClear();
  vi.spyOn(LocationServices, 'getGooglePlaces').mockImplementation((onPlaces, onFailure = () => {}) => {
    answer = onPlaces;
    fail = onFailure;
    return asked;
  });
});

async function open() {
  const onChange = vi.fn();
  await render(<LocationPicker value="Main Square" onChange={onChange} />);
  await page.getByRole('button', { name: 'Main Square', exact: true }).click();
  return { onChange, search: page.getByRole('searchbox') };
}

test('a place is searched, reported whole and seen on the map', async () => {
  const { onChange, search } = await open();
  await search.fill('rivoli');
  expect(asked).toHaveBeenLastCalledWith('rivoli');
  answer([rivoli]);
  await page.getByRole('button', { name: /Rue de Rivoli 50/ }).click();
  expect(onChange.mock.calls).toEqual([[rivoli]]);
  await expect.element(page.getByRole('button', { name: 'Rue de Rivoli 50, Paris map' })).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Rue de Rivoli 50, Paris', exact: true })).toBeVisible();
});

test('a text that nobody knows can be taken as it is, and has no map', async () => {
  const { onChange, search } = await open();
  await search.fill('Corner Shop');
  answer([]);
  await expect.element(page.getByText('Nothing found with "Corner Shop"')).toBeVisible();
  await page.getByRole('button', { name: 'Use "Corner Shop" as the location' }).click();
  expect(onChange.mock.calls).toEqual([[{ description: 'Corner Shop', isCustomLocation: true }]]);
  await expect.element(page.getByRole('button', { name: 'Corner Shop', exact: true })).toBeVisible();
  await expect.element(page.getByRole('button', { name: /map$/ })).not.toBeInTheDocument();
});

test('an emptied search stays empty, whatever arrives late', async () => {
  const { search } = await open();
  await search.fill('rivoli');
  await search.fill('');
  answer([rivoli]);
  await search.fill('x');
  expect(asked.mock.calls).toEqual([['rivoli'], ['x']]);
  expect(page.getByText('Rue de Rivoli 50').query()).toBeNull();
});

test('what was found goes with its text; a failed search says so, can be repeated, and leaves the text to take', async () => {
  const { onChange, search } = await open();
  await search.fill('Corner');
  answer([rivoli]);
  const offer = page.getByRole('button', { name: /Rue de Rivoli|Use "Corner"/ });
  await expect.element(offer.first()).toBeVisible();
  await search.fill('Corner Shop');
  await expect.element(offer).not.toBeInTheDocument();
  await expect.element(page.getByRole('progressbar')).toBeVisible();
  await expect.element(page.getByRole('button', { name: 'Use "Corner Shop" as the location' })).toBeVisible();
  fail();
  await page.getByRole('button', { name: 'Refresh' }).click();
  // A blank at its end makes no other text.
  await search.fill('Corner Shop ');
  expect(asked.mock.calls).toEqual([['Corner'], ['Corner Shop'], ['Corner Shop']]);
  await page.getByRole('button', { name: 'Use "Corner Shop" as the location' }).click();
  expect(onChange.mock.calls).toEqual([[{ description: 'Corner Shop', isCustomLocation: true }]]);
});
