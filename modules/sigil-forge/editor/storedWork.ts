import { moduleStorage, workStorage } from '@vop/engine';
import { appWindows, connectivity, createRerun } from '@vop/platform';
import { isEqual } from 'es-toolkit';
import { newWork, type Work } from './editorState.ts';
import { findLogo, isSaved, saveLogo } from './savedLogos.ts';
import { selectedBusiness } from './selectedBusiness.ts';

interface StoredWork extends Work {
  userId: string;
}

const KEY = 'work';
/** When to retry after a failure, in milliseconds. */
const RETRY_DELAY = 15_000;
const storage = workStorage('sigil-forge');

/** The work of all users on this device: one logo for each business, last used first. */
async function loadAll(): Promise<StoredWork[]> {
  const { value: works } = await storage.load<StoredWork[]>(KEY);
  if (works) return works;
  // Earlier versions stored it as a cache, and the first ones had a single work. None of it is on the server.
  const { value = [] } = await moduleStorage('sigil-forge').loadGlobal<StoredWork | StoredWork[]>(KEY);
  return [value].flat().map((work) => ({ ...work, allPages: work.pages, at: 1 }));
}

const isOwn = ({ userId }: StoredWork) => userId === engine.state.user.id;

const exists = (businessId: string) => !businessId || engine.state.businesses.hasBusiness(businessId);

/** The business that this window showed last. In a new window the last used one, on a new device the newest logo's. */
function lastBusiness(works: Work[]): string {
  const candidates = [selectedBusiness.get(), works[0]?.businessId, findLogo()?.businessId];
  return candidates.find((id) => typeof id === 'string' && exists(id)) ?? '';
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
  selectedBusiness.set(work.businessId);
  await appWindows.inTurn(KEY, async () => {
    // If the user has signed out in the meantime, nothing may be stored anymore.
    if (userId !== engine.state.user.id) return;
    const works = await loadAll();
    const isSame = (other: StoredWork) => other.userId === userId && other.businessId === work.businessId;
    const stored = works.find(isSame);
    const newest = stored && (stored.at > work.at || !work.pages.length) ? stored : { ...work, userId };
    const next = [newest, ...works.filter((other) => !isSame(other))];
    if (!isEqual(next, works)) await storage.save(KEY, next);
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
  const works = await appWindows.inTurn(KEY, loadAll);
  const unsaved = works.filter((work) => isOwn(work) && exists(work.businessId) && !isSaved(work));
  const outcomes = await Promise.allSettled(unsaved.map(saveLogo));
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (!failure) return;
  // If there is no connection, the editor calls this again when it is back.
  const { isConnected } = await connectivity.fetch();
  if (isConnected) nextTry = setTimeout(() => uploadLogos().catch(() => {}), RETRY_DELAY);
  throw failure.reason;
});
