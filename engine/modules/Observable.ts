import { createListeners } from '@vop/platform';

export interface ObservableDefinition {
  getter(): unknown;
  /** Returns the value of an entry, or of a field within it. `ids` is the path. */
  getById?(ids: string[]): unknown;
}

/** A value that screens can subscribe to. Its owner reports changes. */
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

  /** Increases with every change. Comparing values would miss changes in place. */
  getVersion = (): number => this.version;

  /** The observable of an entry. */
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
