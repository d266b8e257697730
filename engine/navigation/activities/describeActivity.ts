import { mapValues } from 'es-toolkit';
import { maskLinks, secretName } from '../../base/mask.ts';
import type { ActivityPayload, IncomingActivity } from '../../modules/links.ts';

const maskField = (value: unknown, name: string) => {
  if (name === 'passportId' || secretName.test(name)) return '***';
  return typeof value === 'string' ? maskLinks(value) : value;
};

/** Describes an activity for logs, without credentials. */
export const describeActivity = ({ linkPattern, link, metaSiteId, payload }: IncomingActivity) => ({
  linkPattern,
  link: maskLinks(link ?? ''),
  metaSiteId,
  payload: mapValues(payload, maskField) as ActivityPayload,
});
