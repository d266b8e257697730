interface LabelOptions {
  shouldAddPlus?: boolean;
  /** The plus is left out where the number has more characters than these. */
  maxPlusLimit?: number;
}

/** Cut, not rounded: 1999 gives "1k". */
function shorten(value: number): string {
  const rounded = Math.round(value);
  if (value < 1000) return String(value);
  if (value >= 10_000_000) return `${Math.trunc(rounded / 1_000_000)}m`;
  if (value >= 1_000_000) return `${Math.trunc(rounded / 100_000) / 10}m`;
  return `${Math.trunc(rounded / 1000)}k`;
}

/** How many more there are, in little room. A text stays as it is. */
export function formatLastItemLabel(
  value: number | string,
  { shouldAddPlus = true, maxPlusLimit = Number.POSITIVE_INFINITY }: LabelOptions = {},
): string {
  if (typeof value !== 'number') return value;
  const text = shorten(value);
  return shouldAddPlus && text.length <= maxPlusLimit ? `+${text}` : text;
}
