import { JsonKeyValueStore, type JsonStore } from './JsonKeyValueStore.ts';

/** What engine services keep their device data with. */
export class PersistenceService {
  readonly getItem = JsonKeyValueStore.get.bind(JsonKeyValueStore) as JsonStore['get'];
  readonly asyncWrite = JsonKeyValueStore.save.bind(JsonKeyValueStore) as JsonStore['save'];
  readonly removeItem = JsonKeyValueStore.delete.bind(JsonKeyValueStore);
}
