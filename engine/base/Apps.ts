import { device } from '@vop/platform';
import type { AppKind } from './appKind.ts';

/** Information about the family's apps, by app kind. */
export interface AppsTable {
  appsInfo: Partial<Record<AppKind, { openURLScheme: string; storeAppId: { ios?: string; android?: string } }>>;
  /** Host names of the deep-link service. */
  branchHosts: Partial<Record<AppKind, { test: string; live: string }>>;
}

export class Apps {
  constructor(private readonly services: { appsJsonInjectedConfig: AppsTable }) {}

  /** The URL of the app's page in the platform's store. */
  getAppStoreLink = (app: AppKind): string | undefined => {
    const id = this.services.appsJsonInjectedConfig.appsInfo[app]?.storeAppId[device.os];
    if (!id) return undefined;
    return device.os === 'ios'
      ? `https://apps.apple.com/app/id${id}`
      : `https://play.google.com/store/apps/details?id=${encodeURIComponent(id)}`;
  };
}
