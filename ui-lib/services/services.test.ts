import { Colors, ThemeManager } from '@vop/controls';
import { Formatters } from '@vop/localization';
import { afterEach, describe, expect, it, vi } from 'vitest';
import { getCurrencyName } from '../strings/currencyNames.ts';
import { getCalendarWords } from './calendarWords.ts';
import { ImageService } from './ImageService.ts';
import { LocationServices, type PlacePrediction } from './LocationServices.ts';
import { ThemeService } from './ThemeService.ts';

afterEach(() => {
  ThemeManager.reset();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
  vi.useRealTimers();
});

describe('theme colours', () => {
  const { getThemeColor, getThemeHash } = ThemeService;
  const asks = { useCustomTheme: true };

  it('are the business’s for components that ask, else the fallback', () => {
    ThemeManager.setItem('themes', { b1: { primaryColor: 'pink' }, b2: { primaryColor: 'pink' } });
    const inBusiness = { themeId: 'b1' };
    expect(getThemeColor(asks, inBusiness, null)).toBe('pink');
    expect(getThemeColor({}, inBusiness)).toBe(Colors.primary);
    expect(getThemeColor({}, inBusiness, 'grey')).toBe('grey');
    expect(getThemeColor({}, inBusiness, null)).toBeNull();
    expect(getThemeColor({}, inBusiness, undefined, null)).toBeNull();
    expect(getThemeColor(asks, {}, undefined, null)).toBe(Colors.primary);
    expect(getThemeColor(asks, { themeId: 'constructor' })).toBe(Colors.primary);
    expect(getThemeHash('b1')).toBe(getThemeHash('b2'));
    expect(getThemeHash('b1')).not.toBe(getThemeHash());
  });
});

describe('pictures', () => {
  it.each([
    [{ source: { uri: 'a.png' }, imageId: 'x' }, { uri: 'a.png' }],
    [{ source: 3 }, 3],
    [{ imageId: 'a/b', size: 40 }, { uri: '/media/images/a%2Fb?mode=fill&width=40&height=40' }],
    [{ imageId: 'a', width: 80.4, height: '100%' }, { uri: '/media/images/a?mode=fill&width=80' }],
  ])('%o', (props, source) => {
    expect(ImageService.getImageSource(props)).toEqual(source);
  });

  it('know when there is none', () => {
    const sources = [undefined, null, {}, { uri: '' }, [], 3, { uri: 'a' }];
    expect(sources.map(ImageService.isSourceEmpty)).toEqual([true, true, true, true, true, false, false]);
  });
});

it('drops places that answer an older search', async () => {
  const answers: ((places: PlacePrediction[]) => void)[] = [];
  vi.stubGlobal(
    'fetch',
    () =>
      new Promise((resolve) => {
        answers.push((predictions) => resolve(Response.json({ predictions })));
      }),
  );
  const onPlaces = vi.fn();
  const search = LocationServices.getGooglePlaces(onPlaces);
  search('par');
  search('paris');
  answers[1]?.([]);
  await vi.waitFor(() => expect(onPlaces).toHaveBeenCalledTimes(1));
  answers[0]?.([]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(onPlaces).toHaveBeenCalledTimes(1);
});

it('gives up on a place search that nobody answers', async () => {
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const onFailure = vi.fn();
  LocationServices.getGooglePlaces(() => {}, onFailure)('paris');
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onFailure).toHaveBeenCalledOnce();
});

it('writes a calendar in the app’s language', () => {
  Formatters.setLocale('de');
  const { monthNames, dayNames, dayNamesShort, today } = getCalendarWords();
  expect([monthNames[0], dayNames[0], dayNamesShort[6], today]).toEqual(['Januar', 'Sonntag', 'Sa', 'heute']);
});

it.each([
  ['en', 'TOP', 'Tongan Paʻanga'],
  ['de', 'USD', 'US-Dollar'],
  ['fr', 'USD', 'Dollar des États-Unis'],
  ['da', 'GBP', 'Britisk pund '],
  ['nb', 'FJD', 'Fiji Dollar'],
  ['nb', 'SEK', 'Svenske kroner'],
  ['en', 'XYZ', 'XYZ'],
])('in %s, %s is the %s', (locale, code, name) => {
  Formatters.setLocale(locale);
  expect(getCurrencyName(code)).toBe(name);
});
