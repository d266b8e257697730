import x from '../pictures/x.svg';

/** Packages that load assets merge their names in here. */
export interface IconAssets {
  x: number;
}
export interface AssetGroups {
  icons: IconAssets;
}

export interface AssetRegistry {
  /** Keeps getters as getters, so that a picture is only loaded when its name is read. */
  loadAssetsGroup(name: string, record: object): void;
  /** `group` can be a path, such as "icons.general". */
  getAsset(name: string, group?: string): unknown;
}

type Group = Record<string, unknown>;

const groups: Group = { icons: { x } };

export const Assets = Object.defineProperties(groups, {
  loadAssetsGroup: {
    value: (name: string, record: object) => {
      groups[name] ??= {};
      Object.defineProperties(groups[name], Object.getOwnPropertyDescriptors(record));
    },
  },
  getAsset: {
    value: (name: string, group = '') => {
      const path = group ? `${group}.${name}` : name;
      return path.split('.').reduce<unknown>((found, key) => (found as Group | undefined)?.[key], groups);
    },
  },
}) as unknown as AssetGroups & AssetRegistry;
