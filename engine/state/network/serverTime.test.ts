/*
 * Checks that a response corrects the time only as far as its date and travel time prove it wrong.
 */
import { expect, test, vi } from 'vitest';
import { noteServerTime, serverTime } from './serverTime.ts';

const MINUTE = 60_000;

test("follows the server's clock, not the delay of its responses", () => {
  vi.useFakeTimers({ now: 0 });
  const receive = (time: number, delay: number) => {
    const headers = { date: new Date(time).toUTCString() };
    noteServerTime(new Response('', { headers }), Date.now() - delay);
  };
  vi.setSystemTime(100 * MINUTE);
  // Allows a difference from -8000 to 2000 ms, so a difference of 0 stays.
  receive(100 * MINUTE - 8000, 9000);
  expect(serverTime()).toBe(100 * MINUTE);
  receive(160 * MINUTE, 100);
  expect(serverTime()).toBe(160 * MINUTE);
  receive(160 * MINUTE - 8000, 9000);
  expect(serverTime()).toBe(160 * MINUTE);
  vi.useRealTimers();
});
