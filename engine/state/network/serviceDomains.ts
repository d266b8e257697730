/** Returns undefined for relative and invalid URLs. */
function parseUrl(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

export const hostNameOf = (address: string): string | undefined => parseUrl(address)?.hostname;
export const pathOf = (address: string): string => parseUrl(address)?.pathname ?? '';

/** Whether the URL's host is one of the domains or a subdomain. Ignores path and query. */
export function belongsToDomains(address: string, domains: readonly string[]): boolean {
  const hostName = hostNameOf(address);
  return domains.some((domain) => hostName === domain || hostName?.endsWith(`.${domain}`));
}
