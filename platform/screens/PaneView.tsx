/*
 * Renders one screen with its bars and manages its focus as its place changes. Leaving or covered
 * screens become inert but stay mounted, which keeps their state. On becoming active, a screen
 * reports its appearance to the stage and then takes the focus if nothing else has it.
 */
import { useEffect, useLayoutEffect, useMemo, useRef } from 'react';
import { device } from '../device/device.ts';
import { isTextField } from '../device/Keyboard.ts';
import { barsOf } from './bars.ts';
import { Content, ErrorBoundary } from './Content.tsx';
import { CoveredContext } from './CoveredContext.ts';
import { InsetsContext } from './InsetsContext.ts';
import { cssTransition } from './motion.ts';
import type { RenderedPane } from './scene.ts';
import { stage } from './stage.ts';
import { TopBar } from './TopBar.tsx';

/**
 * The transition finds the elements to animate by this ID, so both must use this function.
 */
export const paneId = (key?: number) => `pane-${key}`;

interface Props {
  pane: RenderedPane;
  /** Determines whether the screen is visible and whether it can be used. */
  place: 'active' | 'entering' | 'leaving' | 'covered';
  /**
   * `AppScreens` passes even numbers and leaves the odd ones to the tab bar: the third screen from
   * the bottom gets 4, and its tab bar 5.
   */
  zIndex: number;
}

/** A screen with its top bar. While covered, it keeps its state but can't be touched or focused. */
export function PaneView({ pane, place, zIndex }: Props) {
  const { screen, component, options, root } = pane;
  const { key } = screen;
  const bars = barsOf(options, device, root?.tabs !== undefined);
  const { top, bottom, left, right } = bars.insets;
  // Keeps the same object while the four numbers are equal, so that users of the context don't
  // render again.
  const insets = useMemo(() => ({ top, bottom, left, right }), [top, bottom, left, right]);
  const element = useRef<HTMLDivElement>(null);
  const focused = useRef<HTMLElement>(null);
  // An entering screen isn't inert, so a field with `autoFocus` can take the focus while it moves
  // in.
  const isInert = place === 'leaving' || place === 'covered';
  const titleId = `${paneId(key)}-title`;

  // A layout effect, to read the focused element before the browser takes the focus from the inert
  // section.
  useLayoutEffect(() => {
    const { activeElement } = document;
    if (!isInert || !(activeElement instanceof HTMLElement) || !element.current?.contains(activeElement)) return;
    // Don't give the focus back to text fields, because that would open the keyboard.
    focused.current = isTextField(activeElement) ? null : activeElement;
    activeElement.blur();
  }, [isInert]);

  useEffect(() => {
    if (place !== 'active') return;
    // Runs each time the screen becomes active, so returning to it counts as another appearance.
    stage.appeared(key);
    // In the next frame, because elements can't be focused before the browser has laid them out.
    const request = requestAnimationFrame(() => {
      // The body is active when nothing has the focus, so an `autoFocus` field keeps it. Without a
      // remembered element the section gets it, which its `tabIndex` allows.
      if (document.activeElement === document.body)
        (focused.current ?? element.current)?.focus({ preventScroll: true });
    });
    // A screen that is covered again before the next frame must not take the focus.
    return () => cancelAnimationFrame(request);
  }, [place, key]);

  return (
    <section
      ref={element}
      aria-labelledby={titleId}
      id={paneId(key)}
      inert={isInert}
      style={{
        position: 'absolute',
        inset: 0,
        zIndex,
        outline: 'none',
        background: options.layout?.backgroundColor ?? '#ffffff',
        boxShadow: '0 0 16px rgb(0 0 0 / 12%)',
        visibility: place === 'covered' ? 'hidden' : 'visible',
      }}
      tabIndex={-1}
    >
      <TopBar pane={pane} titleId={titleId} />
      <div
        style={{
          position: 'absolute',
          insetInline: 0,
          top: bars.top,
          bottom: bars.bottom,
          display: 'flex',
          flexDirection: 'column',
          overflow: 'clip',
          background: options.layout?.componentBackgroundColor,
          transition: cssTransition(options.topBar?.animate, 'top'),
        }}
      >
        <InsetsContext value={insets}>
          <CoveredContext value={place === 'covered'}>
            <ErrorBoundary>
              <Content component={component} componentId={screen.id} passProps={screen.passProps} />
            </ErrorBoundary>
          </CoveredContext>
        </InsetsContext>
      </div>
      <div
        style={{
          position: 'absolute',
          insetInline: 0,
          top: 0,
          zIndex: 1,
          height: device.insets.top,
          background: bars.statusColor,
          pointerEvents: 'none',
        }}
      />
    </section>
  );
}
