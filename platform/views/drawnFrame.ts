import { device } from '../device/device.ts';
import { firstScreenId } from '../screens/firstScreen.ts';
import { ownWindow } from './pageLoad.ts';
import type { FrameProps } from './webFrame.ts';

type Source = FrameProps['source'];

// For pages of the app's own origin. They may do most things, but not replace the app itself.
const pageRights = 'allow-scripts allow-same-origin allow-forms allow-popups allow-downloads';
// For HTML that may come from anywhere: its scripts must not reach the app's cookies and storage.
const inlineRights = 'allow-scripts';

export const frameStyle = { flex: 1, width: '100%', border: 0 };

export const attributesOf = (source: Source) => ({
  // For pages of the app's own origin: the browser tells them its own language, not the phone's.
  lang: device.locale,
  sandbox: 'html' in source ? inlineRights : pageRights,
  allow: 'autoplay; fullscreen',
});

/** The frame for this source that came with the page, which has begun to load before the app was there. */
export function findDrawnFrame(source: Source): HTMLIFrameElement | undefined {
  const frame = document.getElementById(firstScreenId)?.querySelector('iframe');
  return frame && 'uri' in source && frame.src === source.uri && !source.pages?.length ? frame : undefined;
}

/** Whether its page has come as well. */
export function isPageDrawn(source: Source): boolean {
  const frame = findDrawnFrame(source);
  const page = frame && ownWindow(frame);
  return page !== undefined && page.location.href !== 'about:blank';
}

/** Opens a frame in its place. One that came with the page moves there as it is, with all that somebody has typed. */
export function openFrame(place: Element, source: Source): HTMLIFrameElement {
  const drawn = findDrawnFrame(source);
  if (drawn) {
    (place as Element & { moveBefore(node: Node, child: null): void }).moveBefore(drawn, null);
    document.getElementById(firstScreenId)!.style.visibility = 'hidden';
    return drawn;
  }
  const frame = document.createElement('iframe');
  for (const [name, value] of Object.entries(attributesOf(source))) frame.setAttribute(name, value);
  Object.assign(frame.style, frameStyle);
  place.append(frame);
  return frame;
}
