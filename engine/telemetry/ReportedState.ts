/*
 * Describes, as types without code at run time, the read-only state behind event fields and
 * recording decisions.
 */
import type { ExhaustiveSelectFunction } from '../base/appKind.ts';

/** The parts of the engine state that telemetry reads. */
export interface ReportedState {
  readonly system: {
    readonly installationId: string;
    readonly os: string;
    readonly isSimulator: boolean;
    readonly isInternal: boolean;
    readonly app: { readonly exhaustiveSelect: ExhaustiveSelectFunction };
  };
  readonly user: { readonly id: string };
  readonly experiments: { isEnabled(name: string): boolean };
  /**
   * Looked up by an event's `msid`. An id without an entry gives undefined, so its business fields
   * stay undefined.
   */
  readonly businesses: { readonly map: Readonly<Record<string, ReportedBusiness>> };
}

interface ReportedBusiness {
  readonly ownerId?: string;
  readonly roles?: readonly string[];
  readonly siteMemberId?: string;
}
