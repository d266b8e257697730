import type { ComponentType } from 'react';

/** An example file exports one component for each state, named after the state. */
type Examples = Record<string, ComponentType>;

const files = import.meta.glob<Examples>(['../controls/**/*.example.tsx', '../ui-lib/**/*.example.tsx']);
const nameOf = (path: string) => path.replace(/^\.\.\/([^/]+)\/.*\/(.*)\.example\.tsx$/, '$1/$2');

/** By package and component, such as "controls/Dialog", because both packages have a Dialog. */
export const examples = Object.fromEntries(
  Object.entries(files)
    .map(([path, load]) => [nameOf(path), load] as const)
    .sort(([one], [other]) => one.localeCompare(other)),
);
