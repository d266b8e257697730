import { createRoot, hydrateRoot } from 'react-dom/client';
import type { Opening } from '../editorPage.ts';
import { fonts } from '../fonts.ts';
import { App } from './App.tsx';
import { fieldsOf, firstDraft } from './draft.ts';
import { takeOver } from './firstQuestion.ts';
import { createKit } from './kit.ts';
import { openLogo } from './savedLogo.ts';
import { direction, languageTag, loadTexts, text } from './texts/index.ts';
import { findStart } from './useSteps.ts';

// For the font samples. The browser only downloads a font when it is first used.
for (const [key, { family }] of Object.entries(fonts)) {
  document.fonts.add(new FontFace(family, `url(/sigil/forge/fonts/${key}.ttf)`, { weight: '100 900' }));
}

const root = document.getElementById('root')!;
const findQuestion = () => root.querySelector('form');

async function show() {
  // An app that embeds the page sets its phone's language on the iframe.
  const locale = window.frameElement?.getAttribute('lang') || navigator.language;
  await loadTexts(findQuestion() ? document.documentElement.lang : locale);
  document.title = text('page-title');
  document.documentElement.lang = languageTag();
  document.documentElement.dir = direction();

  const { content } = document.querySelector<HTMLMetaElement>('meta[name=opening]')!;
  const opening: Opening = JSON.parse(content);
  const kit = createKit(opening, new URLSearchParams(location.search).get('companyName'));
  const logo = openLogo(opening, fieldsOf(firstDraft(kit)));
  const app = <App kit={kit} start={findStart(kit, logo)} logo={logo} />;
  const question = findQuestion();
  if (question) takeOver(question, opening.logoUrl, () => hydrateRoot(root, app));
  else createRoot(root).render(app);
}

// Not awaited here: with a top-level await, Safari 26 may never finish evaluating the module.
Object.assign(window, { shown: show() });
