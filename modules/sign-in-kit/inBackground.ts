/** Runs work that isn't awaited, and logs errors. */
export function inBackground(work: () => unknown) {
  (async () => work())().catch((error) => console.warn('A background step of the sign-in failed:', error));
}
