import type { LoadmonLogger } from './LoadmonLogger.ts';

/** Runs a step of the start as an interaction. If it fails, the interaction doesn't end. */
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
