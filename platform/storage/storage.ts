import { type AsyncStorage, createAsyncStorage } from '@react-native-async-storage/async-storage';
import { createMemoryStore } from './memoryStore.ts';
import { seal } from './seal.ts';

export type KeyValueStore = AsyncStorage;

const hasDatabase = typeof indexedDB !== 'undefined';
/** Browsers keep encryption from pages that came over an insecure connection. */
const canEncrypt = typeof crypto !== 'undefined' && crypto.subtle !== undefined;

const sealed = (name: string) => (hasDatabase && canEncrypt ? seal(createAsyncStorage(name)) : createMemoryStore());

/** Operations of an area take effect in the order of the calls, also when nobody waits for them. */
export const deviceStorage = hasDatabase ? createAsyncStorage('phone-device') : createMemoryStore();
/** The same, with encrypted values: for tokens and what carries them. */
export const sealedStorage = sealed('phone-sealed');
/** What the family's apps on this device show each other. */
export const sharedArea = sealed('phone-shared');
