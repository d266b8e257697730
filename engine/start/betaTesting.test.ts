/*
 * Starts the mirroring twice, then logs a line and sends two requests, and compares what reaches
 * the SDK with what reaches the original functions. A second layer of wrappers would show up as
 * doubled calls.
 */
import { betaTesting } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { tearDown } from '../base/tearDown.ts';
import { startBetaTesting } from './betaTesting.ts';

// `tearDown` puts back the functions that the start found, which are the mocks, so the mocks can
// only be removed after it.
afterEach(() => {
  tearDown();
  vi.unstubAllGlobals();
  vi.restoreAllMocks();
});

test('mirrors the console and reports requests once, without secrets', async () => {
  const printed = vi.spyOn(console, 'log').mockImplementation(() => {});
  const lines = vi.spyOn(betaTesting, 'log');
  const requests = vi.spyOn(betaTesting, 'logRequest');
  const send = vi
    .fn()
    .mockResolvedValueOnce(new Response())
    .mockRejectedValueOnce(new TypeError('Network request failed'));
  vi.stubGlobal('fetch', send);
  startBetaTesting('app');
  startBetaTesting('app');

  console.log('password=hunter2', 1);
  expect(printed.mock.calls).toEqual([['password=hunter2', 1]]);
  expect(lines.mock.calls).toEqual([['password=*** 1']]);

  // The body 'abc' gives a size of 3. The second request has no options and is reported as a GET
  // of size 0.
  await fetch('https://a.b/c?token=x', { method: 'POST', body: 'abc' });
  await expect(fetch('https://a.b/d')).rejects.toThrow('Network request failed');
  const times = { startTime: expect.any(Number), endTime: expect.any(Number) };
  expect(requests.mock.calls).toEqual([
    [{ url: 'https://a.b/c', method: 'POST', requestSize: 3, status: 200, ...times }],
    [{ url: 'https://a.b/d', method: 'GET', requestSize: 0, error: 'TypeError: Network request failed', ...times }],
  ]);

  tearDown();
  expect([console.log, globalThis.fetch]).toEqual([printed, send]);
});
