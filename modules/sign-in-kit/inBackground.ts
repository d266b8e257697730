/** Runs work that isn't awaited, and logs errors. */
export function inBackground(work: () => unknown) {
  (async () => work())().catch((error) => console.warn('A step of the sign-in that nobody waits for failed:', error));
}
