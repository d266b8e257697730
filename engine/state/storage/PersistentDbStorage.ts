/*
 * Creates the models for all declared schemes once, in the constructor, and keeps them so that
 * connecting and clearing act on the same tables.
 */
import type { ModulesAPIHelper } from '../../modules/ModulesAPIHelper.ts';
import { type DbModel, storageManager } from './storageManager.ts';

/** Local database tables that the app definition declares for modules. */
export class PersistentDbStorage {
  private readonly storage = storageManager();
  private readonly models: DbModel[];

  constructor(modulesAPIHelper: Pick<ModulesAPIHelper, 'getDbSchemes'>) {
    this.models = Object.entries(modulesAPIHelper.getDbSchemes()).flatMap(([group, schemes]) =>
      schemes.map(({ name, properties }) => this.storage.createModel(group, name, properties)),
    );
  }

  connect = (): Promise<void> => this.storage.connect(this.models, 0, false, false);

  clearDbTables = async (): Promise<void> => {
    // Clears the tables in parallel. The first failure rejects the call, while the other clears
    // still run on.
    await Promise.all(this.models.map((model) => model.clear()));
  };
}
