import type { PropsOf } from './screenProps.ts';
import type { Layout, Options } from './types.ts';

let made = 0;
export const newId = (type: Layout['type']) => `${type}-${++made}`;

interface Own {
  id?: string;
  options?: Options;
}

/** `passProps` can be left out if none are required. */
type OwnOfScreen<Props> =
  Partial<Props> extends Props ? [own?: Own & { passProps?: Props }] : [own: Own & { passProps: Props }];

const container = (type: 'stack' | 'tabs', children: Layout[], { id, options }: Own): Layout => ({
  type,
  id: id ?? newId(type),
  data: { options },
  children,
});

export const layout = {
  screen<Id extends string>(name: Id, ...[own]: OwnOfScreen<PropsOf<Id>>): Layout {
    const { id, options, passProps } = own ?? {};
    return {
      type: 'screen',
      id: id ?? newId('screen'),
      data: { name, passProps: passProps as Record<string, unknown> | undefined, options },
      children: [],
    };
  },
  stack: (children: Layout[], own: Own = {}) => container('stack', children, own),
  tabs: (stacks: Layout[], own: Own = {}) => container('tabs', stacks, own),
};
