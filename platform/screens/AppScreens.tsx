import { type ComponentType, type CSSProperties, useEffect, useLayoutEffect } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useStore } from '../base/useStore.ts';
import { device } from '../device/device.ts';
import { barsOf } from './bars.ts';
import { Content, ErrorBoundary } from './Content.tsx';
import { DoubleTapShield } from './DoubleTapShield.tsx';
import { isMotionReduced, motions } from './motion.ts';
import { PaneView, paneId } from './PaneView.tsx';
import type { RenderedPane, RenderedScreen, Scene } from './scene.ts';
import { stage } from './stage.ts';
import { TabBar } from './TabBar.tsx';

/** A view with a writing direction, which applies to everything inside it. */
export const Directed = View as ComponentType<ViewProps & { dir?: 'ltr' | 'rtl' }>;

/** Above React Native's modals, which have 9999. */
const overlayLayer = 10_000;

/**
 * How long after its planned end an animation counts as finished, in milliseconds. Browsers don't run animations in
 * background pages.
 */
const arrivalMargin = 100;

/** Animates the change from the visible screen to the next one. */
function useScreenTransition({ shown, next, transition }: Scene) {
  useLayoutEffect(() => {
    if (next === undefined || !transition) return;
    const arrive = () => stage.arrived(next);
    if (isMotionReduced()) return arrive();

    const { duration, easing, from, to } = motions[device.os][transition];
    // Both screens keep their last frame until React has rendered them in their new places.
    const play = (key: number | undefined, keyframes: Keyframe[]) =>
      document.getElementById(paneId(key))?.animate(keyframes, { duration, easing, fill: 'both' });
    const animations = [play(shown, from), play(next, to)];
    for (const animation of animations) animation?.addEventListener('finish', arrive);
    const limit = setTimeout(arrive, duration + arrivalMargin);
    return () => {
      clearTimeout(limit);
      for (const animation of animations) animation?.cancel();
    };
  }, [shown, next, transition]);
}

function placeOf({ shown, next, active }: Scene, { screen: { key } }: RenderedPane) {
  if (key === active) return 'active';
  if (key === next) return 'entering';
  return key === shown ? 'leaving' : 'covered';
}

/** Modals are above the root, and newer screens above older ones. */
const layerOf = ({ root, stack }: RenderedPane) => (root ? 0 : stack.key);
const byLayer = (a: RenderedPane, b: RenderedPane) => layerOf(a) - layerOf(b) || a.screen.key - b.screen.key;

function Overlay({ screen: { key, id, passProps }, component, options }: RenderedScreen) {
  useEffect(() => stage.appeared(key), [key]);
  return (
    <ErrorBoundary>
      <View
        pointerEvents={options.overlay?.interceptTouchOutside === false ? 'box-none' : 'auto'}
        style={[StyleSheet.absoluteFill, { backgroundColor: options.layout?.componentBackgroundColor }]}
      >
        <Content component={component} componentId={id} passProps={passProps} />
      </View>
    </ErrorBoundary>
  );
}

/** Renders all screens, of which only one is visible, and the overlays. */
export function AppScreens() {
  const scene = useStore(stage.subscribe, stage.scene);
  const dir = useStore(device.subscribe, () => (device.isRTL ? 'rtl' : 'ltr'));
  useStore(device.subscribe, () => device.os);
  useStore(device.subscribe, () => device.insets);
  useScreenTransition(scene);

  const { panes, overlays, defaults, active, next, shown } = scene;
  const bottomToTop = [...panes].sort(byLayer);
  const front = panes.find(({ screen }) => screen.key === (next ?? shown));
  const pageColor = front && barsOf(front.options, device, false).pageColor;
  useLayoutEffect(() => {
    // Browsers fill the area beside a notch with this color.
    document.documentElement.style.backgroundColor = pageColor ?? '';
  }, [pageColor]);
  // The tab bar is directly above the newest screen that has it. Screens without tabs then slide over both.
  const withTabs = bottomToTop.findLast(
    (pane) => pane.root?.tabs && pane.options.bottomTabs?.visible !== false && placeOf(scene, pane) !== 'covered',
  );

  return (
    <div style={{ ...container, ['--end' as string]: dir === 'rtl' ? -1 : 1 }}>
      {pageColor && <meta name="theme-color" content={pageColor} />}
      <Directed dir={dir} style={{ display: 'contents' }}>
        {panes.map((pane) => (
          <PaneView
            key={pane.screen.key}
            pane={pane}
            place={placeOf(scene, pane)}
            zIndex={2 * bottomToTop.indexOf(pane)}
          />
        ))}
        {withTabs?.root && (
          <div inert={active === undefined} style={{ ...atBottom, zIndex: 2 * bottomToTop.indexOf(withTabs) + 1 }}>
            <TabBar root={withTabs.root} defaults={defaults} />
          </div>
        )}
      </Directed>
      {next !== undefined && <div style={{ ...everywhere, zIndex: 2 * bottomToTop.length }} />}
      <DoubleTapShield {...scene} zIndex={2 * bottomToTop.length} />
      {overlays.length > 0 &&
        createPortal(
          <Directed dir={dir} pointerEvents="box-none" style={{ ...everywhere, zIndex: overlayLayer }}>
            {overlays.map((overlay) => (
              <Overlay key={overlay.screen.key} {...overlay} />
            ))}
          </Directed>,
          document.body,
        )}
    </div>
  );
}

const everywhere = { position: 'absolute', inset: 0 } as const;
const atBottom: CSSProperties = { position: 'absolute', insetInline: 0, bottom: 0 };
/**
 * Uses `clip`, because `hidden` still allows scrolling: focusing a field on a screen that is moving in would scroll the
 * app sideways.
 */
const container: CSSProperties = {
  position: 'relative',
  width: '100%',
  // In landscape, the keyboard leaves almost no room. The page scrolls then.
  height: 'max(240px, var(--app-height, 100dvh))',
  overflow: 'clip',
};
