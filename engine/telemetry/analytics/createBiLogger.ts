import { whenIdle } from '@vop/platform';
import { isNotNil, pickBy } from 'es-toolkit';
import { getEngine, getHosts } from '../../core/index.ts';
import { outboxOf } from './Outbox.ts';
import { postBiBatch } from './postBiBatch.ts';

type Fields = Record<string, unknown>;

/** Throws at an event that must not be sent. */
type Validator = (event: Fields) => void;

interface Options {
  src: number | string;
  /** The endpoint on the collection service. */
  path: string;
  /** Sent with every event. */
  defaults: Fields;
  /** Sends nothing, as on build agents. */
  isTest?: boolean;
  isUnderE2ETest?: boolean;
}

export interface BiLogger {
  /** Completes when the event is on the device or, without batching, when it is sent. */
  log(event: Fields): Promise<void>;
  updateDefaults(fields: Fields): void;
  addValidator(validator: Validator): void;
}

const LOAD_MONITOR_SRC = 72;
const BI_AGGREGATION_EXPERIMENT_NAME = 'specs.vhk.BiEventAggregation';

/** Milliseconds that a single event may wait: many come while the app starts, and each request would hold it up. */
const PATIENCE = 1000;

const biUrlGen = (path: string): string => `${getHosts().analytics}/${path}`;

/** Judged for every event: early in the start there is no engine yet, and then events leave one by one. */
function isBatching(src: Options['src']): boolean {
  const engine = getEngine();
  if (!engine) return false;
  return src === LOAD_MONITOR_SRC || engine.state.experiments.isEnabled(BI_AGGREGATION_EXPERIMENT_NAME);
}

/** Sends the events of one analytics source. */
export function createBiLogger({ src, path, defaults, isTest, isUnderE2ETest }: Options): BiLogger {
  const url = biUrlGen(path);
  const outbox = isTest || isUnderE2ETest ? undefined : outboxOf(path, url);
  const validators: Validator[] = [];
  let currentDefaults = defaults;

  return {
    async log(event) {
      const fields = { ...currentDefaults, ...event };
      for (const validate of validators) validate(fields);
      if (!outbox) return;
      const record = { timestamp: new Date().toISOString(), data: pickBy(fields, isNotNil) };
      if (isBatching(src)) return outbox.add(record);
      await whenIdle(PATIENCE);
      await postBiBatch(url, [record]);
    },
    updateDefaults(changed) {
      currentDefaults = { ...currentDefaults, ...changed };
    },
    addValidator: (validator) => void validators.push(validator),
  };
}
