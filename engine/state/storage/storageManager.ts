import { deviceStorage } from '@vop/platform';

export interface DbModel {
  clear(): Promise<void>;
}

/** The local database for the modules' tables. A table is a range of keys in the device storage. */
export const storageManager = () => ({
  createModel: (group: string, name: string, _properties: object): DbModel => ({
    async clear() {
      const keys = await deviceStorage.getAllKeys();
      await deviceStorage.removeMany(keys.filter((key) => key.startsWith(`db.${group}.${name}.`)));
    },
  }),
  /** Does nothing, because the device storage needs no connection. */
  async connect(_models: DbModel[], _version: number, _reset: boolean, _readOnly: boolean): Promise<void> {},
});
