/*
 * Demonstrates the picker as a sheet opened by a button, and its cards on their own. The caller
 * holds the selection: a press stores the card's index, and the next render marks that card as
 * selected.
 */
import { Assets, Button, View } from '@vop/controls';
import { useState } from 'react';
import { VisualPicker, type VisualPickerCard } from './VisualPicker.tsx';

/**
 * The encoding is needed because a raw `#` from the color would end the data and start a URL
 * fragment.
 */
const drawing = (color: string) => ({
  uri: `data:image/svg+xml,${encodeURIComponent(
    `<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="${color}"/><circle cx="80" cy="50" r="28" fill="white"/></svg>`,
  )}`,
});
const layouts = ['Classic', 'Modern', 'Playful', 'Bold', 'Quiet'];
/**
 * Needs at least as many entries as `layouts`, because each card takes its color by index.
 */
const colors = ['#f6c667', '#8fb7ff', '#bd317c', '#2f5d50', '#9fb0c8'];

export const Sheet = () => {
  const [visible, setVisible] = useState(false);
  const [chosen, setChosen] = useState(0);
  const items = layouts.map(
    (title, index): VisualPickerCard => ({
      title,
      imageSource: drawing(colors[index]!),
      selected: index === chosen,
      onPress: () => setChosen(index),
    }),
  );
  return (
    <>
      <Button label="Choose a layout" onPress={() => setVisible(true)} />
      <VisualPicker visible={visible} onDismiss={() => setVisible(false)} items={items} />
    </>
  );
};
export const Cards = () => (
  <View row style={{ gap: 16 }}>
    <VisualPicker.Item width={100} height={90} title="Classic" imageSource={drawing('#f6c667')} onPress={() => {}} />
    <VisualPicker.Item
      width={100}
      height={90}
      selected
      title="Packaged"
      imageSource={Assets.illustrations.defaultAvatar}
      onPress={() => {}}
    />
  </View>
);
