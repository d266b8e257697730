/** False in Node.js, which runs logic tests and prerenders the first screens. */
export const hasPage = () => typeof document !== 'undefined';

/** Milliseconds from a clock that never jumps, even if the phone's time changes. */
export const steadyTime = () => performance.now();

/** A file that the page has loaded. */
export interface ResourceTiming {
  name: string;
  initiatorType: string;
  /** In milliseconds, like `duration`. */
  startTime: number;
  duration: number;
  /** In bytes. */
  transferSize: number;
}

/** The parts of the performance timeline that the load monitor uses. */
export interface PerformanceTimeline {
  now(): number;
  mark?(name: string): unknown;
  measure?(name: string, startMark?: string, endMark?: string): unknown;
  getEntriesByType?(type: 'resource'): ResourceTiming[];
  clearResourceTimings?(): void;
  timing?: { fetchStart: number; responseEnd: number };
  navigation?: object;
}

/** Globals that the load monitor reads if they exist. */
export interface HostScope {
  performance?: PerformanceTimeline;
  localStorage?: { getItem(key: string): string | null; setItem(key: string, value: string): void };
  navigator?: { sendBeacon?(url: string): boolean };
  __CI_APP_VERSION__?: string;
  loadmon?: Record<string, unknown>;
}

export const hostScope = () => globalThis as unknown as HostScope;

/** Returns a version 4 UUID. Browsers only have `randomUUID` on secure connections. */
export function randomId(): string {
  if (crypto.randomUUID) return crypto.randomUUID();
  const bytes = crypto.getRandomValues(new Uint8Array(16));
  bytes[6] = (bytes[6]! & 0x0f) | 0x40;
  bytes[8] = (bytes[8]! & 0x3f) | 0x80;
  const hex = Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('');
  return hex.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** Throws if the text isn't valid Base64. */
export const bytesFromBase64 = (text: string) => Uint8Array.from(atob(text), (character) => character.charCodeAt(0));

export const decodeBase64 = (text: string) => new TextDecoder().decode(bytesFromBase64(text));
