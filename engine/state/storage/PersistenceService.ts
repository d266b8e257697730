import { JsonKeyValueStore, type JsonStore } from './JsonKeyValueStore.ts';

/** `JsonKeyValueStore` under the method names that engine services call. */
export class PersistenceService {
  readonly getItem = JsonKeyValueStore.get.bind(JsonKeyValueStore) as JsonStore['get'];
  readonly asyncWrite = JsonKeyValueStore.save.bind(JsonKeyValueStore) as JsonStore['save'];
  readonly removeItem = JsonKeyValueStore.delete.bind(JsonKeyValueStore);
}
