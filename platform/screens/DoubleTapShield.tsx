import { useEffect, useLayoutEffect, useRef } from 'react';
import type { Scene } from './scene.ts';

/** The second tap of a double tap may come this much later than the first, in milliseconds. */
const maxDelay = 400;
const size = 48;

/**
 * Covers the place of the last tap while a screen opens, because the second tap of a double tap was meant for the
 * previous screen. Leaves out going back, which users often do several times in a row.
 */
export function DoubleTapShield({ next, transition, zIndex }: Pick<Scene, 'next' | 'transition'> & { zIndex: number }) {
  const shield = useRef<HTMLDivElement>(null);
  const lastTap = useRef('none');

  useEffect(() => {
    const follow = ({ clientX, clientY }: PointerEvent) => {
      lastTap.current = `${clientX}px ${clientY}px`;
    };
    window.addEventListener('pointerdown', follow, true);
    return () => window.removeEventListener('pointerdown', follow, true);
  }, []);

  useLayoutEffect(() => {
    if (next === undefined || (transition !== 'push' && transition !== 'present')) return;
    const translate = lastTap.current;
    shield.current!.animate({ visibility: ['visible', 'visible'], translate: [translate, translate] }, maxDelay);
  }, [next, transition]);

  return (
    <div
      ref={shield}
      // As a disabled control, it keeps its presses from controls beside it.
      aria-disabled
      style={{
        position: 'fixed',
        left: -size / 2,
        top: -size / 2,
        width: size,
        height: size,
        visibility: 'hidden',
        zIndex,
      }}
    />
  );
}
