/**
 * Builds a typed logger class from a list of event numbers and names. A logger is created from a
 * factory, on which it first sets the default source and from which it then requests a sender.
 * Each generated method passes its event number and the given fields to that sender.
 */
export type EventFields = Record<string, unknown>;

export interface EventSender {
  log(event: EventFields, context?: unknown): unknown;
}

export interface LoggerFactory {
  updateDefaults(defaults: EventFields): unknown;
  logger(options: EventFields): EventSender;
}

export interface FactoryHolder {
  factory(options: EventFields): LoggerFactory;
}

/** A logger factory may also have a member called "factory", so this checks the type. */
const isFactoryHolder = (holder: object): holder is FactoryHolder =>
  'factory' in holder && typeof holder.factory === 'function';

type EventMethods<Name extends string> = Record<Name, (fields?: EventFields) => unknown>;

const SRC = 67;
const ENDPOINT = 'hubkit';

class BaseLogger {
  readonly bi: EventSender;
  readonly util = {
    updateDefaults: (defaults: EventFields): this => {
      this.biLoggerClientFactoryInstance.updateDefaults(defaults);
      return this;
    },
    log: (event: EventFields, context?: unknown) => this.bi.log(event, context),
  };

  constructor(readonly biLoggerClientFactoryInstance: LoggerFactory) {
    // Runs before a caller's own defaults, which are applied once the logger exists.
    biLoggerClientFactoryInstance.updateDefaults({ src: SRC });
    this.bi = biLoggerClientFactoryInstance.logger({ endpoint: ENDPOINT });
  }
}

/** Creates a logger class with a method for each event, and functions that configure and create the logger. */
export function createCatalogue<Name extends string>(events: readonly (readonly [evid: number, name: Name])[]) {
  // A new class for each call keeps the methods of different catalogues apart.
  class EventLogger extends BaseLogger {}
  for (const [evid, name] of events) {
    // Properties defined this way can't be redefined, so a name that occurs twice throws a
    // TypeError.
    Object.defineProperty(EventLogger.prototype, name, {
      value(this: EventLogger, fields?: EventFields) {
        return this.bi.log({ evid, ...fields });
      },
    });
  }
  // The cast is needed because TypeScript can't see methods that are added in a loop.
  const Logger = EventLogger as new (factory: LoggerFactory) => EventLogger & EventMethods<Name>;
  const initCustomLogger = (factory: LoggerFactory) => new Logger(factory);

  return {
    Logger,
    initCustomLogger,
    getLoggerConf: () => ({ src: SRC, endpoint: ENDPOINT }),
    default:
      (holder: LoggerFactory | FactoryHolder) =>
      ({ defaults, ...options }: EventFields & { defaults?: EventFields } = {}) => {
        // Options can replace the endpoint for the factory, but `BaseLogger` still requests its
        // sender with the fixed one.
        const factory = isFactoryHolder(holder) ? holder.factory({ endpoint: ENDPOINT, ...options }) : holder;
        const logger = initCustomLogger(factory);
        return defaults ? logger.util.updateDefaults(defaults) : logger;
      },
  };
}
