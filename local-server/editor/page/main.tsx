import { createRoot } from 'react-dom/client';
import { fonts, spareFamily } from '../fonts.ts';
import { App } from './App.tsx';
import { loadKit } from './kit.ts';

/** The file is fetched when a name is first drawn with it. */
const offerFont = (family: string, file: string) =>
  document.fonts.add(new FontFace(family, `url(/sigil/forge/fonts/${file}.ttf)`, { weight: '100 900' }));

for (const [key, { family }] of Object.entries(fonts)) offerFont(family, key);
offerFont(spareFamily, 'spare');

const root = createRoot(document.getElementById('root')!);
loadKit().then(
  (kit) => root.render(<App kit={kit} />),
  (error) => {
    console.error(error);
    root.render(
      <main className="page">
        <h1>The logo maker could not load</h1>
        <p>Check your connection, then try again.</p>
        <button type="button" className="action" onClick={() => location.reload()}>
          Try again
        </button>
      </main>,
    );
  },
);
