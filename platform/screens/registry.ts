import type { ComponentType } from 'react';
import type { Options, ScreenComponent } from './types.ts';

/** The loaded code of a screen, with the options that it brings. */
export interface Code {
  component: ComponentType<any>;
  options: Options;
}

const generators = new Map<string, () => ScreenComponent>();
const components = new Map<string, ScreenComponent>();
/** Names that the resolver has registered when asked for them. Another resolver starts without them. */
const resolved = new Set<string>();
let resolver: ((name: string) => void) | undefined;
let asked: string | undefined;

export function register(name: string, generator: () => ScreenComponent) {
  generators.set(name, generator);
  components.delete(name);
  if (name === asked) resolved.add(name);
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
  const before = asked;
  asked = name;
  try {
    resolver?.(name);
  } finally {
    asked = before;
  }
}

const Empty = () => null;

/** The component of that name; an empty one with an error on the console if nobody registers the name. */
export function findComponent(name: string): ScreenComponent {
  if (!generators.has(name)) resolve(name);
  const generator = generators.get(name);
  if (!generator) {
    console.error(`No screen is registered as "${name}"`);
    return Empty;
  }
  // A generator may make a new class at each call, which React would take for another component.
  const component = components.get(name) ?? generator();
  components.set(name, component);
  return component;
}

/**
 * Fetches the code of a screen. The registered component itself is drawn, not what `preload` gives: a wrapper copies
 * `preload` from what it wraps, and would be lost.
 */
export async function loadScreen(name: string): Promise<Code> {
  const component = findComponent(name);
  const { options = component.options } = component.preload ? await component.preload() : component;
  return { component, options: (typeof options === 'function' ? options() : options) ?? {} };
}
