import { Typography } from '@vop/controls';
import { measureText } from '@vop/platform';
import { useEffect, useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

const MAX_LINES = 3;

/** Truncates a text after three lines until the user expands it. A new text or width truncates it again. */
export function useFoldedText(text = '') {
  const [width, setWidth] = useState(0);
  const [isLong, setLong] = useState(false);
  const [isExpanded, setExpanded] = useState(false);

  useEffect(() => {
    if (!text || width === 0) return;
    let isCurrent = true;
    measureText(text, Typography.body, width).then(
      ({ lineCount }) => {
        if (!isCurrent) return;
        setLong(lineCount > MAX_LINES);
        setExpanded(false);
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
    isExpanded,
    toggle: () => setExpanded(!isExpanded),
    textProps: {
      numberOfLines: isExpanded ? undefined : MAX_LINES,
      onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    },
  };
}
