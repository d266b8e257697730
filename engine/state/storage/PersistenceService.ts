import { JsonKeyValueStore, type JsonStore } from './JsonKeyValueStore.ts';

/** What engine services keep their device data with. */
export class PersistenceService {
  readonly getItem: JsonStore['get'];
  readonly asyncWrite: JsonStore['save'];
  readonly removeItem: JsonStore['delete'];

  constructor(store = JsonKeyValueStore) {
    this.getItem = store.get.bind(store) as JsonStore['get'];
    this.asyncWrite = store.save.bind(store) as JsonStore['save'];
    this.removeItem = store.delete.bind(store);
  }
}
