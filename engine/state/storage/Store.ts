import { randomId } from '@vop/platform';
import type { HubKitState } from '../document/HubKitState.ts';
import type { PersistenceService } from './PersistenceService.ts';

const INSTALLATION_ID = 'vop.hubkit.app.APP_INSTALLATION_ID';
const INSTALLATION_TIMESTAMP = 'vop.hubkit.app.APP_INSTALLATION_TIMESTAMP';
const CURRENT_STATE = 'CURRENT_HUB_KIT_STATE';
const PERSISTED_SITE = 'vop.hubkit.app.PERSISTED_SITE';

/** The last applied document and the installation's id, in memory and on the device. */
export class Store {
  /** The document's text, so that nobody can change what is kept. */
  private current?: string;
  private clearedCount = 0;

  constructor(private readonly persistenceService: PersistenceService) {}

  static async newStore({ persistenceService }: { persistenceService: PersistenceService }) {
    const store = new Store(persistenceService);
    const { installationId } = await store.init();
    return { installationId, store };
  }

  async init(): Promise<{ installationId: string }> {
    const [storedId, state] = await this.persistenceService.getItem([INSTALLATION_ID, CURRENT_STATE]);
    if (state) this.current = JSON.stringify(state);
    return { installationId: (storedId as string | null) || (await this.createInstallationId()) };
  }

  async getInstallationId(): Promise<string> {
    const storedId = await this.persistenceService.getItem<string>(INSTALLATION_ID);
    const installedAt = await this.persistenceService.getItem<number>(INSTALLATION_TIMESTAMP);
    const installationId = storedId || (await this.createInstallationId());
    // 0 stands for an installation that is older than this record.
    if (!storedId) await this.persistenceService.asyncWrite(INSTALLATION_TIMESTAMP, Date.now());
    else if (installedAt === null) await this.persistenceService.asyncWrite(INSTALLATION_TIMESTAMP, 0);
    return installationId;
  }

  getInstallationTimestamp = async (): Promise<number | undefined> =>
    (await this.persistenceService.getItem<number>(INSTALLATION_TIMESTAMP)) ?? undefined;

  async reloadPersistentHubKitState(): Promise<void> {
    const state = await this.persistenceService.getItem<HubKitState>(CURRENT_STATE);
    if (state) this.current = JSON.stringify(state);
  }

  /** A copy, which the caller may change. */
  getCurrentState(): HubKitState | undefined {
    return this.current === undefined ? undefined : JSON.parse(this.current);
  }

  /** The new document counts at once. The promise resolves when it is also on the device. */
  async setCurrentHubKitState(state: HubKitState): Promise<void> {
    const text = JSON.stringify(state);
    if (text === this.current) return;
    this.current = text;
    await this.persistenceService.asyncWrite(CURRENT_STATE, state);
  }

  /** Compare it before and after a request to tell whether the answer is for a user who has signed out. */
  get signOutCount() {
    return this.clearedCount;
  }

  /** At sign-out. The installation's id and time stay. */
  async clear(): Promise<void> {
    this.clearedCount++;
    this.current = undefined;
    await this.persistenceService.removeItem(CURRENT_STATE);
    await this.persistenceService.removeItem(PERSISTED_SITE);
  }

  private async createInstallationId(): Promise<string> {
    const installationId = randomId();
    await this.persistenceService.asyncWrite(INSTALLATION_ID, installationId);
    return installationId;
  }
}
