import { createRoot, hydrateRoot } from 'react-dom/client';
import { fonts } from '../fonts.ts';
import { App } from './App.tsx';
import { takeOver } from './firstQuestion.ts';
import { loadKit } from './kit.ts';
import { direction, languageTag, loadTexts, text } from './texts/index.ts';
import { readPlace } from './useSteps.ts';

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

  const kit = await loadKit(new URLSearchParams(location.search));
  const app = <App kit={kit} start={readPlace(kit)} />;
  const question = findQuestion();
  if (question) takeOver(question, () => hydrateRoot(root, app));
  else createRoot(root).render(app);
}

// Not awaited here: with a top-level await, Safari 26 may never finish evaluating the module.
Object.assign(window, { shown: show() });
