/** Starts work that nobody waits for. Whatever fails in it is only printed. */
export function inBackground(work: () => unknown) {
  (async () => work())().catch((error) => console.warn('A step of the sign-in that nobody waits for failed:', error));
}
