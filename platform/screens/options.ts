import type { Options, TopBarButton } from './types.ts';

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

/**
 * Merges options deeply. Later ones win, and lists are replaced as a whole. Ignores undefined, and functions, because
 * tab icons may be getters that haven't been called.
 */
export function mergeOptions(...layers: (Options | undefined)[]): Options {
  const merged: Record<string, unknown> = {};
  for (const layer of layers) {
    for (const [key, value] of Object.entries(layer ?? {})) {
      if (value === undefined || typeof value === 'function') continue;
      const previous = merged[key];
      merged[key] = isRecord(value) ? mergeOptions(isRecord(previous) ? previous : undefined, value) : value;
    }
  }
  return merged;
}

export type ButtonProcessor = (buttons: TopBarButton[]) => TopBarButton[];

/** Lets the app change a screen's right buttons. */
export function processRightButtons(options: Options, processors: ButtonProcessor[]): Options {
  const { topBar } = options;
  if (!topBar?.rightButtons) return options;
  const rightButtons = processors.reduce((buttons, process) => process(buttons), topBar.rightButtons);
  return { ...options, topBar: { ...topBar, rightButtons } };
}
