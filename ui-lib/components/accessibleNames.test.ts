/*
 * Renders each example to static HTML with Japanese strings, then collects accessible names
 * containing words found neither in the example's source nor in the Japanese strings. The final
 * assertion lists all offenders together.
 */
import { Formatters } from '@vop/localization';
import { type ComponentType, createElement } from 'react';
import { renderToStaticMarkup } from 'react-dom/server';
import { expect, test, vi } from 'vitest';
import '../preview.ts';
import { uiI18n } from '../strings/index.ts';
import japanese from '../strings/ja.ts';

const examples = import.meta.glob<Record<string, ComponentType>>('./*/*.example.tsx');
const sources = import.meta.glob<string>('./*/*.example.tsx', { query: '?raw', import: 'default', eager: true });

const ACCESSIBLE_NAME = / (?:aria-label|aria-valuetext|title|alt)="([^"]*)"/g;
const JAPANESE = /[ぁ-ヿ一-鿿]/;
/**
 * The lookbehind skips HTML entities: in `&quot;`, no match can start at `q` or at a later letter.
 */
const WORD = /(?<![&a-z])[a-z]{3,}/gi;

test('screen readers hear no English in other languages, except for the words of the caller', async () => {
  await uiI18n.__init('ja');
  Formatters.setLocale('ja');
  vi.stubGlobal('location', { href: 'https://app.test' });
  const found: string[] = [];
  for (const [file, load] of Object.entries(examples)) {
    const known = `${sources[file]} ${Object.values(japanese).join(' ')}`;
    // Compares only the start of a word, so "min" is known if the text contains "minutes".
    const isKnown = (word: string) => new RegExp(`\\b${word}`, 'i').test(known);
    for (const [state, Example] of Object.entries(await load())) {
      const names = renderToStaticMarkup(createElement(Example)).matchAll(ACCESSIBLE_NAME);
      for (const [, name = ''] of names) {
        // One Japanese character is enough for a name to count as translated.
        const words = JAPANESE.test(name) ? [] : (name.match(WORD) ?? []);
        if (!words.every(isKnown)) found.push(`${file} ${state}: ${name}`);
      }
    }
  }
  expect(found).toEqual([]);
});
