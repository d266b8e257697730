export * from './core/index.ts';
export { run } from './core/run.ts';
export * from './navigation/index.ts';
export * from './state/index.ts';
export * from './telemetry/index.ts';
