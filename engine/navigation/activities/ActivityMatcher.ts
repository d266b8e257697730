import type { ActivityPayload, DeepLinkDefinition } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';

export interface LinkMatch {
  /** Undefined if no module handles the link. */
  matchingDefinition?: DeepLinkDefinition;
  payload: ActivityPayload;
}

/** Ignores the app's own scheme, the query and the fragment, but keeps the host of a web URL. */
const segmentsOf = (link: string) =>
  link
    .replace(/^(?!https?:)[a-z][a-z\d+.-]*:\/\//i, '')
    .replace(/[?#].*$/s, '')
    .split('/')
    .filter(Boolean);

function decode(segment: string) {
  try {
    return decodeURIComponent(segment);
  } catch {
    return segment;
  }
}

/** Returns the values of the pattern's parameters, or undefined if the link doesn't match. */
function matchPattern(pattern: string, link: string): Record<string, string> | undefined {
  const names = segmentsOf(pattern);
  const values = segmentsOf(link);
  const isMatch =
    names.length === values.length && names.every((name, i) => name.startsWith(':') || name === values[i]);
  if (!isMatch) return undefined;
  return Object.fromEntries(
    names.flatMap((name, i) => (name.startsWith(':') ? [[name.slice(1), decode(values[i]!)]] : [])),
  );
}

/** Finds the module's definition for a link. If several match, the first module's wins. */
export class ActivityMatcher {
  constructor(
    private readonly services: {
      moduleManager: Pick<ModuleManager, 'getPartialLinkDefinitions' | 'getFullDeepLinkDefinition'>;
    },
  ) {}

  /** `input` is a link request or a notification's payload. */
  getMatchingDefinition(input: ActivityPayload): LinkMatch {
    const link = input.link || input.deeplink;
    if (typeof link !== 'string') return { payload: input };
    const { moduleManager } = this.services;
    for (const partial of moduleManager.getPartialLinkDefinitions()) {
      for (const pattern of [partial.linkPattern, ...(partial.externalPatterns ?? [])]) {
        const params = pattern && matchPattern(pattern, link);
        const matchingDefinition = params && moduleManager.getFullDeepLinkDefinition(partial);
        // The sender's own fields win, because the link may only contain a placeholder for the business.
        if (matchingDefinition) return { matchingDefinition, payload: { ...params, ...input } };
      }
    }
    return { payload: input };
  }
}
