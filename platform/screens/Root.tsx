import { type ComponentType, type CSSProperties, useEffect, useLayoutEffect } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { useStore } from '../base/useStore.ts';
import { device } from '../device/device.ts';
import { Boundary, Content } from './Content.tsx';
import { frameOf } from './frame.ts';
import { isMotionReduced, motions } from './motion.ts';
import { Pane, paneId } from './Pane.tsx';
import { type DrawnPane, type DrawnScreen, type Scene, stage } from './stage.ts';
import { TabBar } from './TabBar.tsx';

/** A view with a writing direction, which the rows, `start` and `end` inside it follow. */
export const Directed = View as ComponentType<ViewProps & { dir?: 'ltr' | 'rtl' }>;

/** Above React Native's modals, which have 9999. */
const overlayLayer = 10_000;

/** Milliseconds after its planned end when a move counts as done: a page in the background runs no animation. */
const arrivalMargin = 100;

/** Moves the next screen into view and the present one out of it. */
function useMove({ shown, next, move }: Scene) {
  useLayoutEffect(() => {
    if (next === undefined || !move) return;
    const arrive = () => stage.arrived(next);
    if (isMotionReduced()) return arrive();

    const { duration, easing, from, to } = motions[device.os][move];
    // Both keep their last frame until they are drawn in their new places.
    const play = (key: number | undefined, frames: Keyframe[]) =>
      document.getElementById(paneId(key))?.animate(frames, { duration, easing, fill: 'both' });
    const animations = [play(shown, from), play(next, to)];
    for (const animation of animations) animation?.addEventListener('finish', arrive);
    const limit = setTimeout(arrive, duration + arrivalMargin);
    return () => {
      clearTimeout(limit);
      for (const animation of animations) animation?.cancel();
    };
  }, [shown, next, move]);
}

function placeOf({ shown, next, active }: Scene, { screen: { key } }: DrawnPane) {
  if (key === active) return 'active';
  if (key === next) return 'entering';
  return key === shown ? 'leaving' : 'covered';
}

/** Modals lie above the root, newer screens above older ones. */
const layerOf = ({ root, stack }: DrawnPane) => (root ? 0 : stack.key);
const byHeight = (a: DrawnPane, b: DrawnPane) => layerOf(a) - layerOf(b) || a.screen.key - b.screen.key;

function Overlay({ screen: { key, id, passProps }, component, options }: DrawnScreen) {
  useEffect(() => stage.appeared(key), [key]);
  return (
    <Boundary>
      <View
        pointerEvents={options.overlay?.interceptTouchOutside === false ? 'box-none' : 'auto'}
        style={[StyleSheet.absoluteFill, { backgroundColor: options.layout?.componentBackgroundColor }]}
      >
        <Content component={component} componentId={id} passProps={passProps} />
      </View>
    </Boundary>
  );
}

/** Draws the stage: all screens side by side, of which one is in view, and the overlays. */
export function Root() {
  const scene = useStore(stage.subscribe, stage.scene);
  const dir = useStore(device.subscribe, () => (device.isRTL ? 'rtl' : 'ltr'));
  useStore(device.subscribe, () => device.os);
  useStore(device.subscribe, () => device.insets);
  useMove(scene);

  const { panes, overlays, defaults, active, next, shown } = scene;
  const heights = [...panes].sort(byHeight);
  const front = panes.find(({ screen }) => screen.key === (next ?? shown));
  const pageColor = front && frameOf(front.options, device, false).pageColor;
  useLayoutEffect(() => {
    // Browsers show it beside the app, where they keep a notch clear.
    document.documentElement.style.backgroundColor = pageColor ?? '';
  }, [pageColor]);
  // The tab bar lies right above the newest screen that shows it, so that one without it slides over both.
  const withTabs = heights.findLast(
    (pane) => pane.root?.tabs && pane.options.bottomTabs?.visible !== false && placeOf(scene, pane) !== 'covered',
  );

  return (
    <div style={{ ...frame, ['--end' as string]: dir === 'rtl' ? -1 : 1 }}>
      {pageColor && <meta name="theme-color" content={pageColor} />}
      <Directed dir={dir} style={{ display: 'contents' }}>
        {panes.map((pane) => (
          <Pane key={pane.screen.key} pane={pane} place={placeOf(scene, pane)} zIndex={2 * heights.indexOf(pane)} />
        ))}
        {withTabs?.root && (
          <div inert={active === undefined} style={{ ...atBottom, zIndex: 2 * heights.indexOf(withTabs) + 1 }}>
            <TabBar root={withTabs.root} defaults={defaults} />
          </div>
        )}
      </Directed>
      {next !== undefined && <div style={{ ...everywhere, zIndex: 2 * heights.length }} />}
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
/** Clipped, not hidden: a field that takes the focus while its screen is still outside would scroll the app sideways. */
const frame: CSSProperties = {
  position: 'relative',
  width: '100%',
  // In landscape, a keyboard leaves almost no room. Then the page scrolls.
  height: 'max(240px, var(--app-height, 100dvh))',
  overflow: 'clip',
};
