import type { SavedLogo } from '../../services/state.ts';
import type { Opening } from '../editorPage.ts';
import type { NewestLogo } from '../savedLogos.ts';

/** How long to wait for further changes before saving, in milliseconds. */
const pause = 250;
/** How often to ask for changes from other devices, and to repeat requests that have failed. */
const interval = 10_000;

const readUnsaved = (url: string): SavedLogo | undefined =>
  JSON.parse(localStorage.getItem(url) ?? 'null') ?? undefined;

/** Saves the logo, if there is one. Resolves to the newest version, which may be from another device. */
async function exchange(url: string, unsaved?: SavedLogo, options?: RequestInit): Promise<NewestLogo> {
  const body = JSON.stringify(unsaved);
  const response = await fetch(url, { ...options, ...(unsaved && { method: 'PUT', body }) });
  if (!response.ok) throw new Error(`The server responded with status ${response.status}`);
  if (localStorage.getItem(url) === body) localStorage.removeItem(url);
  return response.json();
}

/**
 * Keeps the logo the same on the server, in all windows and on all devices. Each change is stored on this device at
 * once, and stays there until the server has it.
 */
export function openLogo({ logoUrl, logo, now }: Opening) {
  const unsaved = readUnsaved(logoUrl);
  let latest = unsaved ?? logo;
  let isSaved = !unsaved;
  /** How far this device's clock is behind the server's. */
  let difference = now - Date.now();
  let onNewer = (_draft: SavedLogo['draft']) => {};
  let request = new AbortController();
  let timer: ReturnType<typeof setTimeout>;

  function syncIn(time: number) {
    clearTimeout(timer);
    timer = setTimeout(sync, time);
  }

  /** Saves the logo, or asks for a newer version. */
  async function sync(event?: Event) {
    syncIn(interval);
    if (document.hidden && isSaved) return;
    request.abort();
    request = new AbortController();
    const { signal } = request;
    const sent = latest;
    // Lets the request finish if the browser is closing the page. Not used otherwise, because such requests block
    // others until the server responds, even if they are aborted.
    const keepalive = event?.type === 'visibilitychange';
    try {
      const newest = await exchange(logoUrl, isSaved ? undefined : sent, { signal, keepalive });
      difference = newest.now - Date.now();
      // The user may have changed the logo in the meantime.
      if (latest !== sent) return;
      latest = newest.logo;
      isSaved = true;
      if (latest && latest.at !== sent?.at) onNewer(latest.draft);
    } catch (error) {
      if (!signal.aborted) console.warn('The logo is not saved yet', error);
    }
  }

  // Syncs when the user taps a field, because another device may have changed the logo only seconds ago.
  for (const event of ['focusin', 'online']) window.addEventListener(event, sync);
  document.addEventListener('visibilitychange', sync);
  window.addEventListener('storage', ({ key }) => {
    // Another window has changed the logo. This one saves it too, because the other may be closed before it does.
    const changed = key === logoUrl && readUnsaved(logoUrl);
    if (!changed) return;
    latest = changed;
    isSaved = false;
    onNewer(changed.draft);
  });
  // Also if there is nothing to save: another window may have saved a change while this one was loading.
  syncIn(0);
  // Saves the user's other logos that are still only on this device.
  const folder = logoUrl.replace(/[^/]+$/, '');
  for (const url of Object.keys(localStorage)) {
    if (url.startsWith(folder) && url !== logoUrl) exchange(url, readUnsaved(url)).catch(() => {});
  }

  return {
    draft: latest?.draft,
    /** `isChanged`: false if the user has only opened another step. That never replaces a newer version. */
    save(draft: SavedLogo['draft'], isChanged: boolean) {
      const at = latest?.at ?? 0;
      latest = { draft, at: isChanged ? Math.max(Date.now() + difference, at + 1) : at };
      isSaved = false;
      try {
        localStorage.setItem(logoUrl, JSON.stringify(latest));
      } catch (error) {
        console.warn('The logo is not stored on the device', error);
      }
      syncIn(pause);
    },
    /** Calls the listener when another window or device has changed the logo. */
    watch(listener: typeof onNewer) {
      onNewer = listener;
    },
  };
}

export type OpenLogo = ReturnType<typeof openLogo>;
