import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { createMemoryStore } from './memoryStore.ts';
import { seal } from './seal.ts';
import { withMemoryFallback } from './withMemoryFallback.ts';

const hasDatabase = typeof indexedDB !== 'undefined';
/** Browsers only support encryption on secure connections. */
const canEncrypt = typeof crypto !== 'undefined' && crypto.subtle !== undefined;

const plain = (name: string) => (hasDatabase ? withMemoryFallback(createAsyncStorage(name)) : createMemoryStore());
/** Without encryption, values are only kept in memory. */
const sealed = (name: string) =>
  hasDatabase && canEncrypt ? withMemoryFallback(seal(createAsyncStorage(name))) : createMemoryStore();

/** Operations take effect in the order of the calls, even if they aren't awaited. */
export const deviceStorage = plain('phone-device');
/** Like `deviceStorage`, but encrypted. For tokens and records that contain them. */
export const sealedStorage = sealed('phone-sealed');
/** Encrypted. All of the family's apps on this device can read it. */
export const sharedArea = sealed('phone-shared');
