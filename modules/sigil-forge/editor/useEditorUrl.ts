import { useMemo } from 'react';
import { editorUrl } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { useSignedInstance } from './useSignedInstance.ts';

/** No browser can open this, so the web view offers to try again. */
const UNAVAILABLE = 'http://';

/**
 * The web editor's URL for the chosen business. Undefined until the token has arrived, because without it, the editor
 * would show the logo without a business.
 */
export function useEditorUrl(chosenBusiness: Maybe<string>): string | undefined {
  const { signedInstance, hasFailed } = useSignedInstance(chosenBusiness);
  const instance = signedInstance.orElse(undefined);
  return useMemo(() => {
    const businessId = chosenBusiness.orElse(undefined);
    if (!businessId) return businessId === '' ? editorUrl(Maybe.Nothing) : undefined;
    if (hasFailed) return UNAVAILABLE;
    if (!instance) return undefined;
    // Not read again later, because another URL would reload the page.
    const companyName = engine.state.businesses.list.find(({ id }) => id === businessId)?.title ?? '';
    return editorUrl(Maybe.Something({ companyName, instance }));
  }, [chosenBusiness, instance, hasFailed]);
}
