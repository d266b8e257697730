const undos: (() => void)[] = [];

/**
 * Registers a function that cleans up something global, such as a replaced function, a platform listener or a timer.
 */
export function onTearDown(undo: () => void): void {
  undos.push(undo);
}

/** Called before retrying a failed start, and after tests. */
export function tearDown(): void {
  for (const undo of undos.splice(0).reverse()) undo();
}
