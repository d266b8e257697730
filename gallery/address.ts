/*
 * Converts between the URL's hash and a component with its chosen options. A hash without a
 * component, such as an empty one, falls back to the first example.
 */
import { examples } from './examples.ts';
import type { Choice } from './switches.ts';

// Makes pages of the gallery linkable: "#ui-lib/Avatar?system=ios&direction=rtl".

export function readAddress() {
  const [component, query] = location.hash.slice(1).split('?');
  return {
    component: component || Object.keys(examples)[0]!,
    choice: Object.fromEntries(new URLSearchParams(query)) as Choice,
  };
}

export function addressOf(component: string, choice: Choice) {
  const query = new URLSearchParams(choice);
  return query.size > 0 ? `#${component}?${query}` : `#${component}`;
}
