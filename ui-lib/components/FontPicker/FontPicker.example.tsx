/*
 * Shows the font picker with the whole catalog and without downloads, starting once with a short
 * font name and once with a long one.
 */
import { useState } from 'react';
import { FontPicker } from './FontPicker.tsx';
import { getList } from './fontCatalog.ts';

const all = Object.keys(getList());

function Example({ start }: { start: string }) {
  const [font, setFont] = useState(start);
  return <FontPicker avoidDownload value={font} includeFonts={all} onChange={({ key }) => setFont(key)} />;
}

export const Short = () => <Example start="Rubik" />;
export const Long = () => <Example start="HelveticaNeue65Medium" />;
