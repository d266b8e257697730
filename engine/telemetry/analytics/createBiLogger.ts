import { whenIdle } from '@vop/platform';
import { isNotNil, pickBy } from 'es-toolkit';
import { getHosts } from '../../base/hosts.ts';
import type { ReportedState } from '../ReportedState.ts';
import { outboxOf } from './Outbox.ts';
import { postBiBatch } from './postBiBatch.ts';

type Fields = Record<string, unknown>;

/** Throws if an event must not be sent. */
type Validator = (event: Fields) => void;

interface Options {
  src: number | string;
  /** The endpoint of the analytics server. */
  path: string;
  /** Fields to add to every event. */
  defaults: Fields;
  /** Disables sending, for example on build agents. */
  isTest?: boolean;
  isUnderE2ETest?: boolean;
  /** Called for every event. Returns undefined early in the start. Events aren't batched then. */
  getState: () => Pick<ReportedState, 'experiments'> | undefined;
}

export interface BiLogger {
  /** Resolves when the event is stored or, without batching, when it is sent. */
  log(event: Fields): Promise<void>;
  updateDefaults(fields: Fields): void;
  addValidator(validator: Validator): void;
}

const LOAD_MONITOR_SRC = 72;
const BATCHING = 'specs.vhk.BiEventAggregation';
const BACKGROUND_TASK = 'specs.vhk.useBackgroundTaskForBi';

/** How long a single event may be delayed, in milliseconds. Sending them during the start would slow it down. */
const MAX_EVENT_DELAY = 1000;

const biUrlGen = (path: string): string => `${getHosts().analytics}/${path}`;

/** Creates a logger for one analytics source. */
export function createBiLogger({ src, path, defaults, isTest, isUnderE2ETest, getState }: Options): BiLogger {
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
      const experiments = getState()?.experiments;
      if (experiments && (src === LOAD_MONITOR_SRC || experiments.isEnabled(BATCHING))) {
        return outbox.add(record, experiments.isEnabled(BACKGROUND_TASK));
      }
      await whenIdle(MAX_EVENT_DELAY);
      await postBiBatch(url, [record]);
    },
    updateDefaults(changed) {
      currentDefaults = { ...currentDefaults, ...changed };
    },
    addValidator: (validator) => void validators.push(validator),
  };
}
