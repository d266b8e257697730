import { AppState, connectivity, screens } from '@vop/platform';
import { withTimeout } from 'es-toolkit';
import { useEffect, useMemo, useReducer } from 'react';
import { getSignedInstance } from '../engineBridge.ts';
import { type BusinessInfo, newWork, reduceEditor, startEditor } from './editorState.ts';
import { editorUrl } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { findLogo, hasBusiness } from './savedLogos.ts';
import { loadWork, saveWork, uploadLogos } from './storedWork.ts';
import { useSignedInstance } from './useSignedInstance.ts';

/** How long to wait for the token of the business, in milliseconds. */
const REOPEN_TIMEOUT = 3000;

const findBusiness = (businessId: string) => engine.state.businesses.list.find(({ id }) => id === businessId);

const getBusinessInfo = (businessId: string, instance?: string): BusinessInfo | undefined => {
  const business = findBusiness(businessId);
  return business && instance ? { companyName: business.title ?? '', instance } : undefined;
};

/** Loads the work that this window showed last. */
async function restoreWork() {
  const work = await loadWork();
  const { businessId } = work;
  // Fetched first, because the editor has to reload when the token arrives later.
  const instance =
    businessId && (await withTimeout(() => getSignedInstance(businessId), REOPEN_TIMEOUT).catch(() => undefined));
  return { work, businessInfo: getBusinessInfo(businessId, instance || undefined) };
}

const warnUnsaved = (error: unknown) => console.warn('The logo is not saved', error);

/** The state of the logo editor, which is restored at the start and saved after each change. */
export function useEditor(componentId: string) {
  const [state, dispatch] = useReducer(reduceEditor, undefined, () =>
    startEditor(!findLogo(), editorUrl(Maybe.Nothing)),
  );
  const { phase, work, isWorkLoaded, isTouched, isInUse, view, pageLoads } = state;
  const { businessId } = work;

  engine.hooks.useEngineObservable('userProps');
  const savedAt = findLogo(businessId)?.at ?? 0;
  const isOutdated = !isInUse && savedAt > work.at && !engine.state.appStatus.isBackground;
  const shouldLoad = phase === 'resuming' || !isWorkLoaded || isOutdated;
  const chosenId = isWorkLoaded ? businessId : undefined;
  // biome-ignore lint/correctness/useExhaustiveDependencies: a new `savedAt` means that there is a newer logo.
  useEffect(() => {
    if (!shouldLoad) return;
    let isCurrent = true;
    // The user may already be typing, so don't wait for the token then.
    const restored =
      !isWorkLoaded && phase === 'resuming' ? restoreWork() : loadWork(chosenId).then((work) => ({ work }));
    restored
      .catch((error) => {
        console.warn('The last logo could not be read', error);
        return { work: newWork(chosenId) };
      })
      .then((restored) => isCurrent && dispatch({ type: 'restored', ...restored }));
    return () => {
      isCurrent = false;
    };
  }, [shouldLoad, phase, chosenId, savedAt]);

  // What the user hasn't touched is the same as before, or only has the name of the business.
  const touchedWork = isTouched ? work : undefined;
  useEffect(() => {
    if (isWorkLoaded && phase === 'designing') saveWork(touchedWork ?? newWork(businessId)).catch(warnUnsaved);
  }, [touchedWork, businessId, isWorkLoaded, phase]);
  // Doesn't interrupt the user, who may be about to download the logo.
  const isBusinessLost = !isInUse && engine.state.user.isLoggedIn && !hasBusiness(businessId);
  useEffect(() => {
    if (isBusinessLost) dispatch({ type: 'chosen', businessId: '' });
  }, [isBusinessLost]);
  useEffect(() => {
    if (!isWorkLoaded) return;
    const send = () => void uploadLogos().catch(warnUnsaved);
    send();
    const subscription = connectivity.addListener(({ isConnected }) => isConnected && send());
    return () => subscription.remove();
  }, [isWorkLoaded]);

  useEffect(() => {
    const subscription = AppState.addEventListener('change', (appState) => {
      if (appState === 'active') dispatch({ type: 'appOpened' });
    });
    return () => subscription.remove();
  }, []);

  // Works however the list of businesses was closed, and also if another screen was shown instead.
  useEffect(() => {
    const subscription = screens.onAppeared(() => dispatch({ type: 'listClosed' }), componentId);
    return () => subscription.remove();
  }, [componentId]);

  // biome-ignore lint/correctness/useExhaustiveDependencies: each new web view requests the token again.
  const chosenBusiness = useMemo(
    () => (phase === 'designing' ? Maybe.fromValue(businessId) : Maybe.Nothing),
    [phase, businessId, view.number],
  );
  const signedInstance = useSignedInstance(chosenBusiness, pageLoads);
  useEffect(() => {
    const businessInfo = getBusinessInfo(businessId, signedInstance.orElse(undefined));
    if (businessInfo) dispatch({ type: 'businessInfoReceived', businessInfo });
  }, [businessId, signedInstance]);

  return {
    state,
    dispatch,
    choose: (business: Maybe<string>) => {
      const businessId = business.orElse('');
      // The user may have lost the business while the list was open.
      dispatch({ type: 'chosen', businessId: hasBusiness(businessId) ? businessId : '' });
    },
  };
}
