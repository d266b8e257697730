import { mapValues } from 'es-toolkit';
import type { SavedLogo } from '../../services/state.ts';
import { combineVersions } from '../combineVersions.ts';
import type { Opening } from '../editorPage.ts';
import type { NewestLogo } from '../savedLogos.ts';

/** How long to wait for further changes before saving, in milliseconds. */
const pause = 250;
/** How often to ask for changes from other devices, and to repeat requests that have failed. */
const interval = 10_000;

type Fields = Record<string, unknown>;

const readUnsaved = (url: string): SavedLogo | undefined =>
  JSON.parse(localStorage.getItem(url) ?? 'null') ?? undefined;

/** Saves the logo, if there is one. Resolves to the newest version, which may contain changes from other devices. */
async function exchange(url: string, unsaved?: SavedLogo, options?: RequestInit): Promise<NewestLogo> {
  const body = JSON.stringify(unsaved);
  const response = await fetch(url, { ...options, ...(unsaved && { method: 'PATCH', body }) });
  if (!response.ok) throw new Error(`The server responded with status ${response.status}`);
  if (localStorage.getItem(url) === body) localStorage.removeItem(url);
  return response.json();
}

/**
 * Keeps the logo the same on the server, in all windows and on all devices. Each change is stored on this device at
 * once, and stays there until the server has it. `defaults` are the fields of a new logo.
 */
export function openLogo({ logoUrl, logo, now }: Opening, defaults: Fields) {
  const unsaved = readUnsaved(logoUrl);
  const untouched = mapValues(defaults, (value) => ({ value, at: 0 }));
  let latest = combineVersions(combineVersions(untouched, logo), unsaved);
  let isSaved = !unsaved;
  /** How far this device's clock is behind the server's. */
  let difference = now - Date.now();
  let onNewer = () => {};
  let request = new AbortController();
  let timer: ReturnType<typeof setTimeout>;

  function syncIn(time: number) {
    clearTimeout(timer);
    timer = setTimeout(sync, time);
  }

  function storeOnDevice() {
    try {
      localStorage.setItem(logoUrl, JSON.stringify(latest));
    } catch (error) {
      console.warn('The logo is not stored on the device', error);
    }
  }

  const read = (): Fields => mapValues(latest, ({ value }) => value);

  /** Continues with a version that may contain changes from another window or device. */
  function update(version: SavedLogo) {
    const before = JSON.stringify(read());
    latest = version;
    if (JSON.stringify(read()) === before) return;
    if (!isSaved) storeOnDevice();
    onNewer();
  }

  /** Saves the logo, or asks for changes. */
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
      // Otherwise, the user has changed the logo in the meantime.
      if (latest === sent) isSaved = true;
      // Once the server has all changes, its version counts, because it corrects dates from a wrong clock.
      update(isSaved ? { ...latest, ...newest.logo } : combineVersions(latest, newest.logo));
    } catch (error) {
      if (!signal.aborted) console.warn('The logo is not saved yet', error);
    }
  }

  return {
    read,
    /**
     * Saves what the user has just chosen, and nothing else. That includes fields with the same value as before, because
     * another device may have changed them in the meantime.
     */
    save(fields: Fields) {
      const dateOf = (name: string) => Math.max(Date.now() + difference, (latest[name]?.at ?? 0) + 1);
      latest = { ...latest, ...mapValues(fields, (value, name) => ({ value, at: dateOf(name) })) };
      isSaved = false;
      storeOnDevice();
      syncIn(pause);
    },
    /** Starts to sync. Calls the listener when another window or device has changed the logo. */
    watch(listener: () => void) {
      onNewer = listener;
      // Another device may have changed the logo only seconds ago. Doesn't sync when the user presses one of several
      // logos, because the answer could replace it before the button is released.
      window.addEventListener('focusin', ({ target }) => {
        if (!(target instanceof Element && target.closest('.picks'))) void sync();
      });
      window.addEventListener('online', sync);
      document.addEventListener('visibilitychange', sync);
      window.addEventListener('storage', ({ key }) => {
        const changed = key === logoUrl && readUnsaved(logoUrl);
        if (!changed) return;
        // This window saves the change too, because the other may be closed before it does.
        isSaved = false;
        update(combineVersions(latest, changed));
      });
      // Stores what will be sent, because only that is deleted afterwards.
      if (!isSaved) storeOnDevice();
      // Also if there is nothing to save: another window may have saved a change while this one was loading.
      syncIn(0);
      // Saves the user's other logos that are still only on this device.
      const folder = logoUrl.replace(/[^/]+$/, '');
      for (const url of Object.keys(localStorage)) {
        if (url.startsWith(folder) && url !== logoUrl) exchange(url, readUnsaved(url)).catch(() => {});
      }
    },
  };
}

export type OpenLogo = ReturnType<typeof openLogo>;
