/*
 * Draws the bar at the top of a pane from its `topBar` options: a back button or the left buttons,
 * then the title, then the right buttons. Presses leave through popTo and pressButton, which
 * change the stage or ask the listeners, and the result comes back as a new `pane`. The only thing
 * kept between renders is which buttons each side last showed, so that a change can fade in.
 * `device` is read while drawing, without a subscription, so a new system or inset shows only when
 * a parent draws the bar again.
 */
import { createElement, useLayoutEffect, useMemo, useRef } from 'react';
import { Image, Pressable, StyleSheet, Text, View } from 'react-native';
import { device } from '../device/device.ts';
import { systemText } from '../device/systemTexts.ts';
import { flattenText } from '../text/fonts.ts';
import { popTo, pressButton } from './actions.ts';
import { barHeights } from './bars.ts';
import { ErrorBoundary } from './Content.tsx';
import { cssTransition, isMotionReduced } from './motion.ts';
import { findComponent } from './registry.ts';
import type { RenderedPane } from './scene.ts';
import type { Options, TopBarButton } from './types.ts';

type Bar = NonNullable<Options['topBar']>;

/**
 * The button is twice as wide as its icon, which leaves 12 on each side of it to touch.
 */
const buttonSize = 48;
const iconSize = 24;
const ink = '#1d2129';
const paleInk = '#b3bac4';

/**
 * Both point to the left, in a box of 24 by 24. BackButton mirrors them with `--end`, which Root
 * sets to -1 for right-to-left.
 */
const backShapes = {
  android: 'M20 12H5M11.5 5 4.5 12l7 7',
  ios: 'M15.5 4.5 8 12l7.5 7.5',
};

/**
 * On Android the title takes all the room between the sides, which keeps the right buttons at the
 * edge even if it is empty. On iOS it can only shrink, and the sides grow instead.
 */
const title = StyleSheet.create({
  // Follows the app's direction, even if the title is in another language. React Native's types don't include "start".
  android: { flex: 1, textAlign: 'start' as 'auto', fontSize: 20, fontWeight: '500', marginHorizontal: 16 },
  ios: { flexShrink: 1, fontSize: 17, fontWeight: '600', marginHorizontal: 8, textAlign: 'center' },
});

/**
 * Given only to a title with text, so that screen readers don't announce an empty heading.
 */
const heading = { role: 'heading', 'aria-level': 1 } as const;

const side = StyleSheet.create({
  android: { paddingHorizontal: 1 },
  // Both sides have the same width, so that the title is centered unless it is too long.
  ios: { paddingHorizontal: 6, gap: 9, flexGrow: 1, flexBasis: 0, minWidth: 'auto' },
});

const shadow = {
  // The default elevation of 4 gives `0 2px 4px`, and 0 gives a shadow that stays hidden under the
  // bar.
  android: ({ elevation = 4 }: Bar) => `0 ${elevation / 2}px ${elevation}px rgb(0 0 0 / 16%)`,
  ios: ({ noBorder }: Bar) => (noBorder ? 'none' : '0 1px 0 rgb(0 0 0 / 10%)'),
};

function BackButton({ pane, color = ink }: { pane: RenderedPane; color?: string }) {
  // The index of a screen is the number of screens below it, so this removes the screen and all
  // above it: from the third screen, index 2, two are left. On the first it would leave an empty
  // stack, but `hasBack` is false there.
  const goBack = () => popTo(pane.stack, pane.stack.screens.indexOf(pane.screen));
  return (
    <Pressable
      accessibilityLabel={systemText('back')}
      testID="pop"
      role="button"
      onPress={goBack}
      style={styles.button}
    >
      {/* Contrast themes change the color of a div, but not that of an SVG. */}
      <div style={{ display: 'flex', color }}>
        <svg
          aria-hidden="true"
          viewBox="0 0 24 24"
          width={iconSize}
          height={iconSize}
          fill="none"
          stroke="currentColor"
          strokeWidth={2}
          strokeLinecap="round"
          strokeLinejoin="round"
          style={{ transform: 'scaleX(var(--end))' }}
        >
          <path d={backShapes[device.os]} />
        </svg>
      </div>
    </Pressable>
  );
}

function RegisteredButton({ name, passProps }: NonNullable<TopBarButton['component']>) {
  // Looked up again only for another name. If the type differed between renders, React would mount
  // the button anew and lose its state.
  const component = useMemo(() => findComponent(name), [name]);
  return createElement(component, passProps);
}

interface ButtonProps {
  button: TopBarButton;
  color?: string;
  disabledColor?: string;
  onPress(): void;
}

function Button({ button, color = ink, disabledColor = paleInk, onPress }: ButtonProps) {
  // A button often has only an icon, so its id serves as the label for screen readers if there is
  // no other.
  const { id, icon, component, enabled = true, testID, accessibilityLabel = id, iconInsets } = button;
  // A registered component takes over completely: the colors, `enabled`, `testID` and `onPress`
  // don't reach it, so it has to handle presses itself.
  if (component) {
    return (
      <View style={styles.button}>
        <ErrorBoundary>
          <RegisteredButton {...component} />
        </ErrorBoundary>
      </View>
    );
  }
  // The width includes the padding and the icon is centered in the rest, so an inset moves it by
  // half: 12 moves it by 6, away from the start.
  return (
    <Pressable
      accessibilityLabel={accessibilityLabel}
      disabled={!enabled}
      onPress={onPress}
      role="button"
      style={({ pressed }) => [styles.button, { paddingStart: iconInsets?.left }, pressed && styles.pressed]}
      testID={testID}
    >
      {icon !== undefined && <Image source={icon} style={styles.icon} tintColor={enabled ? color : disabledColor} />}
    </Pressable>
  );
}

/** Fades the buttons in after a change. */
function useFade(buttons: TopBarButton[], fades = false) {
  const element = useRef<View>(null);
  // A string compares by value, so a new array with the same ids doesn't run the effect again. A
  // new icon under an old id doesn't count as a change either.
  const ids = buttons.map(({ id }) => id).join();
  const shown = useRef(ids);
  useLayoutEffect(() => {
    // True on the first run, so buttons that are there from the start don't fade.
    if (shown.current === ids) return;
    // Stored even if nothing fades. Otherwise, turning `fades` on later would animate a change
    // that has long been visible.
    shown.current = ids;
    const node = element.current as unknown as HTMLElement;
    if (fades && !isMotionReduced()) node.animate({ opacity: [0, 1] }, 200);
  }, [ids, fades]);
  return element;
}

/**
 * Several panes are in the page at once, so each needs a `titleId` of its own.
 */
export function TopBar({ pane, titleId }: { pane: RenderedPane; titleId: string }) {
  const { os, insets } = device;
  const { topBar = {} } = pane.options;
  const { leftButtons = [], rightButtons = [], visible = true, backButton, background = {} } = topBar;
  const { color = '#ffffff' } = background;
  // With a color of `transparent`, the blur alone would still smear the content behind the bar, so
  // it is left out.
  const translucent = (topBar.translucent || background.translucent) && color !== 'transparent';
  const left = useFade(leftButtons, topBar.animateLeftButtons);
  const right = useFade(rightButtons, topBar.animateRightButtons);
  // Left buttons take the place of the back button, and the first screen of a stack has nothing to
  // go back to.
  const hasBack = !leftButtons.length && pane.stack.screens[0] !== pane.screen && backButton?.visible !== false;

  // The inset comes on top of the height as padding, which needs content-box sizing: 56 + 24 = 80
  // on Android, the `top` of barsOf. A hidden bar stays in the page, so that it can slide out and
  // in.
  return (
    <div
      style={{
        position: 'absolute',
        display: 'flex',
        insetInline: 0,
        top: 0,
        zIndex: 1,
        height: barHeights[os].top,
        paddingTop: insets.top,
        background: translucent ? `color-mix(in srgb, ${color} 80%, transparent)` : color,
        backdropFilter: translucent ? 'blur(20px)' : undefined,
        boxShadow: shadow[os](topBar),
        // "visible" would also show the top bars of covered screens.
        visibility: visible ? 'inherit' : 'hidden',
        transform: visible ? 'none' : 'translateY(-100%)',
        transition: cssTransition(topBar.animate, 'transform', 'visibility'),
      }}
    >
      <View style={styles.row}>
        <View ref={left} style={[styles.buttons, side[os]]}>
          {hasBack && <BackButton pane={pane} color={backButton?.color} />}
          {leftButtons.map((button) => (
            <Button
              key={button.id}
              button={button}
              color={topBar.leftButtonColor}
              disabledColor={topBar.leftButtonDisabledColor}
              onPress={() => pressButton(pane, button.id, 'left')}
            />
          ))}
        </View>
        <Text
          {...(topBar.title?.text ? heading : undefined)}
          id={titleId}
          numberOfLines={1}
          style={flattenText([title[os], { color: topBar.title?.color ?? ink, fontFamily: topBar.title?.fontFamily }])}
        >
          {topBar.title?.text}
        </Text>
        <View ref={right} style={[styles.buttons, styles.right, side[os]]}>
          {rightButtons.map((button) => (
            <Button
              key={button.id}
              button={button}
              color={topBar.rightButtonColor}
              disabledColor={topBar.rightButtonDisabledColor}
              onPress={() => pressButton(pane, button.id, 'right')}
            />
          ))}
        </View>
      </View>
    </div>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center' },
  buttons: { flexDirection: 'row', alignItems: 'center' },
  // The first button is at the edge.
  right: { flexDirection: 'row-reverse' },
  button: { width: buttonSize, height: buttonSize, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.4 },
  icon: { width: iconSize, height: iconSize },
});
