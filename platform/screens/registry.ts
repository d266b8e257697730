import type { ComponentType } from 'react';
import type { Options, ScreenComponent } from './types.ts';

/** A screen's loaded component and its default options. */
export interface ScreenCode {
  component: ComponentType<any>;
  options: Options;
}

const generators = new Map<string, () => ScreenComponent>();
const components = new Map<string, ScreenComponent>();
/** Names that the resolver has registered. Forgotten when the resolver is replaced. */
const resolved = new Set<string>();
let resolver: ((name: string) => void) | undefined;
let resolving: string | undefined;

export function register(name: string, generator: () => ScreenComponent) {
  generators.set(name, generator);
  components.delete(name);
  if (name === resolving) resolved.add(name);
  else resolved.delete(name);
}

export function setResolver(resolve?: (name: string) => void) {
  for (const name of resolved) {
    generators.delete(name);
    components.delete(name);
  }
  resolved.clear();
  resolver = resolve;
}

function resolve(name: string) {
  const before = resolving;
  resolving = name;
  try {
    resolver?.(name);
  } finally {
    resolving = before;
  }
}

const Empty = () => null;

/** Returns an empty component and logs an error if the name isn't registered. */
export function findComponent(name: string): ScreenComponent {
  if (!generators.has(name)) resolve(name);
  const generator = generators.get(name);
  if (!generator) {
    console.error(`No screen is registered as "${name}"`);
    return Empty;
  }
  // Cached, because a generator may create a new class on each call, and React would remount the screen.
  const component = components.get(name) ?? generator();
  components.set(name, component);
  return component;
}

/**
 * Loads a screen's code. Returns the registered component, not the result of `preload`: wrappers copy `preload` from
 * the component inside, so its result lacks the wrapper.
 */
export async function loadScreen(name: string): Promise<ScreenCode> {
  const component = findComponent(name);
  const { options = component.options } = component.preload ? await component.preload() : component;
  return { component, options: (typeof options === 'function' ? options() : options) ?? {} };
}
