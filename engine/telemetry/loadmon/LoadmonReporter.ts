/*
 * Delivers single events to an endpoint through a logger that the caller's factory supplies.
 * `create` returns either this reporter or what a registered replacement yields, so callers can
 * rely on just `factory` and `report`. A failed delivery ends in the console.
 */
import type { Item } from './dataItems.ts';
import type { Preset } from './presets.ts';

export interface BiLoggerFactory {
  logger(request: { endpoint: string; baseUrl?: string }): { log(event: Item): Promise<unknown> };
}

interface ReporterOptions {
  biLoggerFactory?: BiLoggerFactory;
  baseUrl?: string;
  /** The default endpoint. */
  endpoint?: string;
  preset: Preset;
}

type ReporterFactory = (options: Pick<ReporterOptions, 'preset'>) => Pick<LoadmonReporter, 'factory' | 'report'>;

let replacement: ReporterFactory | undefined;

export class LoadmonReporter {
  constructor(private readonly options: ReporterOptions) {}

  /** Replaces all reporters that are created from now on. */
  static setFactory(factory: ReporterFactory) {
    replacement = factory;
  }

  static create(options: ReporterOptions): ReturnType<ReporterFactory> {
    // A replacement gets the preset alone: `biLoggerFactory`, `baseUrl` and `endpoint` don't reach
    // it.
    return replacement ? replacement({ preset: options.preset }) : new LoadmonReporter(options);
  }

  get factory() {
    return this.options.biLoggerFactory;
  }

  /** Reports aren't awaited, so this only logs failures. */
  async report(event: Item, endpoint = this.options.endpoint ?? this.options.preset.nonPersistentEndpoint) {
    try {
      // Without a factory, the optional chain stops and the event is dropped without a message.
      await this.factory?.logger({ endpoint, baseUrl: this.options.baseUrl }).log(event);
    } catch (error) {
      console.error('[loadmon] Failed to send a report', error);
    }
  }
}
