import { moduleStorage } from '@vop/engine';
import { homeMark, screens, type WebPage } from '@vop/platform';
import { withTimeout } from 'es-toolkit';
import { useCallback, useEffect, useRef, useState } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { editorPath } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { useMaybeState } from './useSignedInstance.ts';

interface Work {
  /** "" is none. */
  businessId: string;
  /** The editor's pages up to the present one, by their paths below the editor's address. */
  pages: { path: string; state: unknown }[];
}

const KEY = 'work';
/** Milliseconds that a business may take to open again. */
const REOPEN_TIMEOUT = 3000;
const storage = moduleStorage('sigil-forge');

/** What this user has left, on a business that is still there. */
async function loadWork(): Promise<Work> {
  const { user, businesses } = engine.state;
  const { value } = await storage.loadGlobal<Work & { userId: string }>(KEY);
  if (value?.userId !== user.id) return { businessId: '', pages: [] };
  const { businessId, pages } = value;
  return { businessId: businesses.list.some(({ id }) => id === businessId) ? businessId : '', pages };
}

/** Whether the editor opens with an empty first question. */
const isUntouched = ({ businessId, pages }: Work) => !businessId && pages.every(({ path, state }) => !path && !state);

const markHome = (work: Work) => {
  homeMark.set(isUntouched(work) ? (engine.state.user.id ?? '') : '');
};

async function saveWork(work: Work) {
  markHome(work);
  try {
    await storage.saveGlobal(KEY, { ...work, userId: engine.state.user.id });
  } catch (error) {
    console.warn('The logo is not remembered', error);
  }
}

/** The business that somebody works on and how far the logo is. Both are there again when the app is opened anew. */
export function useWork(componentId: string) {
  const [hasWork] = useState(() => homeMark.get() !== engine.state.user.id);
  /** Nothing until the last work has been read, and while the switcher is open. */
  const [chosenBusiness, setChosenBusiness] = useMaybeState(hasWork ? undefined : '');
  /** The token of the business with which the app opens. */
  const [firstInstance, setFirstInstance] = useState<string>();
  const pages = useRef<Work['pages']>([]);
  const former = useRef<Maybe<string>>(undefined);

  useEffect(() => {
    async function resume() {
      const { businessId, pages: left } = await loadWork();
      // Fetched ahead, so that the pages need not open a second time when it comes.
      if (businessId) {
        const instance = withTimeout(() => getSignedInstance(businessId), REOPEN_TIMEOUT);
        setFirstInstance(await instance.catch(() => undefined));
      }
      pages.current = left;
      markHome({ businessId, pages: left });
      setChosenBusiness(Maybe.fromValue(businessId));
    }
    if (!hasWork) return;
    resume().catch((error) => {
      console.warn('The last logo could not be read', error);
      setChosenBusiness(Maybe.fromValue(''));
    });
  }, [hasWork, setChosenBusiness]);

  /** The former business comes back with its logo, any other begins a new one. */
  const choose = useCallback(
    (business: Maybe<string>) => {
      if (business !== former.current) pages.current = [];
      former.current = undefined;
      setChosenBusiness(business);
      void saveWork({ businessId: business.orElse(''), pages: pages.current });
    },
    [setChosenBusiness],
  );

  // However the switcher has closed, or whatever was shown in its place.
  useEffect(() => {
    const subscription = screens.onAppeared(() => former.current && choose(former.current), componentId);
    return () => subscription.remove();
  }, [choose, componentId]);

  return {
    /** Whether there was something to go on with when the app opened. */
    hasWork,
    chosenBusiness,
    firstInstance,
    choose,
    setAside() {
      former.current = chosenBusiness;
      setFirstInstance(undefined);
      setChosenBusiness(Maybe.Nothing);
    },
    getPages: () => pages.current,
    keepPages(webPages: WebPage[]) {
      pages.current = webPages.flatMap(({ url, state }) => {
        const path = editorPath(url);
        return path === undefined ? [] : { path, state };
      });
      void saveWork({ businessId: chosenBusiness.orElse(''), pages: pages.current });
    },
  };
}
