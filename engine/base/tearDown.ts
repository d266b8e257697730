const cleanups: (() => void)[] = [];

/**
 * Registers a function that cleans up something global, such as a replaced function, a platform listener or a timer.
 */
export function onTearDown(cleanUp: () => void): void {
  cleanups.push(cleanUp);
}

/** Called before retrying a failed start, and after tests. */
export function tearDown(): void {
  for (const cleanUp of cleanups.splice(0).reverse()) cleanUp();
}
