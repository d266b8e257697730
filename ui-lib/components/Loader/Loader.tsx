/*
 * Turns a named size into pixels for the indicator, or, as an overlay, lets the parent's width
 * decide. In the second case the overlay reports a size after layout, which is kept in state and
 * passed to the indicator inside it.
 */
import { asBaseComponent } from '@vop/controls';
import { useState } from 'react';
import { Indicator, type IndicatorProps, LoaderType } from './Indicator.tsx';
import { Overlay } from './Overlay.tsx';

export { LoaderType };
export const LoaderSize = { XSMALL: 'xSmall', SMALL: 'small', MEDIUM: 'medium', LARGE: 'large' } as const;
export type LoaderSize = (typeof LoaderSize)[keyof typeof LoaderSize];

/**
 * Typed with optional string keys, so that looking up an unknown size at run time has to be
 * handled.
 */
const PIXELS: Partial<Record<string, number>> = { xSmall: 16, small: 24, medium: 40, large: 64 };

export type LoaderProps = Omit<IndicatorProps, 'pixels' | 'type'> & {
  size?: LoaderSize;
  type?: LoaderType;
  /** Covers the parent, and adapts to its size. */
  overlay?: boolean;
  /** Fades an overlay in and out. */
  visible?: boolean;
  overlayBackground?: string;
};

function LoaderView(props: LoaderProps) {
  const { size = LoaderSize.MEDIUM, type, overlay, visible = false, overlayBackground, ...indicator } = props;
  // Undefined until the first layout, so the overlay starts out empty.
  const [overlayPixels, setOverlayPixels] = useState<number>();

  if (!overlay) {
    // The default type differs: a spinner here, a progress ring in an overlay.
    return <Indicator {...indicator} type={type ?? LoaderType.INDETERMINATE} pixels={PIXELS[size] ?? 24} />;
  }
  return (
    <Overlay visible={visible} background={overlayBackground} onSize={setOverlayPixels}>
      {overlayPixels && (
        <Indicator {...indicator} type={type ?? LoaderType.PROGRESS} pixels={overlayPixels} showBackground={false} />
      )}
    </Overlay>
  );
}
LoaderView.displayName = 'Loader';
LoaderView.sizes = LoaderSize;
LoaderView.types = LoaderType;

export const Loader = asBaseComponent(LoaderView, { pure: true });
