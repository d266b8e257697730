/** Nobody is signed in, but the server may not have heard of the last sign-out. */
export const SIGN_OUT_UNHEARD = 'left';
export const NOBODY = 'nobody';

/**
 * Who is signed in on this device, by the mark that the app leaves in the cookie "vopUser": the user's id. The session
 * cookie cannot tell, since it outlives a sign-out that never reached the server.
 */
export const getSignedInUser = (mark: string): string | undefined =>
  mark === '' || mark === SIGN_OUT_UNHEARD || mark === NOBODY ? undefined : mark;
