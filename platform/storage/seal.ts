/*
 * Wraps a store so that its values are encrypted with AES-GCM, while their names stay readable.
 * The key lives in a database of its own, is fetched at the first operation and then shared by all
 * later ones of the same wrapper. Every operation passes through one serial queue, including those
 * that need no encryption. A sealed value is the base64 form of a random vector followed by the
 * encrypted data, and decryption relies on this layout.
 */
import { openDB } from 'idb';
import { bytesFromBase64 } from '../base/host.ts';
import { createSerialQueue } from '../base/serialQueue.ts';
import type { KeyValueStore } from './KeyValueStore.ts';

/**
 * In bytes. Both directions split the data here, so values stored with another length would no
 * longer decrypt.
 */
const vectorLength = 12;

/**
 * The device's key, which can't be exported from the browser. If two windows create one at the same time, the first
 * wins.
 */
async function deviceKey(): Promise<CryptoKey> {
  const database = await openDB('phone-key', 1, { upgrade: (created) => void created.createObjectStore('keys') });
  const stored: CryptoKey | undefined = await database.get('keys', 'device');
  if (stored) return stored;
  // Created before the transaction starts, because IndexedDB commits a transaction that has no
  // pending request. Waiting for the key inside it would end it before the `put`.
  const newKey = await crypto.subtle.generateKey({ name: 'AES-GCM', length: 256 }, false, ['encrypt', 'decrypt']);
  const change = database.transaction('keys', 'readwrite');
  // Looks again, now inside the transaction. Write transactions on the same object store run one
  // after another, so the second window finds the first one's key and drops its own.
  const first: CryptoKey | undefined = await change.store.get('device');
  if (!first) await change.store.put(newKey, 'device');
  // If the commit fails, this rejects before anything is encrypted with a key that wasn't saved.
  await change.done;
  return first ?? newKey;
}

async function encrypt(key: CryptoKey, text: string): Promise<string> {
  // AES-GCM needs a new vector for every text under the same key. As a result, equal texts give
  // different sealed values.
  const iv = crypto.getRandomValues(new Uint8Array(vectorLength));
  const data = await crypto.subtle.encrypt({ name: 'AES-GCM', iv }, key, new TextEncoder().encode(text));
  // `btoa` accepts only characters up to 255, so each byte becomes one character. A text of 5
  // ASCII letters gives 12 + 5 + 16 = 33 bytes, the last 16 being the authentication tag, and 44
  // base64 characters.
  let binary = '';
  for (const byte of iv) binary += String.fromCharCode(byte);
  for (const byte of new Uint8Array(data)) binary += String.fromCharCode(byte);
  return btoa(binary);
}

/** Returns null for values that can't be decrypted. */
async function decrypt(key: CryptoKey, sealed: string | null): Promise<string | null> {
  if (sealed === null) return null;
  try {
    const bytes = bytesFromBase64(sealed);
    const iv = bytes.subarray(0, vectorLength);
    const data = await crypto.subtle.decrypt({ name: 'AES-GCM', iv }, key, bytes.subarray(vectorLength));
    return new TextDecoder().decode(data);
  } catch {
    // AES-GCM verifies the data, so a changed value or a different key ends up here instead of
    // giving garbled text.
    return null;
  }
}

/** Encrypts a store's values. */
export function seal(store: KeyValueStore): KeyValueStore {
  let key: Promise<CryptoKey> | undefined;
  const queue = createSerialQueue();

  /** Keeps calls in order. Otherwise a short text, which is encrypted faster, could overtake a long one. */
  function enqueue<T>(work: (key: CryptoKey) => Promise<T>): Promise<T> {
    // Keeps the promise, not the key, so that calls made while the key is still loading share one
    // request.
    key ??= deviceKey();
    const opened = key;
    return queue(async () => work(await opened));
  }

  // Changes all values in parallel and resolves when the last is done. If one encryption fails,
  // `setMany` rejects before it writes anything.
  const mapValues = async <In, Out>(entries: Record<string, In>, change: (value: In) => Promise<Out>) =>
    Object.fromEntries(
      await Promise.all(Object.entries(entries).map(async ([name, value]) => [name, await change(value)] as const)),
    );

  return {
    getItem: (name) => enqueue(async (key) => decrypt(key, await store.getItem(name))),
    setItem: (name, value) => enqueue(async (key) => store.setItem(name, await encrypt(key, value))),
    // Needs no key, but still takes its turn, or it could overtake an earlier `setItem` that is
    // still encrypting.
    removeItem: (name) => enqueue(() => store.removeItem(name)),
    getMany: (names) => enqueue(async (key) => mapValues(await store.getMany(names), (sealed) => decrypt(key, sealed))),
    setMany: (entries) => enqueue(async (key) => store.setMany(await mapValues(entries, (text) => encrypt(key, text)))),
    removeMany: (names) => enqueue(() => store.removeMany(names)),
    getAllKeys: () => enqueue(() => store.getAllKeys()),
    clear: () => enqueue(() => store.clear()),
  };
}
