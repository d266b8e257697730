/*
 * Checks what the profiler receives, and in which order, once a logger is hijacked. A fake event
 * stack writes begins and ends into `seen`, next to a note from the logger's own start method, so
 * one list shows both sides.
 */
import type { ProfilerEvent } from '@vop/platform';
import { expect, test } from 'vitest';
import { PurgoInstrumentsReporter } from './PurgoInstrumentsReporter.ts';

test("passes the logger's measurements to the profiler", () => {
  const seen: string[] = [];
  // Falsy parts are dropped, so a missing detail or message leaves no extra space.
  const note = (...parts: unknown[]) => void seen.push(parts.filter(Boolean).join(' '));
  const logger = {
    appLoadStarted: async () => note('logger'),
    appLoaded: async () => {},
    appLoadingPhaseStart(_name: string) {},
    appLoadingPhaseFinish: async () => {},
    interactionStarted: () => ({}),
    interactionEnded() {},
  };
  const open = (id: string) => ({
    beginInterval: (details?: string) => note('begin', id, details),
    endInterval: (status: string, message?: string) => note('end', id, status, message),
  });
  const eventStack = {
    // Begin lines show the transformed name in parentheses, whereas `pop` knows nothing but the
    // id.
    push: ({ id, name }: ProfilerEvent) => open(`${id} (${name})`),
    pop: open,
    on() {
      return this;
    },
  };
  new PurgoInstrumentsReporter({ appId: 'app', appVersion: '1', eventStack }).hijack(logger);

  logger.appLoadStarted();
  logger.appLoadingPhaseStart('createModule: auth');
  logger.appLoaded();
  expect(seen).toEqual([
    'begin load:app (app)',
    'logger',
    'begin load:app:createModule: auth (Create Module) auth',
    'end load:app completed finished loading',
  ]);
});
