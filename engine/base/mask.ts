/** A link as it may be logged: a sign-in link without its one-time id. */
export const maskMagicLink = (link: string): string => link.replace(/(magiclink\/)[^/?#\s"']+/gi, '$1:passportId');

/** An address as it may be logged: without its query, and without the one-time id of a sign-in link. */
export const maskAddress = (address: string): string => maskMagicLink(address.replace(/[?#].*$/s, ''));

const secretName = /authorization|cookie|password|token|instance|secret/i;
// A quote has backslashes before it where JSON text is a value within other JSON.
const secretHeader = /((?:authorization|cookie)\\*["']?\s*[:=]\s*\\*["']?)[^"'\\\n]+/gi;
const secretValue =
  /((?:password|token|instance|secret)\\*["']?\s*[:=]\s*)(?:(\\*["'])(?:(?!\2)(?:\\.|.))*|[^\s"'\\,;&}]+)/gi;
const addressQuery = /(\bhttps?:\/\/[^\s"'?#]*)[?#][^\s"']*/gi;

function asText(part: unknown): string {
  if (part instanceof Error) return String(part);
  if (typeof part !== 'object') return String(part);
  try {
    return JSON.stringify(part, (key, value) => (secretName.test(key) ? '***' : value));
  } catch {
    return '[object]';
  }
}

/** What was written to the console, as outsiders may see it: without secrets and the queries of addresses. */
export const maskLine = (parts: unknown[]): string =>
  maskMagicLink(parts.map(asText).join(' '))
    .replace(addressQuery, '$1')
    .replace(secretHeader, '$1***')
    .replace(secretValue, '$1$2***');
