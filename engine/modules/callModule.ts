import { mapValues } from 'es-toolkit';

/** Runs code of a module. If it throws or rejects, the error is logged with the module's name and the result is undefined. */
export function callModule<T>(moduleName: string, action: string, call: () => T): T | undefined {
  const report = (error: unknown): undefined => {
    console.error(`Module ${moduleName} threw error in ${action}`, error);
  };
  try {
    const result = call();
    return result instanceof Promise ? (result.catch(report) as T) : result;
  } catch (error) {
    return report(error);
  }
}

/** Wraps every function in a declaration in `callModule`, for example a tab's icon or a link's screens. */
export const guardFunctions = <T extends object>(moduleName: string, declaration: T): T =>
  mapValues(declaration, (value: unknown, name) =>
    typeof value === 'function'
      ? (...args: unknown[]) => callModule(moduleName, String(name), () => value.apply(declaration, args))
      : value,
  ) as T;
