/** Hooks for test tools that override experiments. This app has none, so they do nothing. */
export async function initAssayOverrides(_vopFetch: unknown): Promise<void> {}

export async function sendAssayExperimentsToMockServer(_experiments: unknown): Promise<void> {}
