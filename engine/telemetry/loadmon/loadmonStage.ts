import type { LoadmonLogger } from './LoadmonLogger.ts';

/** Runs one named step of the start as an interaction; that of a failed step stays open. */
export async function loadmonStage<T>(
  loadmon: Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>,
  stage: string,
  operation: () => T | Promise<T>,
): Promise<T> {
  try {
    loadmon.interactionStarted(stage);
    const result = await operation();
    loadmon.interactionEnded(stage);
    return result;
  } catch (cause) {
    throw new Error(`Error during loadmon stage ${stage}, ${cause}`, { cause });
  }
}
