import { createElement, Fragment } from 'react';
import { renderToString } from 'react-dom/server';
import { Image, StyleSheet } from 'react-native';
import { getAssetByID } from 'react-native-web/asset-registry';
import { device } from './device/device.ts';
import { type DeviceFacts, settings } from './device/settings.ts';
import { Directed } from './screens/AppScreens.tsx';
import { barsOf } from './screens/bars.ts';
import { addHistoryEntries } from './screens/browserBack.ts';
import { motions } from './screens/motion.ts';
import { PaneView } from './screens/PaneView.tsx';
import { makeInteractive, prerenderedId } from './screens/prerenderedScreens.ts';
import { stage } from './screens/stage.ts';

/** Sets the device that the screens are rendered for. Call it before the app starts. */
export const setDevice = (facts: Partial<DeviceFacts>) => void Object.assign(settings, facts);

/** Pictures only render once they are loaded. Nothing loads in Node.js, so this pretends that they are. */
async function markPicturesAsLoaded() {
  class LoadedImage {
    onload?: (event: object) => void;
    decode = async () => {};
    set src(_url: string) {
      queueMicrotask(() => this.onload?.({}));
    }
  }
  Object.assign(globalThis, { window: { Image: LoadedImage } });
  for (let picture = 1; getAssetByID(picture); picture++) await Image.prefetch(Image.resolveAssetSource(picture).uri);
  Reflect.deleteProperty(globalThis, 'window');
}

/** Renames ids, which would otherwise exist twice once the app renders the same screen. */
const renameIds = (html: string) =>
  html.replace(/( id="| aria-labelledby="|url\(#)/g, '$1prerendered-').replaceAll(' data-testid=', ' data-button=');

/** Renders the visible screen as HTML. */
function renderActiveScreen() {
  const { panes, active } = stage.scene();
  const pane = panes.find(({ screen }) => screen.key === active)!;
  const { pageColor } = barsOf(pane.options, device, pane.root?.tabs !== undefined);
  const html = renderToString(
    createElement(
      Fragment,
      null,
      createElement('meta', { name: 'theme-color', content: pageColor }),
      createElement(
        Directed,
        { dir: device.isRTL ? 'rtl' : 'ltr', style: { display: 'contents' } },
        createElement(PaneView, { pane, place: 'active', zIndex: 0 }),
      ),
    ),
  );
  // An inline handler, because the page's scripts may load after the iframe.
  return { name: pane.screen.name, screen: html.replace('<iframe ', '<iframe onload="this.dataset.loaded = true" ') };
}

/** A pressed button is dimmed, and shows a spinner if the app needs longer than a moment. */
const pressedStyles = `
#${prerenderedId} [aria-busy] { opacity: 0.5; }
#${prerenderedId} [aria-busy]::after {
  content: ""; position: absolute; inset-block: 0; inset-inline-end: 12px; width: 14px; height: 14px; margin: auto;
  border: 3px solid; border-inline-end-color: transparent; border-radius: 50%; visibility: hidden;
  animation: pressed-turn 0.9s linear infinite, pressed-appear 0s 0.3s forwards;
}
/* Around the icon of a button without text. */
#${prerenderedId} [aria-busy][aria-label]::after { inset-inline: 0; width: 34px; height: 34px; border-width: 2px; }
@keyframes pressed-turn { to { transform: rotate(1turn); } }
@keyframes pressed-appear { to { visibility: visible; } }
`;

/**
 * Renders the first screens of a running app, for a page that shows them until its own app has started. Node.js only.
 */
export function createHtmlRenderer() {
  const screens: string[] = [];
  return {
    /** Adds the visible screen. `openedBy` is the test id of the button that opens it. The first screen has none. */
    async add(openedBy?: string) {
      await markPicturesAsLoaded();
      const { name, screen } = renderActiveScreen();
      const html = renameIds(screen);
      if (openedBy === undefined) screens.push(`<div data-name="${name}">${html}</div>`);
      // Stored as text, so that the browser only parses it when the screen opens.
      else screens.push(`<script type="text/html" data-opened-by="${openedBy}">${html}</script>`);
    },
    finish(): string {
      const { id, textContent } = (
        StyleSheet as unknown as { getSheet(): { id: string; textContent: string } }
      ).getSheet();
      return [
        `<style id="${id}">${textContent}</style>`,
        `<style>${pressedStyles}</style>`,
        `<div id="${prerenderedId}" style="position:fixed;inset:0;z-index:1;--end:${device.isRTL ? -1 : 1}">`,
        `<script>(${addHistoryEntries})()</script>`,
        `<script>(${makeInteractive})(document.currentScript.parentElement, ${JSON.stringify(motions[device.os].push)})</script>`,
        ...screens,
        '</div>',
      ].join('\n');
    },
  };
}
