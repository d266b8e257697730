/** Runs code of a module. If it throws or rejects, logs the error with the module's name and returns undefined. */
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

/** The names of all properties, including the methods and getters of an object's class. */
function propertyNames(declaration: object): string[] {
  const parent = Object.getPrototypeOf(declaration);
  const inherited = parent && parent !== Object.prototype ? propertyNames(parent) : [];
  return [...inherited, ...Object.getOwnPropertyNames(declaration)].filter((name) => name !== 'constructor');
}

/** Copies a declaration and wraps its functions in `callModule`, for example a tab's icon or a link's screens. */
export const guardFunctions = <T extends object>(moduleName: string, declaration: T): T =>
  Object.fromEntries(
    propertyNames(declaration).map((name) => {
      const value: unknown = declaration[name as keyof T];
      return typeof value === 'function'
        ? [name, (...args: unknown[]) => callModule(moduleName, name, () => value.apply(declaration, args))]
        : [name, value];
    }),
  ) as T;
