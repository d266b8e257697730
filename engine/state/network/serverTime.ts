import { clamp } from 'es-toolkit';

/** How far this device's clock is behind the server's, in milliseconds. */
let difference = 0;

/** Learns the time from a response. The server wrote it between the request and now, in whole seconds. */
export function noteServerTime({ headers }: Response, sentAt: number): void {
  const time = Date.parse(headers.get('date') ?? '');
  if (time) difference = clamp(difference, time - Date.now(), time + 1000 - sentAt);
}

/** The same on all devices, even if their clocks are wrong. Use it to compare changes. */
export const serverTime = (): number => Date.now() + difference;
