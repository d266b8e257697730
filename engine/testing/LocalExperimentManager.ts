import { deviceStorage } from '@vop/platform';
import { merge } from 'es-toolkit';
import { get } from 'es-toolkit/compat';

const STORAGE_KEY = 'LOCAL_STORAGE_MANAGER';

type ExperimentValues = Record<string, unknown>;

/** The values from the last load. */
const loaded: ExperimentValues = {};

async function readStored(): Promise<ExperimentValues | undefined> {
  const text = await deviceStorage.getItem(STORAGE_KEY);
  return text ? JSON.parse(text) : undefined;
}

const store = (values: ExperimentValues) => deviceStorage.setItem(STORAGE_KEY, JSON.stringify(values));

/** If reading or writing fails, the app continues without these values. */
async function logFailure(message: string, work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    console.log(message, error);
  }
}

/** Experiment values that developers and tests store on this device. `engine.state.experiments` doesn't use them. */
export const LocalExperimentManager = {
  loadLocalExperiments: () =>
    logFailure('FAILED LOAD LOCAL EXPERIMENTS', async () => {
      Object.assign(loaded, await readStored());
    }),
  didLocalExperimentsLoaded: () => Object.keys(loaded).length > 0,
  getLocalExperiments: () => loaded,
  /** "a.b" finds the value with this name, or the value "b" within "a". */
  getExperimentValue: (name: string): unknown => get(loaded, name),
  setExperiment: (name: string, value: unknown) =>
    logFailure('FAILED ADD LOCAL EXPERIMENT', async () => {
      await store(merge((await readStored()) ?? {}, { [name]: value }));
    }),
  removeExperiment: (name: string) =>
    logFailure('FAILED CLEAR LOCAL EXPERIMENT', async () => {
      const values = await readStored();
      if (!values) return;
      delete values[name];
      await store(values);
    }),
  clearAllLocalExperiments: () =>
    logFailure('FAILED CLEAR LOCAL EXPERIMENTS', () => deviceStorage.removeItem(STORAGE_KEY)),
};
