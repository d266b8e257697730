import { device, Linking, NativeModules } from '@vop/platform';
import { onTearDown } from '../../base/tearDown.ts';

interface LinkRule {
  urlPrefix: string;
  /** Bundle ids of the apps that may open these links. */
  allowedApps: '*' | string[];
}

const blackList: { rules: LinkRule[] } = {
  rules: [{ urlPrefix: 'vop://stores/pos', allowedApps: ['com.squareup.square'] }],
};

/** Receives links from the system. */
export class LinkingService {
  private subscription?: { remove(): void };

  constructor(private readonly services: { handleExternalLink: (link: string) => unknown }) {}

  /** Whether the link belongs to the deep-link service, which resolves its own links. */
  static isInviteLink(url: string, livePrefix?: string, testPrefix?: string): boolean {
    return [livePrefix, testPrefix].some((prefix) => prefix && url.startsWith(prefix));
  }

  static async getInitialLink(livePrefix?: string, testPrefix?: string): Promise<string | undefined> {
    const url = await Linking.getInitialURL();
    return url && !LinkingService.isInviteLink(url, livePrefix, testPrefix) ? url : undefined;
  }

  register = () => {
    this.subscription = Linking.addEventListener('url', (event) => void this.handleLink(event).catch(console.error));
    onTearDown(this.unregister);
  };

  unregister = () => {
    this.subscription?.remove();
    this.subscription = undefined;
  };

  isBlackListed = async (url: string): Promise<boolean> => {
    const source = await NativeModules.URLSourceApplicationsManager.getSourceApplicationForURL(url);
    return blackList.rules.some(
      ({ urlPrefix, allowedApps }) =>
        url.startsWith(urlPrefix) && allowedApps !== '*' && !allowedApps.includes(source ?? ''),
    );
  };

  handleLink = async ({ url }: { url: string }): Promise<void> => {
    // Only iOS tells which app opened the link.
    if (device.os === 'ios' && (await this.isBlackListed(url))) return;
    await this.services.handleExternalLink(url);
  };
}
