import { moduleStorage, workStorage } from '@vop/engine';
import { appWindows, connectivity, createRerun, windowId } from '@vop/platform';
import { isEqual, sortBy, uniqBy } from 'es-toolkit';
import { isUntouched, newWork, type Work } from './editorState.ts';
import { findLogo, saveLogo } from './savedLogos.ts';

interface StoredWork extends Work {
  userId: string;
  /** The id of the window where it was last changed. */
  window?: string;
}

const KEY = 'work';
/** Limits what closed windows leave behind. */
const MAX_WORKS = 30;
/** When to retry after a failure, in milliseconds. */
const RETRY_DELAY = 15_000;
const storage = workStorage('sigil-forge');

/** The work of all users on this device, one for each window and business. Last used first. */
async function loadAll(): Promise<StoredWork[]> {
  const { value: works } = await storage.load<StoredWork[]>(KEY);
  if (works) return works;
  // Earlier versions stored it as a cache, and the first ones had a single work for all windows.
  const { value = [] } = await moduleStorage('sigil-forge').loadGlobal<StoredWork | StoredWork[]>(KEY);
  return [value].flat().map((work) => ({ ...work, allPages: work.pages, at: 0 }));
}

/** The user's work. If the user has lost a business, its logo stays without one. */
async function loadOwn(): Promise<StoredWork[]> {
  const { user, businesses } = engine.state;
  const works = (await loadAll()).filter(({ userId }) => userId === user.id);
  return works.map((work) => (businesses.hasBusiness(work.businessId) ? work : { ...work, businessId: '' }));
}

/**
 * The work to continue: the newest logo if it comes from another device, otherwise the last work of this window or of the
 * last used one. With a `businessId`, only the work for that business, opened at the first page.
 */
export async function loadWork(businessId?: string): Promise<Work> {
  const [ownWindow, all] = await Promise.all([windowId(), loadOwn()]);
  const works = all.filter((work) => businessId === undefined || work.businessId === businessId);
  const saved = findLogo(businessId);
  if (saved && works.every(({ at }) => at < saved.at)) {
    const pages = [{ path: '', state: JSON.parse(saved.draft) }];
    return { businessId: saved.businessId, pages, allPages: pages, at: saved.at };
  }
  const work = works.find(({ window }) => window === ownWindow) ?? works[0] ?? newWork(businessId);
  return businessId === undefined ? work : { ...work, pages: work.pages.slice(0, 1) };
}

/** Saves the work on the device, then its logo on the server. */
export async function saveWork(work: Work): Promise<void> {
  const userId = engine.state.user.id;
  if (!userId || isUntouched(work)) return;
  const stored = { ...work, userId, window: await windowId() };
  await appWindows.inTurn(KEY, async () => {
    const works = await loadAll();
    // If the user has signed out in the meantime, nothing may be stored anymore.
    if (userId !== engine.state.user.id || isEqual(stored, works[0])) return;
    const isReplaced = (other: StoredWork) =>
      other.userId === userId && other.window === stored.window && other.businessId === stored.businessId;
    await storage.save(KEY, [stored, ...works.filter((other) => !isReplaced(other))].slice(0, MAX_WORKS));
  });
  await uploadLogos();
}

/** Deletes the work of a user who logs out. */
export const deleteWorks = (userId: string): Promise<void> =>
  appWindows.inTurn(KEY, async () => {
    const others = (await loadAll()).filter((work) => work.userId !== userId);
    await (others.length ? storage.save(KEY, others) : storage.delete(KEY));
  });

let nextTry: ReturnType<typeof setTimeout> | undefined;

/** Saves all logos whose newest version isn't on the server yet. Rejects if that fails for any of them. */
export const uploadLogos = createRerun(async () => {
  clearTimeout(nextTry);
  const works = sortBy(await appWindows.inTurn(KEY, loadOwn), [({ at }) => -at]);
  const logos = uniqBy(works, ({ businessId }) => businessId);
  const outcomes = await Promise.allSettled(logos.map(saveLogo));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (!failure) return;
  // If there is no connection, the editor calls this again when it is back.
  const { isConnected } = await connectivity.fetch();
  if (isConnected) nextTry = setTimeout(() => uploadLogos().catch(() => {}), RETRY_DELAY);
  throw failure.reason;
});
