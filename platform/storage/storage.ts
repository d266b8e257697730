import { createAsyncStorage } from '@react-native-async-storage/async-storage';
import { createMemoryStore } from './memoryStore.ts';
import { seal } from './seal.ts';
import { unlessRefused } from './unlessRefused.ts';

const hasDatabase = typeof indexedDB !== 'undefined';
/** Browsers offer no encryption to pages that came over an insecure connection. */
const canEncrypt = typeof crypto !== 'undefined' && crypto.subtle !== undefined;

const plain = (name: string) => (hasDatabase ? unlessRefused(createAsyncStorage(name)) : createMemoryStore());
const sealed = (name: string) =>
  hasDatabase && canEncrypt ? unlessRefused(seal(createAsyncStorage(name))) : createMemoryStore();

/** Operations of an area take effect in the order of the calls, also when nobody waits for them. */
export const deviceStorage = plain('phone-device');
/** Like `deviceStorage`, but with encrypted values: for tokens and for records that hold them. */
export const sealedStorage = sealed('phone-sealed');
/** Encrypted values that all apps of the family on this device can read. */
export const sharedArea = sealed('phone-shared');
