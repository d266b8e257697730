import { hasPage, randomId } from '../base/host.ts';

const storageKey = 'windowId';
let id: string | undefined;

/** Tells the app's open windows, or tabs of the browser, apart. It outlives a reload. */
export function windowId(): string {
  id ??= (hasPage() && sessionStorage.getItem(storageKey)) || randomId();
  if (hasPage()) sessionStorage.setItem(storageKey, id);
  return id;
}
