/*
 * Checks that a newly registered callback replaces the earlier one, and that removing the earlier
 * one afterwards leaves the new one in place.
 */
import { expect, test, vi } from 'vitest';
import { createPendingLinks } from './pendingLinks.ts';

test('only the newest screen handles links, until it closes', () => {
  const links = createPendingLinks();
  const [previous, current] = [vi.fn(), vi.fn()];
  const removePrevious = links.setConsumeLinkCallback(previous);
  const removeCurrent = links.setConsumeLinkCallback(current);
  removePrevious();
  links.callConsumeLinkCallback();
  removeCurrent();
  // Nothing is registered by now, so this call must not raise the count above 1.
  links.callConsumeLinkCallback();
  expect(previous).not.toHaveBeenCalled();
  expect(current).toHaveBeenCalledTimes(1);
});
