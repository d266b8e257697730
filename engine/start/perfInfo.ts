interface Run {
  context: string;
  label: string;
  startTime: number;
  duration: number;
}

let runs: Run[] = [];

/** Runs a routine and keeps how long it took, for tools outside the app. */
export async function executeInContext<T>(context: string, label: string, routine: () => Promise<T>): Promise<T> {
  const startTime = Date.now();
  try {
    return await routine();
  } finally {
    runs.push({ context, label, startTime, duration: Date.now() - startTime });
  }
}

export const getPerfInfo = (): Run[] => [...runs];

export const clearPerfInfo = (): void => {
  runs = [];
};
