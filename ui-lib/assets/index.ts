import { Assets } from '@vop/controls';
import { animations } from './animations/index.ts';
import { appIcons, logos } from './brands.ts';
import { components } from './componentPictures.ts';
import { icons } from './icons.ts';
import { illustrations, placeholders, visuals } from './illustrations.ts';

const groups = { animations, appIcons, components, icons, illustrations, logos, placeholders, visuals };

type Icons = typeof icons;
export type PictureGroups = Omit<typeof groups, 'icons'>;

declare module '@vop/controls' {
  interface IconAssets extends Icons {}
  interface AssetGroups extends PictureGroups {}
}

/** Fills `Assets` with all pictures and animations by group and name. Their files load when they are first shown. */
export function registerAssets() {
  for (const [name, group] of Object.entries(groups)) Assets.loadAssetsGroup(name, group);
}
