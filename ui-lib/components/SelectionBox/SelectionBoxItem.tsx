/*
 * Shows one item and animates it in and out. Leaving takes two steps: the content fades and
 * shrinks, and once it is gone, the slot around it collapses so that the neighbors move up.
 * Dismissal by the user and removal by the caller share these steps and differ only in the
 * callback at the end.
 */
import { Assets, type BadgeProps, Spacings, Text, Thumbnail, type ThumbnailProps, usePresence } from '@vop/controls';
import { useEffect, useState } from 'react';
import { Animated, Easing } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';

/** Props of the avatar or thumbnail, and the text below it. */
export type SelectionItem = (AvatarProps | ThumbnailProps) & { title?: string };

export interface SelectionBoxItemProps {
  type: 'avatar' | 'thumbnail';
  item: SelectionItem;
  size: number;
  /** The caller has removed the item. */
  isLeaving: boolean;
  /** Called when the item has disappeared after the caller removed it. */
  onExited(): void;
  /** Called when the item has disappeared after the user removed it. */
  onRemoved(): void;
}

/**
 * The second value is above 1, so the curve passes its target before it settles: from 0 to 1 it
 * peaks near 1.04.
 */
const OVERSHOOT = Easing.bezier(0.34, 1.36, 1, 1);
const COLLAPSE = { duration: 50, easing: Easing.in(Easing.ease) };

export function SelectionBoxItem({ type, item, size, isLeaving, onExited, onRemoved }: SelectionBoxItemProps) {
  const { title, ...picture } = item;
  // Kept here because the caller's list still contains the item until `onRemoved` is called, after
  // the animations.
  const [isDismissed, setDismissed] = useState(false);
  const isShown = !isLeaving && !isDismissed;
  const content = usePresence(isShown, { duration: isShown ? 200 : 140, easing: OVERSHOOT, animateOnMount: true });
  // After the content has faded out, the gap closes.
  const slot = usePresence(content.isPresent, {
    ...COLLAPSE,
    // An item that the caller drops while it is still collapsing isn't reported as removed by the
    // user; the effect below calls `onExited` for it instead.
    onEnd: (isPresent) => !isPresent && !isLeaving && onRemoved(),
  });

  // Runs after every render, because an item can be collapsed before it starts leaving: after a
  // dismissal, the caller passes a list without it, and no further animation would end to trigger
  // `onExited`.
  useEffect(() => {
    if (isLeaving && !slot.isPresent) onExited();
  });

  // Comes after the hooks, and the component stays mounted, so the effect above still runs for a
  // collapsed item.
  if (!slot.isPresent) return null;
  const dismissLabel = uiI18n.i18n('Picker.DIALOG_DISMISS_LABEL');
  const badgeProps: BadgeProps = {
    icon: Assets.icons.general.dismissButton,
    size: 'default',
    activeOpacity: 0.85,
    accessibilityLabel: title ? `${title}, ${dismissLabel}` : dismissLabel,
    onPress: () => setDismissed(true),
  };
  const common = { animate: false, badgePosition: 'TOP_LEFT', size, badgeProps } as const;
  const scale = content.shown.interpolate({ inputRange: [0, 1], outputRange: [0.3, 1] });
  // Includes the horizontal padding of `styles.item` on both sides, so change them together. Only
  // the slot's width is animated; the content keeps this full width and isn't squeezed.
  const width = size + 2 * (Spacings.s2 + 2);
  return (
    <Animated.View
      aria-hidden={!isShown}
      pointerEvents={isShown ? undefined : 'none'}
      style={[styles.slot, { width: Animated.multiply(slot.shown, width) }]}
    >
      <Animated.View style={[styles.item, { width, opacity: content.shown, transform: [{ scale }] }]}>
        {type === 'avatar' ? (
          <Avatar accessibilityLabel={title ? '' : undefined} {...common} {...(picture as AvatarProps)} />
        ) : (
          <Thumbnail {...common} {...(picture as ThumbnailProps)} />
        )}
        <Text numberOfLines={1} subtext style={{ width: size, marginTop: Spacings.s1, textAlign: 'center' }}>
          {title}
        </Text>
      </Animated.View>
    </Animated.View>
  );
}

const styles = createStyles(() => ({
  slot: { alignItems: 'center' },
  item: { paddingHorizontal: Spacings.s2 + 2, paddingTop: Spacings.s4, paddingBottom: Spacings.s3 },
}));
