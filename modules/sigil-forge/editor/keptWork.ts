import { moduleStorage } from '@vop/engine';
import { appWindows, homeMark, windowId } from '@vop/platform';
import { isUntouched, newWork, type Work } from './editorState.ts';

interface KeptWork extends Work {
  userId: string;
  /** The window in which it was last worked on. */
  window?: string;
}

const KEY = 'work';
/** Nobody tells when a window has been closed for good. */
const MOST_WINDOWS = 10;
const storage = moduleStorage('sigil-forge');

/** The newest comes first. Earlier versions kept one work for all windows. */
async function loadAll(): Promise<KeptWork[]> {
  const { value = [] } = await storage.loadGlobal<KeptWork | KeptWork[]>(KEY);
  return [value].flat().filter(({ userId }) => userId === engine.state.user.id);
}

/** Lets the next start show the home screen before the app is there, if it will open as it is for everybody. */
const markHome = (work: Work) => homeMark.set(isUntouched(work) ? (engine.state.user.id ?? '') : '');

/** Whether nothing is known to go on with. What the device keeps counts before that, since it can be newer. */
export const isHomeUntouched = () => homeMark.get() === engine.state.user.id;

/** What this user has left in this window, or else in the last one. */
export async function loadWork(): Promise<Work> {
  const works = await loadAll();
  const { businessId, pages } = works.find(({ window }) => window === windowId()) ?? works[0] ?? newWork();
  const isLost = !engine.state.businesses.list.some(({ id }) => id === businessId);
  const work = { businessId: isLost ? '' : businessId, pages };
  markHome(work);
  return work;
}

export async function saveWork(work: Work): Promise<void> {
  const userId = engine.state.user.id;
  if (!userId) return;
  markHome(work);
  await appWindows.inTurn('work', async () => {
    const others = (await loadAll()).filter(({ window }) => window !== windowId());
    // Whatever is kept of a user who has signed out meanwhile has gone for good.
    if (userId !== engine.state.user.id) return;
    await storage.saveGlobal(KEY, [{ ...work, userId, window: windowId() }, ...others].slice(0, MOST_WINDOWS));
  });
}
