import { deviceStorage } from '@vop/platform';
import { merge } from 'es-toolkit';
import { get } from 'es-toolkit/compat';

const STORAGE_KEY = 'LOCAL_STORAGE_MANAGER';

type ExperimentValues = Record<string, unknown>;

/** The values as of the last load. */
const loaded: ExperimentValues = {};

async function readStored(): Promise<ExperimentValues | undefined> {
  const text = await deviceStorage.getItem(STORAGE_KEY);
  return text ? JSON.parse(text) : undefined;
}

const store = (values: ExperimentValues) => deviceStorage.setItem(STORAGE_KEY, JSON.stringify(values));

/** Developers go on without their overrides when the device does not give them. */
async function logFailure(message: string, work: () => Promise<void>): Promise<void> {
  try {
    await work();
  } catch (error) {
    console.log(message, error);
  }
}

/** Experiment values that a developer or a test has set on this device. */
export const LocalExperimentManager = {
  loadLocalExperiments: () =>
    logFailure('FAILED LOAD LOCAL EXPERIMENTS', async () => {
      Object.assign(loaded, await readStored());
    }),
  didLocalExperimentsLoaded: () => Object.keys(loaded).length > 0,
  getLocalExperiments: () => loaded,
  /** `a.b` gives the value of that name, or else the value `b` within `a`. */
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
