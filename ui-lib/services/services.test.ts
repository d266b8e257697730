/*
 * Checks the services and word lists against real themes, locales and stubbed requests. The tests
 * share global state: the themes in ThemeManager, the global fetch, the console, the clock and the
 * current locale. The hook after each test restores all of these except the locale, so a test
 * whose result depends on a language sets it first.
 */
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

describe('theme colors', () => {
  const { getThemeColor, getThemeHash } = ThemeService;
  const themed = { useCustomTheme: true };

  it('are the business’s for components that use the theme, otherwise the fallback', () => {
    // Two businesses share one color, so that the hash can be shown to depend on the colors and
    // not on the id.
    ThemeManager.setItem('themes', { b1: { primaryColor: 'pink' }, b2: { primaryColor: 'pink' } });
    const inBusiness = { themeId: 'b1' };
    expect(getThemeColor(themed, inBusiness, null)).toBe('pink');
    expect(getThemeColor({}, inBusiness)).toBe(Colors.primary);
    expect(getThemeColor({}, inBusiness, 'grey')).toBe('grey');
    expect(getThemeColor({}, inBusiness, null)).toBeNull();
    // The fourth argument stands in when the fallback is undefined. On the next line it has no
    // effect, because a component that uses the theme gets the primary color even without a
    // business.
    expect(getThemeColor({}, inBusiness, undefined, null)).toBeNull();
    expect(getThemeColor(themed, {}, undefined, null)).toBe(Colors.primary);
    // Every plain object inherits a property called "constructor", so a careless lookup by id
    // would find something there. Such an id must count as unknown.
    expect(getThemeColor(themed, { themeId: 'constructor' })).toBe(Colors.primary);
    expect(getThemeHash('b1')).toBe(getThemeHash('b2'));
    expect(getThemeHash('b1')).not.toBe(getThemeHash());
  });
});

describe('ImageService', () => {
  it.each([
    [{ source: { uri: 'a.png' }, imageId: 'x' }, { uri: 'a.png' }],
    [{ source: 3 }, 3],
    [{ imageId: 'a/b', size: 40 }, { uri: '/media/images/a%2Fb?mode=fill&width=40&height=40' }],
    [{ imageId: 'a', width: 80.4, height: '100%' }, { uri: '/media/images/a?mode=fill&width=80' }],
  ])('%o', (props, source) => {
    // The rows show that a given source wins over an image id, that a slash in an id becomes %2F,
    // that 80.4 is rounded to 80, and that a height of '100%' stays out of the query.
    expect(ImageService.getImageSource(props)).toEqual(source);
  });

  it('recognizes empty sources', () => {
    // The number 3 is a bundled picture, so it counts as filled although it has no uri.
    const sources = [undefined, null, {}, { uri: '' }, [], 3, { uri: 'a' }];
    expect(sources.map(ImageService.isSourceEmpty)).toEqual([true, true, true, true, true, false, false]);
  });
});

it('ignores places for an older search', async () => {
  const answers: ((places: PlacePrediction[]) => void)[] = [];
  vi.stubGlobal(
    'fetch',
    () =>
      new Promise((resolve) => {
        // Holds each request open until the test calls its entry, so the answer for 'paris' can
        // arrive before the one for 'par'.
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
  // Lets pending promise callbacks run first. Without this wait the last check would pass before
  // the late answer had a chance to be delivered.
  await new Promise((resolve) => setTimeout(resolve));
  expect(onPlaces).toHaveBeenCalledTimes(1);
});

it('reports a place search that times out', async () => {
  // Must come before the search, so that a timer it starts runs on the fake clock.
  vi.useFakeTimers();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  vi.stubGlobal('fetch', () => new Promise(() => {}));
  const onFailure = vi.fn();
  LocationServices.getGooglePlaces(() => {}, onFailure)('paris');
  // The async variant also runs promise callbacks between timers, which a failure reported through
  // a promise needs.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(onFailure).toHaveBeenCalledOnce();
});

it('returns calendar words in the app’s language', () => {
  Formatters.setLocale('de');
  const { monthNames, dayNames, dayNamesShort, today } = getCalendarWords();
  // Weekdays start on Sunday, so index 6 is Saturday.
  expect([monthNames[0], dayNames[0], dayNamesShort[6], today]).toEqual(['Januar', 'Sonntag', 'Sa', 'heute']);
});

it.each([
  ['en', 'TOP', 'Tongan Paʻanga'],
  ['de', 'USD', 'US-Dollar'],
  ['fr', 'USD', 'Dollar des États-Unis'],
  ['da', 'GBP', 'Britisk pund '],
  ['nb', 'FJD', 'Fiji Dollar'],
  ['nb', 'SEK', 'Svenske kroner'],
  ['tr', 'ZMK', 'Kvaça'],
  ['zh', 'EUR', '歐元'],
  ['en', 'XYZ', 'XYZ'],
])('in %s, %s is called "%s"', (locale, code, name) => {
  // A code without a name, such as XYZ, comes back unchanged.
  Formatters.setLocale(locale);
  expect(getCurrencyName(code)).toBe(name);
});
