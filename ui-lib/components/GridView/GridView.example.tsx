/*
 * Shows grids of avatars and thumbnails, with text below or on top of the pictures.
 */
import { Assets, Image } from '@vop/controls';
import { GridView } from './GridView.tsx';

const names = ['Ann Lee', 'Grace Hopper', 'Ada Lovelace', 'Katherine Johnson', 'Mary Jackson', 'Dorothy Vaughan'];
const picture = Assets.illustrations.coverPlaceholder;

export const Defaults = () => <GridView items={names.map((name) => ({ title: name, avatar: { name } }))} />;
/**
 * The label covers the last of the six avatars, so it stands for further people.
 */
export const Avatars = () => (
  <GridView
    viewWidth={320}
    lastItemLabel={12}
    items={names.map((name) => ({ title: name, avatar: { name, useAutoColors: true } }))}
  />
);
/**
 * Only the height is given, since the grid sets the width: two columns in 320 with a gap of 16 are
 * 152 wide each.
 */
export const Thumbnails = () => (
  <GridView
    viewWidth={320}
    numColumns={2}
    items={names.slice(0, 4).map((name) => ({
      title: name,
      subtitle: 'Member',
      description: 'Since spring',
      alignToStart: true,
      itemSize: { height: 90 },
      thumbnail: { source: picture, borderRadius: 12 },
      onPress: () => {},
    }))}
  />
);
/**
 * Without an `itemSize`, the thumbnails are square. The title lies above the overlay because it is
 * drawn after it.
 */
export const OverlayText = () => (
  <GridView
    viewWidth={320}
    numColumns={2}
    items={names.slice(0, 2).map((name) => ({
      title: name,
      titleColor: '#ffffff',
      overlayText: true,
      thumbnail: { source: picture, borderRadius: 12 },
      renderOverlay: () => <Image source={Assets.icons.general.checkmark} />,
    }))}
  />
);
