/*
 * Renders the first question once per language while the module loads, so a page can show it
 * before React runs. Each pass loads the texts of one language, renders with them and adds an
 * entry to `questions`.
 */
import { tableKeyOf } from '@vop/localization/languages';
import { renderToStaticMarkup, renderToString } from 'react-dom/server';
import { App } from './App.tsx';
import { firstDraft } from './draft.ts';
import { showFirstQuestion } from './firstQuestion.ts';
import { createKit } from './kit.ts';
import { direction, languages, languageTag, loadTexts, text } from './texts/index.ts';

const kit = createKit({}, '');

/** The first question of a new logo in each language. Only used by the build. */
export const questions: Record<'language' | 'tag' | 'table' | 'direction' | 'title' | 'markup', string>[] = [];

// One language at a time, because `text` and `direction` take no language and read what was loaded
// last.
for (const language of languages) {
  await loadTexts(language);
  questions.push({
    language,
    tag: languageTag(),
    table: tableKeyOf(language),
    direction: direction(),
    title: renderToStaticMarkup(<title>{text('page-title')}</title>),
    markup: renderToString(<App kit={kit} start={{ place: '', draft: firstDraft(kit) }} />),
  });
}

/**
 * Turns the function into its source text and wraps that in a call, so it runs as soon as it is
 * inlined.
 */
export const script = `(${showFirstQuestion})()`;
