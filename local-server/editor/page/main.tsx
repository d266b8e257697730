import { createRoot } from 'react-dom/client';
import { fonts } from '../fonts.ts';
import { App } from './App.tsx';
import { loadKit } from './kit.ts';
import { language, loadTexts, text } from './texts/index.ts';

// For words that show what a font is like. The browser fetches a file when such a word first appears.
for (const [key, { family }] of Object.entries(fonts)) {
  document.fonts.add(new FontFace(family, `url(/sigil/forge/fonts/${key}.ttf)`, { weight: '100 900' }));
}

await loadTexts();
document.title = text('page-title');
document.documentElement.lang = language;
document.documentElement.dir = ['he', 'ar'].includes(language) ? 'rtl' : 'ltr';

const kit = await loadKit();
createRoot(document.getElementById('root')!).render(<App kit={kit} />);
