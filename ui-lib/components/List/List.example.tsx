/*
 * Previews of the list components, grouped by what they demonstrate: sizes, parts on either side,
 * texts, themes, separators and states. Most of them put several rows on a `Sheet`, so that
 * alignment between rows can be compared. Handlers do nothing except where a preview keeps state
 * of its own, as `Expandable` and `Dragged` do.
 */
import { Assets, Colors, Spacings, Text, View } from '@vop/controls';
import { type ReactNode, useState } from 'react';
import { ConnectionSwitch } from '../../screenShell/previewConnection.tsx';
import { ThemeView } from '../../style/ThemeView.tsx';
import { List } from './List.ts';

const { general } = Assets.icons;
/**
 * The constants come from the component itself, so a preview that loops over them picks up new
 * sizes and separator modes without a change here.
 */
const { itemSizes, separatorModes, preset } = List.Item;
/**
 * The picture is embedded and needs no network. Encoding is required because a bare `#`, as in the
 * fill colors, would start the URL's fragment and cut the image off. Its 160 × 100 format isn't
 * square, which makes cropping in thumbnails visible.
 */
const picture = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="#f6c667"/><circle cx="80" cy="50" r="28" fill="#8a4f2b"/></svg>',
  )}`,
};
/**
 * Passed where a row should look and behave as pressable; rows without it leave presses to the
 * views around them.
 */
const open = () => {};

/**
 * The border marks where the rows end, since white rows would blend into a white page.
 */
const Sheet = ({ children }: { children: ReactNode }) => (
  <View style={{ borderWidth: 1, borderColor: Colors.grey60, backgroundColor: Colors.white }}>{children}</View>
);

export const Defaults = () => <List.Item title="Sunflower Bakery" />;
/**
 * The size serves as key and title. The `xsmall` row gets no subtitle, the others show two lines.
 */
export const Sizes = () => (
  <Sheet>
    {Object.values(itemSizes).map((size) => (
      <List.Item
        key={size}
        itemSize={size}
        title={size}
        subtitle={size === 'xsmall' ? undefined : 'Two lines of text'}
        onPress={open}
      />
    ))}
  </Sheet>
);
/**
 * Shows what can stand before the texts: an avatar, an icon, a normal and a wide thumbnail, and
 * the drag handle. The sizes vary along with the number of text lines, from one in the small rows
 * to three in the large one.
 */
export const LeftParts = () => (
  <Sheet>
    <List.Item
      itemSize="medium"
      avatar={{ name: 'Ann Lee', useAutoColors: true }}
      title="Ann Lee"
      subtitle="Owner"
      onPress={open}
    />
    <List.Item itemSize="small" icon={general.mail} iconColor={Colors.primary} title="Mail" onPress={open} />
    <List.Item itemSize="medium" thumbnail={picture} title="Sunflower" subtitle="24 pieces" onPress={open} />
    <List.Item
      itemSize="large"
      wideThumbnail
      thumbnail={picture}
      title="Sunflower"
      subtitle="24 pieces"
      description="Baked this morning"
      onPress={open}
    />
    <List.Item itemSize="small" draggable title="To be moved" />
  </Sheet>
);
/**
 * Shows what can stand after the texts. `button` takes one object or an array. The German row has
 * long button labels next to a label, to show what happens when texts and buttons compete for one
 * line; in a narrow row the buttons move to a second one.
 */
export const RightParts = () => (
  <Sheet>
    <List.Item itemSize="small" title="Leads on" showAccessoryIndicator onPress={open} />
    <List.Item itemSize="small" title="Chosen" showCheckmark onPress={open} />
    <List.Item itemSize="small" title="On its way" showLoader />
    <List.Item itemSize="small" title="Notices" toggle={{ value: true }} />
    <List.Item itemSize="small" title="Agreed" checkbox={{}} />
    <List.Item itemSize="small" title="One of several" radioButton={{ selected: true }} />
    <List.Item itemSize="small" title="Invite" button={[{ label: 'Later', outline: true }, { label: 'Invite' }]} />
    <List.Item
      itemSize="small"
      title="Speisekarte"
      label="Entwurf"
      button={[{ label: 'Zurücksetzen', outline: true }, { label: 'Veröffentlichen' }]}
    />
    <List.Item
      itemSize="small"
      title="Recent search"
      button={{ iconSource: general.time, accessibilityLabel: 'Search again' }}
    />
    <List.Item itemSize="small" title="Orders" badgeText={3} label="New" showAccessoryIndicator onPress={open} />
  </Sheet>
);
/**
 * Combines texts with labels and badges. `label` accepts a string, an object with a preset, or a
 * mixed array of both. `titleLines={0}` lifts the limit on lines, so that row grows with its
 * title. The disabled row has an `onPress` on purpose, to show that it takes no presses even so.
 */
export const Texts = () => (
  <Sheet>
    <List.Item
      itemSize="medium"
      avatar={{ name: 'Grace Hopper', useAutoColors: true }}
      isNew
      title="Grace Hopper"
      subtitle="Could you send me the logo as a vector file, please?"
      accessoryLabel="10:45"
      badgeText={2}
      onPress={open}
    />
    <List.Item
      itemSize="medium"
      title="With a label"
      subtitle="In the second line"
      accessoryLabel="Now"
      label={['Draft', { text: 'Late', preset: 'critical' }]}
    />
    <List.Item title="As high as its content, which may be longer than one line" titleLines={0} />
    <List.Item
      itemSize="medium"
      title="Disabled"
      subtitle="Takes no presses"
      disabled
      avatar={{ name: 'A B' }}
      checkbox={{ value: true }}
      badgeText={3}
      onPress={open}
    />
    <List.Item
      itemSize="medium"
      title="Hidden"
      subtitle="Not shown to others"
      hidden
      icon={general.mail}
      onPress={open}
    />
  </Sheet>
);
/**
 * `useDarkTheme` is set on the rows, not on the sheet, so the dark background comes from the rows
 * themselves. The second row combines it with `disabled`.
 */
export const Dark = () => (
  <Sheet>
    <List.Item
      useDarkTheme
      itemSize="large"
      icon={general.mail}
      title="Title"
      subtitle="Subtitle"
      description="Description"
      accessoryLabel="10:45"
      showAccessoryIndicator
      onPress={open}
    />
    <List.Item useDarkTheme itemSize="small" avatar={{ name: 'A B' }} title="Disabled" disabled />
  </Sheet>
);
/**
 * One row per separator mode, titled with the mode's name. The icon gives the row a left part, so
 * it can be seen where the line starts in relation to icon and text.
 */
export const Separators = () => (
  <Sheet>
    {Object.values(separatorModes).map((mode) => (
      <List.Item key={mode} itemSize="small" separatorMode={mode} icon={general.time} title={mode} />
    ))}
    <List.Item itemSize="small" blocked title="Blocked time" />
  </Sheet>
);
/**
 * The row doesn't keep its own state or contain the details: the caller flips `isCollapsed` on a
 * press and renders the detail row below it. The last row shows the other preset, `ADD_NEW`, with
 * a smaller avatar.
 */
export const Expandable = () => {
  const [isCollapsed, setCollapsed] = useState(true);
  return (
    <Sheet>
      <List.Item
        itemSize="small"
        preset={preset.EXPANDABLE}
        isCollapsed={isCollapsed}
        title="Opening hours"
        onPress={() => setCollapsed(!isCollapsed)}
      />
      {!isCollapsed && <List.Item itemSize="small" title="Monday to Friday" accessoryLabel="9 to 5" />}
      <List.Item itemSize="medium" preset={preset.ADD_NEW} avatarSize="XSmall" title="Add a person" onPress={open} />
    </Sheet>
  );
};
/**
 * Only the second row, index 1, starts out selected, so both states are visible side by side.
 * `useCustomTheme` goes with the surrounding `ThemeView`.
 */
export const MultiSelect = () => (
  <ThemeView themeId="bakery">
    <Sheet>
      {['Ann Lee', 'Mary Ann Lee', 'Grace Hopper'].map((name, index) => (
        <List.Item
          key={name}
          itemSize="medium"
          multiSelectMode
          useCustomTheme
          selected={index === 1}
          avatar={{ name, useAutoColors: true }}
          title={name}
        />
      ))}
    </Sheet>
  </ThemeView>
);
/**
 * Places headers between items, first the default type and then the `date` type with an action.
 * The last label is long, to show how it shares the line with its action.
 */
export const SectionHeaders = () => (
  <Sheet>
    <List.SectionHeader label="A" />
    <List.Item itemSize="small" title="Abacus" />
    <List.SectionHeader type="date" label="Today" action={{ label: 'Show all' }} />
    <List.Item itemSize="small" title="Order 1042" />
    <List.SectionHeader
      type="date"
      label="Orders that are still waiting for an answer"
      action={{ label: 'Show all' }}
    />
  </Sheet>
);
/**
 * `active` starts as true, so the raised look is visible right away. Pressing the text stands in
 * for the gesture, which a real list would handle.
 */
export const Dragged = () => {
  const [active, setActive] = useState(true);
  return (
    <View style={{ gap: Spacings.s3 }}>
      <Text onPress={() => setActive(!active)}>{active ? 'Put down' : 'Pick up'}</Text>
      <List.DraggableItem itemSize="small" title="Monday" active={active} />
    </View>
  );
};
/**
 * The switch changes the connection that the loader sees. After switching it off, the notice takes
 * 2 seconds to appear; switching it on brings the spinner back at once.
 */
export const LazyLoader = () => (
  <>
    <ConnectionSwitch />
    <List.LazyLoader />
  </>
);
