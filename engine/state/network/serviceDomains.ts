/** Returns undefined for relative and invalid URLs. */
function parseUrl(url: string): URL | undefined {
  try {
    return new URL(url);
  } catch {
    return undefined;
  }
}

export const hostNameOf = (url: string): string | undefined => parseUrl(url)?.hostname;
export const pathOf = (url: string): string => parseUrl(url)?.pathname ?? '';

/** Whether the URL's host is one of the domains or a subdomain. Ignores path and query. */
export function belongsToDomains(url: string, domains: readonly string[]): boolean {
  const hostName = hostNameOf(url);
  return domains.some((domain) => hostName === domain || hostName?.endsWith(`.${domain}`));
}
