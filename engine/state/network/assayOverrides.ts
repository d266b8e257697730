/** Where test tooling can put experiments of its own; the shipped app has none. */
export async function initAssayOverrides(_vopFetch: unknown): Promise<void> {}

export async function sendAssayExperimentsToMockServer(_experiments: unknown): Promise<void> {}
