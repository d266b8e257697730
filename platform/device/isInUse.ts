import { hasPage } from '../base/host.ts';

/** Whether the user has pressed or typed anything since the page was loaded, also in a web view. */
export const isInUse = (): boolean => hasPage() && navigator.userActivation.hasBeenActive;
