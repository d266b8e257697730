/*
 * Draws the tabs of a root, one for each of its stacks, and keeps no state of its own. Each tab
 * gets its look from its stack's options merged with the defaults, while the root's options decide
 * about titles. A press goes to pressTab, which selects the stack in the stage's tree, and the new
 * `root.selected` comes back down as a prop. `device` is read without subscribing, because Root
 * subscribes to the system and the insets and draws the bar again.
 */
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { device } from '../device/device.ts';
import { pressTab } from './actions.ts';
import { barHeights } from './bars.ts';
import { mergeOptions } from './options.ts';
import type { Root, Stack } from './tree.ts';
import type { Options } from './types.ts';

/**
 * The negative offset casts the shadow upwards, onto the content above the bar.
 */
const shadow = { android: '0 -1px 6px rgb(0 0 0 / 16%)', ios: '0 -1px 0 rgb(0 0 0 / 10%)' };

interface TabProps {
  stack: Stack;
  selected: boolean;
  look: Options['bottomTab'];
  hasTitle: boolean;
}

function Tab({ stack, selected, look = {}, hasTitle }: TabProps) {
  // The selected look falls back to the normal one, so `icon` and `iconColor` have to come first
  // in this pattern.
  const { icon, selectedIcon = icon, iconColor, selectedIconColor = iconColor, text, testID } = look;
  const { iconWidth: width = 24, iconHeight: height = 24 } = look;
  const source = selected ? selectedIcon : icon;
  const color = selected ? selectedIconColor : iconColor;
  return (
    <Pressable
      accessibilityLabel={text || stack.id}
      aria-selected={selected}
      onPress={() => pressTab(stack)}
      role="tab"
      style={styles.tab}
      testID={testID}
    >
      {source !== undefined && <Image source={source} style={{ width, height }} tintColor={color} />}
      {hasTitle && !!text && (
        <Text numberOfLines={1} style={[styles.title, selected && styles.selected, color && { color }]}>
          {text}
        </Text>
      )}
    </Pressable>
  );
}

export function TabBar({ root, defaults }: { root: Root; defaults: Options }) {
  const { os, insets } = device;
  const { bottomTabs } = mergeOptions(defaults, root.tabs?.options);
  // The inset is part of the height and also the padding: with 16 at the bottom, Android gets 56 +
  // 16 = 72, the room that barsOf reserves, and the tabs stay in the upper 56.
  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { height: barHeights[os].tabs + insets.bottom, paddingBottom: insets.bottom },
        { boxShadow: shadow[os] },
      ]}
    >
      {root.stacks.map((stack, index) => (
        <Tab
          key={stack.key}
          stack={stack}
          selected={index === root.selected}
          look={mergeOptions(defaults, stack.options).bottomTab}
          hasTitle={bottomTabs?.titles !== 'alwaysHide'}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row', backgroundColor: '#ffffff' },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 2 },
  title: { fontSize: 11, color: '#667085' },
  selected: { color: '#1d2129' },
});
