const maskMagicLink = (text: string): string => text.replace(/(magiclink\/)[^/?#\s"']+/gi, '$1:passportId');

/**
 * Removes credentials from links in a text: passwords, one-time ids, and the values of all parameters except campaign
 * tags, because a parameter with any name can be a credential.
 */
export const maskLinks = (text: string): string =>
  maskMagicLink(text)
    .replace(/(:\/\/)[^/?#\s"'@]+@/g, '$1***@')
    .replace(/([?&#](?!utm_)[^=&#\s"']+=)[^&#\s"']+/gi, '$1***');

/** Removes the query and the one-time id of a login link from a URL. */
export const maskUrl = (url: string): string => maskMagicLink(url.replace(/[?#].*$/s, ''));

export const secretName = /authorization|cookie|password|token|instance|secret/i;
// Quotes are escaped if the JSON is a string within other JSON.
const secretHeader = /((?:authorization|cookie)\\*["']?\s*[:=]\s*\\*["']?)[^"'\\\n]+/gi;
const secretValue =
  /((?:password|token|instance|secret)\\*["']?\s*[:=]\s*)(?:(\\*["'])(?:(?!\2)(?:\\.|.))*|[^\s"'\\,;&}]+)/gi;
const urlQuery = /(\bhttps?:\/\/[^\s"'?#]*)[?#][^\s"']*/gi;

function asText(part: unknown): string {
  if (part instanceof Error) return String(part);
  if (typeof part !== 'object') return String(part);
  try {
    return JSON.stringify(part, (key, value) => (secretName.test(key) ? '***' : value));
  } catch {
    return '[object]';
  }
}

/** Removes secrets and URL queries from a line of console output. */
export const maskLine = (parts: unknown[]): string =>
  maskMagicLink(parts.map(asText).join(' '))
    .replace(urlQuery, '$1')
    .replace(secretHeader, '$1***')
    .replace(secretValue, '$1$2***');
