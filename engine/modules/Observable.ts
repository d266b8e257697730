import { createListeners } from '@vop/platform';

export interface ObservableDefinition {
  getter(): unknown;
  /** The value of one entry, or of one field of it, by the ids that lead there. */
  getById?(ids: string[]): unknown;
}

/** A value that screens follow; its owner says when it has changed. */
export class Observable {
  private readonly entries = new Map<string, Observable>();
  private readonly listeners = createListeners();
  private version = 0;

  constructor(
    readonly id: string,
    private readonly definition: ObservableDefinition,
    private readonly ids: string[] = [],
  ) {}

  get value(): unknown {
    return this.ids.length > 0 ? this.definition.getById?.(this.ids) : this.definition.getter();
  }

  subscribe = (listener: () => void): (() => void) => this.listeners.add(listener).remove;

  /** Grows with each change. Comparing values would miss those that are changed in place. */
  getVersion = (): number => this.version;

  /** The part of the value that the id names. */
  stubbedId(id: string): Observable {
    const entry = this.entries.get(id) ?? new Observable(this.id, this.definition, [...this.ids, id]);
    this.entries.set(id, entry);
    return entry;
  }

  invalidate(): void {
    this.version++;
    this.listeners.emit();
  }

  /** Also invalidates the observables of all entries and their fields. */
  invalidateDeep(): void {
    this.invalidate();
    for (const entry of this.entries.values()) entry.invalidateDeep();
  }
}
