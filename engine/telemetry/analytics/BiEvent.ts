export interface BiEvent {
  evid: number;
  /** The analytics source, or the source and its name ("5:dashboard"); 67 when absent. */
  src?: number | string;
  /** Adds the fields of that business. */
  msid?: string | null;
  [field: string]: unknown;
}
