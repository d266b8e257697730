/** Gives nothing for a relative address, or for text that is no address. */
function parseUrl(address: string): URL | undefined {
  try {
    return new URL(address);
  } catch {
    return undefined;
  }
}

export const hostNameOf = (address: string): string | undefined => parseUrl(address)?.hostname;
export const pathOf = (address: string): string => parseUrl(address)?.pathname ?? '';

/** Whether the address leads to one of the domains or a host beneath it; its path and query never count. */
export function belongsToDomains(address: string, domains: readonly string[]): boolean {
  const hostName = hostNameOf(address);
  return domains.some((domain) => hostName === domain || hostName?.endsWith(`.${domain}`));
}
