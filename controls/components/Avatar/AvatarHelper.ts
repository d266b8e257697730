const SERVICE = /^https?:\/\/([\w-]+\.)*gravatar\.com([/?#]|$)/i;

/** For addresses of the picture service that knows people by their e-mail address. */
const serviceUrl = (address?: string) => (address && SERVICE.test(address) ? new URL(address) : undefined);

/** The service's names for the picture that it gives where it knows none. */
const DEFAULT_PICTURE = ['d', 'default'];

export const AvatarHelper = {
  isServiceUrl: (address?: string) => serviceUrl(address) !== undefined,
  /** Whether the service would answer with an empty picture. */
  isBlankUrl(address?: string) {
    const query = serviceUrl(address)?.searchParams;
    return DEFAULT_PICTURE.some((name) => query?.get(name) === 'blank');
  },
  /** Asks for a failure in place of the default picture, so that the error picture shows. */
  patchUrl(address: string) {
    const url = serviceUrl(address);
    if (!url) return address;
    url.searchParams.delete('default');
    url.searchParams.set('d', '404');
    return url.href;
  },
};
