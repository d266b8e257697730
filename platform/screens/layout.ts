/*
 * Builds the plain objects that describe screens and the stacks and tabs around them. Children are
 * passed in ready-made, so a tree grows from the inside out, and whatever has no id of its own
 * gets a generated one.
 */
import type { PropsOf } from './screenProps.ts';
import type { Layout, Options } from './types.ts';

let count = 0;
/**
 * All types share one counter, so `stack([screen('A')])` yields "screen-1" and then "stack-2".
 */
export const newId = (type: Layout['type']) => `${type}-${++count}`;

interface Details {
  id?: string;
  options?: Options;
}

/** `passProps` can be left out if none are required. */
type ScreenDetails<Props> =
  Partial<Props> extends Props
    ? [details?: Details & { passProps?: Props }]
    : [details: Details & { passProps: Props }];

const container = (type: 'stack' | 'tabs', children: Layout[], { id, options }: Details): Layout => ({
  type,
  id: id ?? newId(type),
  data: { options },
  children,
});

export const layout = {
  screen<Id extends string>(name: Id, ...[details]: ScreenDetails<PropsOf<Id>>): Layout {
    const { id, options, passProps } = details ?? {};
    return {
      type: 'screen',
      id: id ?? newId('screen'),
      data: { name, passProps: passProps as Record<string, unknown> | undefined, options },
      children: [],
    };
  },
  stack: (children: Layout[], details: Details = {}) => container('stack', children, details),
  tabs: (stacks: Layout[], details: Details = {}) => container('tabs', stacks, details),
};
