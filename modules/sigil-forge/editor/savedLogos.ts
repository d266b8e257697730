import { serverTime } from '@vop/engine';
import type { Work } from './editorState.ts';

/** A logo as stored on the server, which never replaces it with an older one. */
interface SavedLogo {
  at: number;
  /** The editor's draft as JSON. As an object, the engine would merge it with the old one. */
  draft: string;
}

/** The name of the property, both of the user and of each business. */
const NAME = 'sigilForgeLogo';

function readLogo(businessId: string, props: Record<string, unknown> = {}) {
  const { at, draft } = (props[NAME] ?? {}) as Partial<SavedLogo>;
  return typeof at === 'number' && typeof draft === 'string' ? [{ businessId, at, draft }] : [];
}

/** Newest first. */
const readLogos = () =>
  [
    ...readLogo('', engine.state.user.preferences.userProps),
    ...engine.state.businesses.list.flatMap(({ id, userProps }) => readLogo(id, userProps)),
  ].sort((one, other) => other.at - one.at);

/** The newest saved logo. With a `businessId`, only that business's logo. "" means no business. */
export const findLogo = (businessId?: string) =>
  readLogos().find((logo) => businessId === undefined || logo.businessId === businessId);

/** Whether the user still has the business. "" means no business. */
export const hasBusiness = (businessId: string): boolean =>
  !businessId || engine.state.businesses.hasBusiness(businessId);

/** The time for a change made now. It is later than all known changes. */
export const timeOfChange = (): number => Math.max(serverTime(), (findLogo()?.at ?? 0) + 1);

/** Resolves when the server has this logo or a newer one. */
export async function saveLogo({ businessId, at, allPages }: Work): Promise<void> {
  if (!hasBusiness(businessId)) throw new Error('The user no longer has this business');
  const props = { [NAME]: { at, draft: JSON.stringify(allPages.at(-1)?.state) } satisfies SavedLogo };
  await (businessId
    ? engine.invoke('core.updateBusinessUserProps', businessId, props)
    : engine.invoke('core.updateUserProps', props));
  if ((findLogo(businessId)?.at ?? 0) < at) throw new Error('The server did not answer with the logo');
}
