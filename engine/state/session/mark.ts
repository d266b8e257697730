/** Nobody is signed in, but the server may not have heard of the last sign-out. */
export const SIGN_OUT_UNHEARD = 'left';
export const NOBODY = 'nobody';

/**
 * Says whose session it is on this device. The session cookie cannot tell, since it outlives a sign-out that never reached
 * the server. The mark stands in the cookie "vopUser", where other windows and the server see it at once, and beside the
 * stored document, since the browser brings cookies to the disk only half a minute later.
 */
export interface Mark {
  /** Sessions are numbered: of two marks the one with the higher number is newer. */
  number: number;
  /** The user's id, or one of the words above. Empty when nobody has ever signed in or out. */
  holder: string;
}

/** Marks of earlier versions have no number. */
export function readMark(text: string): Mark {
  const [, number = '0', holder = ''] = /^(?:(\d+)\.)?(.*)$/.exec(text) ?? [];
  return { number: Number(number), holder };
}

export const writeMark = ({ number, holder }: Mark): string => `${number}.${holder}`;

export const getSignedInUser = ({ holder }: Mark): string | undefined =>
  holder === '' || holder === SIGN_OUT_UNHEARD || holder === NOBODY ? undefined : holder;
