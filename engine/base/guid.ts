const guid = /[\da-f]{8}(-[\da-f]{4}){3}-[\da-f]{12}/i;
const GUID_LENGTH = 36;

export const containsGuid = (text: string): boolean => guid.test(text);

export const isGuid = (id: unknown): id is string =>
  typeof id === 'string' && id.length === GUID_LENGTH && containsGuid(id);

/** For events that are counted by URL, so that URLs that only differ in an id count as one. */
export const withoutGuids = (text: string): string =>
  text.replace(/[a-z\d]{8}-(?:[a-z\d]{4}-){3}[a-z\d]{12}/gi, 'GUID');
