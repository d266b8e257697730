/** Signed out, but the server may not know yet. */
export const SIGN_OUT_PENDING = 'left';
export const SIGNED_OUT = 'nobody';

/**
 * Identifies the current session on this device. The session cookie isn't enough, because it stays if a sign-out
 * doesn't reach the server. The mark is stored twice: in the cookie "vopUser", which other windows and the server see
 * immediately, and with the document, because browsers only write cookies to disk after half a minute.
 */
export interface Mark {
  /** Increases with every session, so the mark with the higher number is newer. */
  number: number;
  /** The user's id or one of the constants above. Empty before the first sign-in. */
  holder: string;
}

/** Marks from earlier versions have no number. */
export function readMark(text: string): Mark {
  const [, number = '0', holder = ''] = /^(?:(\d+)\.)?(.*)$/.exec(text) ?? [];
  return { number: Number(number), holder };
}

export const formatMark = ({ number, holder }: Mark): string => `${number}.${holder}`;

export const getSignedInUser = ({ holder }: Mark): string | undefined =>
  holder === '' || holder === SIGN_OUT_PENDING || holder === SIGNED_OUT ? undefined : holder;
