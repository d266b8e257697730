import { expect, test, vi } from 'vitest';
import { createPendingLinks } from './pendingLinks.ts';

test('the newest screen takes links up, until it has gone', () => {
  const links = createPendingLinks();
  const [former, present] = [vi.fn(), vi.fn()];
  const leave = links.setConsumeLinkCallback(former);
  const leavePresent = links.setConsumeLinkCallback(present);
  leave();
  links.callConsumeLinkCallback();
  leavePresent();
  links.callConsumeLinkCallback();
  expect(former).not.toHaveBeenCalled();
  expect(present).toHaveBeenCalledTimes(1);
});
