import { mapValues } from 'es-toolkit';
import { maskMagicLink } from '../../base/mask.ts';
import type { ActivityPayload, IncomingActivity } from '../../modules/links.ts';

const maskField = (value: unknown, name: string) => {
  if (name === 'passportId') return ':passportId';
  return typeof value === 'string' ? maskMagicLink(value) : value;
};

/** What logs may know of an activity. A magic link signs its holder in, so its id stays out of them. */
export const describeActivity = ({ linkPattern, link, metaSiteId, payload }: IncomingActivity) => ({
  linkPattern,
  link: maskMagicLink(link ?? ''),
  metaSiteId,
  payload: mapValues(payload, maskField) as ActivityPayload,
});
