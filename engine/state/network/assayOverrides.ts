/** A hook for test tools that override experiments. Does nothing in the released app. */
export async function initAssayOverrides(_vopFetch: unknown): Promise<void> {}

export async function sendAssayExperimentsToMockServer(_experiments: unknown): Promise<void> {}
