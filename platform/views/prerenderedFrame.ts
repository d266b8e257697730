import { device } from '../device/device.ts';
import { prerenderedId } from '../screens/prerenderedScreens.ts';
import { ownWindow } from './pageLoad.ts';
import type { FrameProps } from './webFrame.ts';

type Source = FrameProps['source'];

// For web pages. They can do most things, but not replace the app itself.
const pageRights = 'allow-scripts allow-same-origin allow-forms allow-popups allow-downloads';
// For HTML from unknown sources: its scripts must not have access to the app's cookies and storage.
const inlineRights = 'allow-scripts';

export const frameStyle = { flex: 1, width: '100%', border: 0 };

export const attributesOf = (source: Source) => ({
  // Tells our own pages the phone's language. The browser only tells them its own.
  lang: device.locale,
  sandbox: 'html' in source ? inlineRights : pageRights,
  allow: 'autoplay; fullscreen',
});

/** Finds the prerendered iframe with this source, which started to load before the app. */
function findPrerenderedFrame(source: Source): HTMLIFrameElement | undefined {
  const frame = document.getElementById(prerenderedId)?.querySelector('iframe');
  return frame && 'uri' in source && frame.src === source.uri ? frame : undefined;
}

export function isPrerenderedPageLoaded(source: Source): boolean {
  const frame = findPrerenderedFrame(source);
  const page = frame && ownWindow(frame);
  return page !== undefined && page.location.href !== 'about:blank';
}

/** Adds an iframe. Moves the prerendered one if there is one, with everything the user has typed. */
export function addFrame(container: Element, source: Source): HTMLIFrameElement {
  const prerendered = findPrerenderedFrame(source);
  if (prerendered) {
    (container as Element & { moveBefore(node: Node, child: null): void }).moveBefore(prerendered, null);
    document.getElementById(prerenderedId)!.style.visibility = 'hidden';
    return prerendered;
  }
  const frame = document.createElement('iframe');
  for (const [name, value] of Object.entries(attributesOf(source))) frame.setAttribute(name, value);
  Object.assign(frame.style, frameStyle);
  container.append(frame);
  return frame;
}
