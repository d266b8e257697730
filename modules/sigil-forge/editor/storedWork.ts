import { moduleStorage, workStorage } from '@vop/engine';
import { appWindows, connectivity, createRerun, randomId, windowStorage } from '@vop/platform';
import { isEqual, maxBy } from 'es-toolkit';
import { newWork, type Work } from './editorState.ts';
import { findLogo, hasBusiness, saveLogo } from './savedLogos.ts';

interface StoredWork extends Work {
  id?: string;
  userId: string;
  /** The `at` of the version that was last seen on the server. */
  savedAt?: number;
}

const KEY = 'work';
/**
 * In a window's own storage: the `id` of the work that it shows. Not the business, because this isn't encrypted, and a
 * closed window keeps it even after a logout.
 */
const WINDOW_KEY = 'sigil-forge.work';
/** When to retry after a failure, in milliseconds. */
const RETRY_DELAY = 15_000;
const storage = workStorage('sigil-forge');

const isSameLogo = (one: StoredWork, other: StoredWork) =>
  one.userId === other.userId && one.businessId === other.businessId;

async function readStorage(): Promise<StoredWork[]> {
  const { value: works } = await storage.load<StoredWork[]>(KEY);
  if (works) return works;
  // Earlier versions stored it as a cache, and the first ones had a single work. None of it is on the server.
  const { value = [] } = await moduleStorage('sigil-forge').loadGlobal<StoredWork | StoredWork[]>(KEY);
  return [value].flat().map((work) => ({ ...work, allPages: work.pages, at: 1 }));
}

const isOwn = ({ userId }: StoredWork) => userId === engine.state.user.id;

/** What this window couldn't store, for example on a full disk. The server can still save it. */
let unstored: StoredWork[] = [];

/** The work of all users on this device: one logo for each business, last used first. */
async function loadAll(): Promise<StoredWork[]> {
  // Another window may have signed out the user and deleted what was stored.
  const works = [...unstored.filter(isOwn), ...(await readStorage())];
  // In earlier versions, each window had its own logo.
  return works.filter((work) => {
    const versions = works.filter((other) => isSameLogo(other, work));
    return work === maxBy(versions, ({ at }) => at);
  });
}

const changeAll = (change: (works: StoredWork[]) => StoredWork[]): Promise<void> =>
  appWindows.inTurn(KEY, async () => {
    const works = await loadAll();
    const changed = change(works);
    if (isEqual(changed, works)) return;
    unstored = changed;
    try {
      await (changed.length ? storage.save(KEY, changed) : storage.delete(KEY));
      unstored = [];
    } catch (error) {
      console.warn('The logo is not stored on the device', error);
    }
  });

/** The business that this window showed last. In a new window the last used one, on a new device the newest logo's. */
function lastBusiness(works: StoredWork[]): string {
  const shownId = windowStorage.getItem(WINDOW_KEY);
  const candidates = [works.find(({ id }) => id === shownId), works[0], findLogo()];
  return candidates.find((logo) => logo && hasBusiness(logo.businessId))?.businessId ?? '';
}

/** The newest version of the business's logo, from this device or the server. Continues on the same page if it can. */
export async function loadWork(chosenId?: string): Promise<Work> {
  const works = (await loadAll()).filter(isOwn);
  const businessId = chosenId ?? lastBusiness(works);
  const work = works.find((work) => work.businessId === businessId) ?? newWork(businessId);
  const saved = findLogo(businessId);
  if (saved && saved.at > work.at) {
    const pages = [{ path: '', state: JSON.parse(saved.draft) }];
    return { businessId, pages, allPages: pages, at: saved.at };
  }
  return chosenId === undefined ? work : { ...work, pages: work.pages.slice(0, 1) };
}

/**
 * Saves the work on the device, then its logo on the server. Keeps what is stored if that is newer, or if this work is
 * empty, but the next window continues with this business in any case.
 */
export async function saveWork(work: Work): Promise<void> {
  const userId = engine.state.user.id;
  if (!userId) return;
  const added = { ...work, userId };
  await changeAll((works) => {
    // If the user has signed out in the meantime, nothing may be stored anymore.
    if (!isOwn(added)) return works;
    const stored = works.find((other) => isSameLogo(other, added));
    const id = stored?.id ?? randomId();
    windowStorage.setItem(WINDOW_KEY, id);
    const newest = stored && (stored.at > work.at || !work.pages.length) ? stored : added;
    return [{ ...newest, id }, ...works.filter((other) => other !== stored)];
  });
  await uploadLogos();
}

/** Deletes the work of a user who logs out. */
export const deleteWorks = (userId: string): Promise<void> =>
  changeAll((works) => works.filter((work) => work.userId !== userId));

/** Which version is on the server. The state doesn't include the logos of businesses that the user has lost. */
const findSavedAt = ({ businessId, savedAt = 0 }: StoredWork): number =>
  hasBusiness(businessId) ? (findLogo(businessId)?.at ?? 0) : savedAt;

const isUnsaved = (work: StoredWork) => Boolean(work.allPages.at(-1)?.state) && findSavedAt(work) < work.at;

let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Saves all logos whose newest version isn't on the server yet. Rejects if that fails for any of them. */
export const uploadLogos = createRerun(async () => {
  clearTimeout(nextTry);
  const works = await appWindows.inTurn(KEY, loadAll);
  const unsaved = works.filter((work) => isOwn(work) && isUnsaved(work));
  const outcomes = await Promise.allSettled(unsaved.map(saveLogo));
  await changeAll((works) => works.map((work) => (isOwn(work) ? { ...work, savedAt: findSavedAt(work) } : work)));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (!failure) return;
  // If there is no connection, the editor calls this again when it is back.
  const { isConnected } = await connectivity.fetch();
  if (isConnected) nextTry = setTimeout(() => uploadLogos().catch(() => {}), RETRY_DELAY);
  throw failure.reason;
});
