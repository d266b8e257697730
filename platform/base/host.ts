/** Whether there is a page; tests of logic run without one. */
export const hasPage = () => typeof document !== 'undefined';

/** Milliseconds of a clock that only runs forward, whatever becomes of the phone's time. */
export const steadyTime = () => performance.now();

/** One file that the page has fetched. */
export interface ResourceTiming {
  name: string;
  initiatorType: string;
  /** Milliseconds. */
  startTime: number;
  duration: number;
  /** Bytes. */
  transferSize: number;
}

/** The performance timeline, as far as the load monitor reads it. */
export interface PerformanceTimeline {
  now(): number;
  mark?(name: string): unknown;
  measure?(name: string, startMark?: string, endMark?: string): unknown;
  getEntriesByType?(type: 'resource'): ResourceTiming[];
  clearResourceTimings?(): void;
  timing?: { fetchStart: number; responseEnd: number };
  navigation?: object;
}

/** What the load monitor may find around the app; each entry may be missing. */
export interface HostScope {
  performance?: PerformanceTimeline;
  localStorage?: { getItem(key: string): string | null; setItem(key: string, value: string): void };
  navigator?: { sendBeacon?(address: string): boolean };
  __CI_APP_VERSION__?: string;
  loadmon?: Record<string, unknown>;
}

export const hostScope = () => globalThis as unknown as HostScope;

/** A GUID of version 4. Without a secure connection the browser offers no `randomUUID`. */
export function randomId(): string {
  if (crypto.randomUUID) return crypto.randomUUID();
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** Throws when the text is no Base64. */
export const bytesFromBase64 = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

export const decodeBase64 = (text: string) => new TextDecoder().decode(bytesFromBase64(text));
