import { Typography } from '@vop/controls';
import { measureText } from '@vop/platform';
import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const SHORT = 3;

/** Truncates a text after three lines until the user expands it. A new text or width truncates it again. */
export function useFoldedText(text = '') {
  const [width, setWidth] = useState(0);
  const [isLong, setLong] = useState(false);
  const [isUnfolded, setUnfolded] = useState(false);

  useEffect(() => {
    if (!text || width === 0) return;
    let isCurrent = true;
    measureText(text, Typography.body, width).then(
      ({ lineCount }) => {
        if (!isCurrent) return;
        setLong(lineCount > SHORT);
        setUnfolded(false);
      },
      (error: unknown) => {
        console.warn('Cannot measure the text of a note', error);
        // Try again with the next layout.
        if (isCurrent) setWidth(0);
      },
    );
    return () => {
      isCurrent = false;
    };
  }, [text, width]);

  return {
    isLong,
    isUnfolded,
    toggle: () => setUnfolded(!isUnfolded),
    textProps: {
      numberOfLines: isUnfolded ? undefined : SHORT,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    },
  };
}
