/*
 * Mirrors a logger's load, phase and interaction calls as intervals on the profiler's event stack.
 * `hijack` wraps the logger's methods, so that a call runs the reporter's method first and then
 * the original. Start methods push an event under an id that the matching end method rebuilds from
 * its own arguments, so both calls need the same name and app.
 */
import { type ProfilerEvent, PurgoInstrumentsEventStack } from '@vop/platform';
import type { LoadmonLogger } from './LoadmonLogger.ts';

const OPERATIONS = [
  'appLoadStarted',
  'appLoaded',
  'appLoadingPhaseStart',
  'appLoadingPhaseFinish',
  'interactionStarted',
  'interactionEnded',
] as const;

type Operation = (typeof OPERATIONS)[number];

/** An app id, or a record that contains it. Defaults to the reporter's own app. */
type AppIdentifier = string | { appId?: string };

interface Options {
  appId: string;
  appVersion: string;
  eventStack?: PurgoInstrumentsEventStack;
  transformEvent?: (event: ProfilerEvent) => ProfilerEvent;
}

const CATEGORIES = { LOAD: 'App Load', INTERACTION: 'App Interaction' } as const;

const MODULE_PHASES = { 'createModule: ': 'Create Module', 'initModule: ': 'Init Module' };

/** Gives all modules' phases the same name, with the module in the details. */
function defaultEventTransformer(event: ProfilerEvent): ProfilerEvent {
  if (event.category !== CATEGORIES.LOAD) return event;
  const phase = Object.entries(MODULE_PHASES).find(([prefix]) => event.name.startsWith(prefix));
  if (!phase) return event;
  const [prefix, name] = phase;
  // `createModule: auth` becomes the name `Create Module` with the details `auth`. The id stays as
  // it was, because the finish call pops the interval by that id.
  return { ...event, name, details: event.name.slice(prefix.length) };
}

/** Forwards a logger's measurements to the profiler of end-to-end tests. */
export class PurgoInstrumentsReporter implements Record<Operation, (...args: never[]) => void> {
  static readonly CATEGORIES = CATEGORIES;
  static readonly defaultEventTransformer = defaultEventTransformer;

  private readonly stack: PurgoInstrumentsEventStack;

  constructor(private readonly options: Options) {
    this.stack = options.eventStack ?? new PurgoInstrumentsEventStack();
    // An interval popped because of a collision ends as `cancelled`, which tells it apart from
    // those that `end` completes.
    this.stack.on('collision', ({ id }) => this.stack.pop(id).endInterval('cancelled'));
  }

  appLoadStarted(app?: AppIdentifier) {
    const name = this.appId(app);
    this.begin({ id: `load:${name}`, category: CATEGORIES.LOAD, name });
  }

  appLoaded(app?: AppIdentifier) {
    this.end(`load:${this.appId(app)}`, 'finished loading');
  }

  appLoadingPhaseStart(name: string, app?: AppIdentifier) {
    this.begin({ id: `load:${this.appId(app)}:${name}`, category: CATEGORIES.LOAD, name });
  }

  appLoadingPhaseFinish(name: string, app?: AppIdentifier) {
    this.end(`load:${this.appId(app)}:${name}`);
  }

  interactionStarted(name: string) {
    const { appId } = this.options;
    // The app id serves as the name and the interaction goes into the details, so an app's
    // interactions share one name.
    this.begin({ id: `interaction:${appId}:${name}`, category: CATEGORIES.INTERACTION, name: appId, details: name });
  }

  interactionEnded(name: string) {
    this.end(`interaction:${this.options.appId}:${name}`);
  }

  /** Makes the logger also call this reporter. */
  hijack(logger: Pick<LoadmonLogger, Operation>) {
    for (const operation of OPERATIONS) {
      // Must be read before the assignment below. Looked up later, it would be the wrapper itself,
      // which would then call itself without end.
      const original = logger[operation] as (...args: unknown[]) => unknown;
      const mirror = this[operation] as (...args: unknown[]) => void;
      Object.assign(logger, {
        [operation]: (...args: unknown[]) => {
          mirror.apply(this, args);
          // Passes on the original's result, so callers can still await the logger's promises.
          return original.apply(logger, args);
        },
      });
    }
  }

  private appId(app?: AppIdentifier): string {
    return (typeof app === 'string' ? app : app?.appId) ?? this.options.appId;
  }

  private begin(event: ProfilerEvent) {
    // A custom `transformEvent` replaces the default instead of running after it. It has to keep
    // the id, since `end` pops the untransformed one.
    const shown = (this.options.transformEvent ?? defaultEventTransformer)(event);
    this.stack.push(shown).beginInterval(shown.details);
  }

  private end(id: string, message?: string) {
    this.stack.pop(id).endInterval('completed', message);
  }
}
