import { screens } from '@vop/platform';
import { withTimeout } from 'es-toolkit';
import { useEffect, useMemo, useReducer } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { type Introduction, newWork, reduceEditor, startEditor } from './editorState.ts';
import { editorUrl } from './editorUrl.ts';
import { isHomeUntouched, loadWork, saveWork } from './keptWork.ts';
import { Maybe } from './Maybe.ts';
import { useSignedInstance } from './useSignedInstance.ts';

/** Milliseconds that a business may take to open again. */
const REOPEN_TIMEOUT = 3000;

const findBusiness = (businessId: string) => engine.state.businesses.list.find(({ id }) => id === businessId);

const introduce = (businessId: string, instance?: string): Introduction | undefined => {
  const business = findBusiness(businessId);
  return business && instance ? { companyName: business.title ?? '', instance } : undefined;
};

async function restoreWork() {
  const work = await loadWork();
  const { businessId } = work;
  // Fetched ahead, so that the pages need not open a second time when it comes.
  const instance =
    businessId && (await withTimeout(() => getSignedInstance(businessId), REOPEN_TIMEOUT).catch(() => undefined));
  return { work, introduction: introduce(businessId, instance || undefined) };
}

/** The logo editor from the start of the app on: its business, its web view, and what is kept of both. */
export function useEditor(componentId: string) {
  const [state, dispatch] = useReducer(reduceEditor, undefined, () =>
    startEditor(isHomeUntouched(), editorUrl(Maybe.Nothing)),
  );
  const { phase, work, kept, view, pageLoads } = state;
  const { businessId } = work;

  useEffect(() => {
    restoreWork()
      .catch((error) => {
        console.warn('The last logo could not be read', error);
        return { work: newWork() };
      })
      .then((restored) => dispatch({ type: 'restored', ...restored }));
  }, []);

  useEffect(() => {
    if (kept && work !== kept) saveWork(work).catch((error) => console.warn('The logo is not remembered', error));
  }, [work, kept]);

  // However the list of businesses has closed, or whatever was shown in its place.
  useEffect(() => {
    const subscription = screens.onAppeared(() => dispatch({ type: 'listClosed' }), componentId);
    return () => subscription.remove();
  }, [componentId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each web view asks for the token of its business.
  const chosenBusiness = useMemo(
    () => (phase === 'designing' ? Maybe.fromValue(businessId) : Maybe.Nothing),
    [phase, businessId, view.number],
  );
  const signedInstance = useSignedInstance(chosenBusiness, pageLoads);
  useEffect(() => {
    const introduction = introduce(businessId, signedInstance.orElse(undefined));
    if (introduction) dispatch({ type: 'introduced', introduction });
  }, [businessId, signedInstance]);

  return {
    state,
    dispatch,
    choose: (business: Maybe<string>) => {
      const chosen = business.orElse('');
      dispatch({ type: 'chosen', businessId: chosen, isLost: !findBusiness(chosen) });
    },
  };
}
