const undos: (() => void)[] = [];

/**
 * Remembers how to take back what outlives the service that put it there: a replaced global, a listener added to the
 * platform, a timer.
 */
export function onTearDown(undo: () => void): void {
  undos.push(undo);
}

/** Called before a failed start is repeated, and after tests. */
export function tearDown(): void {
  for (const undo of undos.splice(0).reverse()) undo();
}
