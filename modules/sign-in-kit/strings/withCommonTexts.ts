import type { Strings } from '@vop/localization';
import type { Texts } from './en.ts';

type Tables<Key extends string> = Record<string, () => Promise<{ default: Strings<Key> }>>;

const commonTables = import.meta.glob<typeof import('./en.ts')>('./??.ts');

/** Adds the texts that both sign-in modules share to a module's own tables. The module's own texts take precedence. */
export const withCommonTexts = <Key extends string>(tables: Tables<Key>): Tables<Key | keyof Texts> =>
  Object.fromEntries(
    Object.entries(tables).map(([file, load]) => [
      file,
      async () => {
        const [common, own] = await Promise.all([(commonTables[file] ?? commonTables['./en.ts']!)(), load()]);
        return { default: { ...common.default, ...own.default } };
      },
    ]),
  );
