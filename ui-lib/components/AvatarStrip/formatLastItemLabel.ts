interface LabelOptions {
  shouldAddPlus?: boolean;
  /** Omits the plus sign if the number is longer than this. */
  maxPlusLimit?: number;
}

/** Rounds down: 1999 becomes "1k". */
function shorten(value: number): string {
  const rounded = Math.round(value);
  if (value < 1000) return String(value);
  if (value >= 10_000_000) return `${Math.trunc(rounded / 1_000_000)}m`;
  if (value >= 1_000_000) return `${Math.trunc(rounded / 100_000) / 10}m`;
  return `${Math.trunc(rounded / 1000)}k`;
}

/** Shortens the number of hidden avatars. Strings stay as they are. */
export function formatLastItemLabel(
  value: number | string,
  { shouldAddPlus = true, maxPlusLimit = Number.POSITIVE_INFINITY }: LabelOptions = {},
): string {
  if (typeof value !== 'number') return value;
  const text = shorten(value);
  return shouldAddPlus && text.length <= maxPlusLimit ? `+${text}` : text;
}
