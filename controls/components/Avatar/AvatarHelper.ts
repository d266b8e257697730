const SERVICE = /^https?:\/\/([\w-]+\.)*gravatar\.com([/?#]|$)/i;

/** Parses the URL if it belongs to the service that finds profile pictures by email address. */
const serviceUrl = (address?: string) => (address && SERVICE.test(address) ? new URL(address) : undefined);

/** Names of the query parameter for the service's default picture. */
const DEFAULT_PICTURE = ['d', 'default'];

export const AvatarHelper = {
  isServiceUrl: (address?: string) => serviceUrl(address) !== undefined,
  /** Whether the service returns an empty picture for people who have none. */
  isBlankUrl(address?: string) {
    const query = serviceUrl(address)?.searchParams;
    return DEFAULT_PICTURE.some((name) => query?.get(name) === 'blank');
  },
  /** Makes the service fail instead of returning its default picture, so that the error picture appears. */
  patchUrl(address: string) {
    const url = serviceUrl(address);
    if (!url) return address;
    url.searchParams.delete('default');
    url.searchParams.set('d', '404');
    return url.href;
  },
};
