/*
 * Assembles a logger for a named app from the shared host record, a reporter and the remaining
 * options.
 */
import { env, initializeGlobal } from './hostRecord.ts';
import { LoadmonLogger, type LoadmonOptions } from './LoadmonLogger.ts';
import { type BiLoggerFactory, LoadmonReporter } from './LoadmonReporter.ts';
import { presetLoader } from './presets.ts';

const DEFAULT_APP_VERSION = '0.0.0';

/** Returns undefined if the name is empty. */
export function create(
  appName: string,
  options: LoadmonOptions & { biLoggerFactory?: BiLoggerFactory } = {},
): LoadmonLogger | undefined {
  if (!appName) return undefined;
  // `a.b` becomes `a-b`. The shared record and the logger both use this form, so lookups in the
  // record need it too.
  const name = appName.replaceAll('.', '-');
  initializeGlobal(name);
  const { biLoggerFactory, ...loggerOptions } = options;
  const reporter = LoadmonReporter.create({ biLoggerFactory, preset: presetLoader(options.presetType) });
  return new LoadmonLogger(name, env().__CI_APP_VERSION__ ?? DEFAULT_APP_VERSION, reporter, loggerOptions);
}
