type Values<R> = { [K in keyof R]: R[K] extends Maybe<infer T> ? T : never };

/** A value that may be missing. null and undefined count as missing, "" doesn't. */
export class Maybe<T> {
  static readonly Nothing: Maybe<never> = new Maybe<never>(null);

  private constructor(private readonly value: T | null) {}

  static Something<T>(value: T): Maybe<T> {
    return new Maybe(value);
  }

  static fromValue<T>(value: T | null | undefined): Maybe<T> {
    return new Maybe(value ?? null);
  }

  /** Combines several values into a record. Nothing if any of them is missing. */
  static compose<R extends Record<string, Maybe<any>>>(parts: R): Maybe<Values<R>> {
    const values = Object.entries(parts).map(([key, part]) => [key, part.value] as const);
    return values.some(([, value]) => value === null)
      ? Maybe.Nothing
      : Maybe.Something(Object.fromEntries(values) as Values<R>);
  }

  inCaseOf<N, S>(cases: { Nothing(): N; Something(value: T): S }): N | S {
    return this.value === null ? cases.Nothing() : cases.Something(this.value);
  }

  orElse<F>(fallback: F): T | F {
    return this.value ?? fallback;
  }

  map<R>(change: (value: T) => R | null | undefined): Maybe<R> {
    return this.flatMap((value) => Maybe.fromValue(change(value)));
  }

  flatMap<R>(change: (value: T) => Maybe<R>): Maybe<R> {
    return this.inCaseOf({ Nothing: () => Maybe.Nothing, Something: change });
  }
}
