/*
 * Gives the plain, sealed and in-memory stores one common interface, that of the storage library.
 */
import type { AsyncStorage } from '@react-native-async-storage/async-storage';

export type KeyValueStore = AsyncStorage;
