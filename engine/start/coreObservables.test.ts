/*
 * Registers the core observables on real `Observable` objects, with a hand-made state and
 * connection listener. The map in `setUp` plays the registry: registration fills it and
 * `observableFn` reads from it. The tests then cover reading by id, how far an invalidation
 * spreads, and the connection callback.
 */
import { expect, test, vi } from 'vitest';
import { Observable, type ObservableDefinition } from '../modules/Observable.ts';
import { registerCoreObservables } from './coreObservables.ts';

function setUp() {
  const observables = new Map<string, Observable>();
  const site = { isMember: true, title: 'Bakery' };
  // Registration replaces this with a function that calls the listener it was given.
  let reportConnection = () => {};
  registerCoreObservables({
    engineState: { businesses: { ids: ['b1'], map: { b1: site } }, user: { isLoggedIn: true } } as never,
    registerObservable: (id: string, definition: ObservableDefinition) =>
      void observables.set(id, new Observable(id, definition)),
    networkConnectionListener: {
      isConnected: true,
      addConnectionListenerCallback: (listener) => {
        reportConnection = () => listener({} as never);
        return () => {};
      },
    },
    observableFn: (id) => observables.get(id),
  });
  return { observables, site, reportConnection: () => reportConnection() };
}

test('the list of businesses, each business and three of its fields are observable', () => {
  const { observables, site } = setUp();
  const businesses = observables.get('businesses')!;
  // `of('b1', 'isMember')` starts at the list and applies `stubbedId` twice, while `of()` reads
  // the list itself.
  const of = (...ids: string[]) => ids.reduce((part, id) => part.stubbedId(id), businesses).value;
  expect([of(), of('b1'), of('b1', 'isMember'), of('b2', 'isMember')]).toEqual([['b1'], site, true, undefined]);
  expect(() => of('b1', 'title')).toThrow("Trying to observe business with unsupported field 'title'");
  expect(() => of('a', 'b', 'c')).toThrow('Invalid ids passed to businesses observable: a, b, c');
});

test('a changed business only notifies the observers of that business and its fields', () => {
  const businesses = setUp().observables.get('businesses')!;
  const [list, business, field, other] = [vi.fn(), vi.fn(), vi.fn(), vi.fn()];
  businesses.subscribe(list);
  businesses.stubbedId('b1').subscribe(business);
  businesses.stubbedId('b1').stubbedId('website').subscribe(field);
  businesses.stubbedId('b2').subscribe(other);
  // The invalidation goes down from 'b1' but not up or sideways: the business and its `website`
  // get one call each, the list and 'b2' none.
  businesses.stubbedId('b1').invalidateDeep();
  expect([list, business, field, other].map(({ mock }) => mock.calls.length)).toEqual([0, 1, 1, 0]);
});

test('notifies observers when the connection changes', () => {
  const { observables, reportConnection } = setUp();
  const listener = vi.fn();
  observables.get('isNetworkConnected')!.subscribe(listener);
  // `isConnected` stays true in this stub, so the listener is called because of the invalidation
  // and not because of a new value.
  reportConnection();
  expect(listener).toHaveBeenCalledTimes(1);
});
