export interface BiEvent {
  evid: number;
  /** The analytics source, optionally with its name ("5:dashboard"). Defaults to 67. */
  src?: number | string;
  /** Adds this business's fields. */
  msid?: string | null;
  [field: string]: unknown;
}
