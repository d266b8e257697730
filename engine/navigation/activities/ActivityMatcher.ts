import type { ActivityPayload, DeepLinkDefinition } from '../../modules/links.ts';
import type { ModuleManager } from '../../modules/ModuleManager.ts';

export interface LinkMatch {
  /** Missing if no module knows the link. */
  matchingDefinition?: DeepLinkDefinition;
  payload: ActivityPayload;
}

/** Without the app's own scheme, which says nothing about the screen. A web address keeps its host. */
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

/** The values of the pattern's parameters, or nothing when the link is another one. */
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

  /** Takes a link request or a notification's payload. */
  getMatchingDefinition(input: ActivityPayload): LinkMatch {
    const link = input.link || input.deeplink;
    if (typeof link !== 'string') return { payload: input };
    const { moduleManager } = this.services;
    for (const partial of moduleManager.getPartialLinkDefinitions()) {
      for (const pattern of [partial.linkPattern, ...(partial.externalPatterns ?? [])]) {
        const params = pattern && matchPattern(pattern, link);
        const matchingDefinition = params && moduleManager.getFullDeepLinkDefinition(partial);
        // The sender's own fields win: they name the business where the link may only hold its placeholder.
        if (matchingDefinition) return { matchingDefinition, payload: { ...params, ...input } };
      }
    }
    return { payload: input };
  }
}
