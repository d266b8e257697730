import { device } from '@vop/platform';
import type { AppsTable } from './appDefinition.ts';
import type { AppKind } from './tools/appKind.ts';

/** What the app knows of the other apps of its family. */
export class Apps {
  private readonly appsInfo: AppsTable['appsInfo'];

  constructor({ appsJsonInjectedConfig }: { appsJsonInjectedConfig: AppsTable }) {
    this.appsInfo = appsJsonInjectedConfig.appsInfo;
  }

  /** The address of the app's page in the platform's store. */
  getAppStoreLink = (app: AppKind): string | undefined => {
    const id = this.appsInfo[app]?.storeAppId[device.os];
    if (!id) return undefined;
    return device.os === 'ios'
      ? `https://apps.apple.com/app/id${id}`
      : `https://play.google.com/store/apps/details?id=${encodeURIComponent(id)}`;
  };
}
