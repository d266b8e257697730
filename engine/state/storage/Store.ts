/*
 * Creates a random id at the first start and returns the stored one later. `newStore` reads or
 * creates the id before it hands out the store, so callers get both together. The id and the time
 * have separate keys in the persistence service, and only `getInstallationId` writes the time.
 */
import { randomId } from '@vop/platform';
import type { PersistenceService } from './PersistenceService.ts';

const INSTALLATION_ID = 'vop.hubkit.app.APP_INSTALLATION_ID';
const INSTALLATION_TIMESTAMP = 'vop.hubkit.app.APP_INSTALLATION_TIMESTAMP';

/** The installation's id and time, which don't change when users sign in or out. */
export class Store {
  constructor(private readonly persistenceService: PersistenceService) {}

  static async newStore({ persistenceService }: { persistenceService: PersistenceService }) {
    const store = new Store(persistenceService);
    const { installationId } = await store.init();
    return { installationId, store };
  }

  async init(): Promise<{ installationId: string }> {
    const storedId = await this.persistenceService.getItem<string>(INSTALLATION_ID);
    // An empty stored id counts as missing, too.
    return { installationId: storedId || (await this.createInstallationId()) };
  }

  async getInstallationId(): Promise<string> {
    const storedId = await this.persistenceService.getItem<string>(INSTALLATION_ID);
    const installedAt = await this.persistenceService.getItem<number>(INSTALLATION_TIMESTAMP);
    const installationId = storedId || (await this.createInstallationId());
    // 0: the app was installed before it recorded the time.
    if (!storedId) await this.persistenceService.asyncWrite(INSTALLATION_TIMESTAMP, Date.now());
    else if (installedAt === null) await this.persistenceService.asyncWrite(INSTALLATION_TIMESTAMP, 0);
    return installationId;
  }

  /**
   * Only null turns into undefined, so a stored 0 is returned as 0.
   */
  getInstallationTimestamp = async (): Promise<number | undefined> =>
    (await this.persistenceService.getItem<number>(INSTALLATION_TIMESTAMP)) ?? undefined;

  private async createInstallationId(): Promise<string> {
    const installationId = randomId();
    try {
      // Awaited so that a later read finds the id. A failure is only logged, and the caller still
      // gets an id that is valid for this run.
      await this.persistenceService.asyncWrite(INSTALLATION_ID, installationId);
    } catch (error) {
      // The storage may be full. The next start simply creates a new id.
      console.warn('Failed to store the installation id:', error);
    }
    return installationId;
  }
}
