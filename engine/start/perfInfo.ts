interface Run {
  context: string;
  label: string;
  startTime: number;
  duration: number;
}

let runs: Run[] = [];

/** Runs a function and records how long it takes, for external tools. */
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
