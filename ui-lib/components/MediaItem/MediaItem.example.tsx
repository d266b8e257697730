/*
 * Shows the thumbnail plain, selectable, removable, with badges and with elements on top. The
 * interactive examples keep the state themselves, since the item only reports presses and draws
 * what it is given.
 */
import { Assets, Colors, View } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import wide from '../Gallery/examplePhotos/wide.webp?url&no-inline';
import { MediaItem } from './MediaItem.tsx';

const { general } = Assets.icons;
const source = { uri: wide };
const Row = ({ children }: { children: ReactNode }) => (
  <View row style={{ flexWrap: 'wrap', gap: 12, padding: 4 }}>
    {children}
  </View>
);

export const Defaults = () => <MediaItem source={source} />;
export function Selectable() {
  const [selected, setSelected] = useState([true, false]);
  // Copies the array with one value flipped: from [true, false], pressing index 1 gives [true,
  // true].
  const toggle = (pressed: number) => setSelected(selected.map((value, index) => (index === pressed ? !value : value)));
  return (
    <Row>
      {selected.map((value, index) => (
        <MediaItem
          // biome-ignore lint/suspicious/noArrayIndexKey: the order never changes.
          key={index}
          source={source}
          accessibilityLabel={`Picture ${index + 1}`}
          elements={[{ checkbox: { value, onValueChange: () => toggle(index) } }]}
          onPress={() => toggle(index)}
        />
      ))}
    </Row>
  );
}
/**
 * The count is the only state: adding takes it from 1 to 2, and dismissing any picture takes it
 * back. The add button stays even at 0.
 */
export function DismissAndAdd() {
  const [count, setCount] = useState(1);
  return (
    <Row>
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: the items are all the same.
        <MediaItem key={index} size={80} source={source} onDismiss={() => setCount(count - 1)} />
      ))}
      <MediaItem size={80} addNew={() => setCount(count + 1)} />
    </Row>
  );
}
export const Badges = () => (
  <Row>
    <MediaItem source={source} duration="1:05" />
    <MediaItem source={source} gif />
  </Row>
);
/**
 * No element sets a position, so each takes the default of its kind, such as top right for the
 * label and bottom left for the icon.
 */
export const Elements = () => (
  <Row>
    <MediaItem
      source={source}
      elements={[
        { label: { text: 'New' } },
        { icon: { source: general.time } },
        { button: { iconSource: general.visible, iconStyle: { tintColor: Colors.white }, accessibilityLabel: 'Show' } },
      ]}
    />
    <MediaItem source={source} overlayType="solid" elements={[{ textualLabel: { text: '+12' } }]} />
  </Row>
);
