import { createElement } from 'react';
import { renderToString } from 'react-dom/server';
import { Image, StyleSheet } from 'react-native';
import { type DeviceFacts, settings } from './device/settings.ts';
import { firstScreenId, keepPresses } from './screens/firstScreen.ts';
import { Root } from './screens/Root.tsx';
import { pictureAddresses } from './views/pictures.ts';

/** Says for what device the screens are drawn. To be called before the app starts. */
export const drawFor = (facts: Partial<DeviceFacts>) => void Object.assign(settings, facts);

/** A picture is drawn once it has been loaded, and here nothing loads: each counts as loaded at once. */
async function loadPictures() {
  class LoadedImage {
    onload?: (event: object) => void;
    decode = async () => {};
    set src(_address: string) {
      queueMicrotask(() => this.onload?.({}));
    }
  }
  Object.assign(globalThis, { window: { Image: LoadedImage } });
  await Promise.all(pictureAddresses().map(Image.prefetch));
  Reflect.deleteProperty(globalThis, 'window');
}

/** Gives ids other names: each would be there twice once the app draws the same screen. */
const renameIds = (html: string) =>
  html.replace(/( id="| aria-labelledby="|url\(#)/g, '$1drawn-').replaceAll(' data-testid=', ' data-button=');

/** The screen in view as HTML, for a page that shows it until the app takes over. Only for Node.js. */
export async function drawScreen(name: string): Promise<string> {
  await loadPictures();
  const markup = renameIds(renderToString(createElement(Root)))
    // Nobody else may be there in time to hear of it.
    .replace('<iframe ', '<iframe onload="this.dataset.loaded = true" ');
  const { id, textContent } = (StyleSheet as unknown as { getSheet(): { id: string; textContent: string } }).getSheet();
  return [
    `<style id="${id}">${textContent}</style>`,
    `<div id="${firstScreenId}" data-name="${name}" style="position:fixed;inset:0;z-index:1">${markup}</div>`,
    `<script>(${keepPresses})(document.getElementById('${firstScreenId}'))</script>`,
  ].join('\n');
}
