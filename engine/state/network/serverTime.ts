import { instantStorage } from '@vop/platform';
import { clamp } from 'es-toolkit';

const KEY = 'serverTimeDifference';

/**
 * How far this device's clock is behind the server's, in milliseconds. Stored, because the app may need the time before
 * the first response after a start.
 */
const getDifference = () => Number(instantStorage.getItem(KEY));

/** Learns the time from a response. The server wrote it between the request and now, in whole seconds. */
export function noteServerTime({ headers }: Response, sentAt: number): void {
  const time = Date.parse(headers.get('date') ?? '');
  if (!time) return;
  instantStorage.setItem(KEY, String(clamp(getDifference(), time - Date.now(), time + 1000 - sentAt)));
}

/** The right time, even if this device's clock is wrong. Use it for dates that the server has set. */
export const serverTime = (): number => Date.now() + getDifference();
