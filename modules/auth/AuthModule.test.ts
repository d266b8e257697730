/*
 * Sends invite and magic-link events to the listeners of `AuthModule` and checks which pending
 * link each one stores and that the consumer is called exactly once.
 */
import { expect, test, vi } from 'vitest';
import { AuthModule } from './AuthModule.ts';
import { pendingLinks } from './services/pendingLinks.ts';

const listeners = new AuthModule().listeners();

test.each([
  { id: 'invites.inviteArrived', payload: { link: 'l', inviteId: 'i', businessId: 'b' }, type: 'invite' },
  { id: 'invites.inviteArrived', payload: { link: '', inviteId: 'i' }, type: 'regular-login-no-link' },
  { id: 'invites.magicLinkInviteArrived', payload: { link: 'l' }, type: 'invite-magic-link' },
  { id: 'invites.magicLinkArrived', payload: { link: 'l', passportId: 'p' }, type: 'login-magic-link' },
])('$id stores a pending link of type $type', ({ id, payload, type }) => {
  const consume = vi.fn();
  const stop = pendingLinks.setConsumeLinkCallback(consume);
  listeners.find((listener) => listener.id === id)!.callback(payload);
  stop();
  // With an empty link only the type is compared; otherwise the payload's fields must have been
  // stored too.
  expect(pendingLinks.getLinkInfo()).toMatchObject(payload.link ? { type, ...payload } : { type });
  expect(consume).toHaveBeenCalledTimes(1);
});
