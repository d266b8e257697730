import { measureText, type TextSize } from '@vop/platform';
import { useEffect, useState } from 'react';
import type { TextStyle } from 'react-native';

/** Measures a text as if all digits were the widest one, so that a running clock keeps its width. */
export function useStableTextSize(text: string, typography: TextStyle): TextSize {
  const [size, setSize] = useState<TextSize>({ width: 0, height: 0, lineCount: 0 });
  const widest = text.replace(/\d/g, '0');
  useEffect(() => {
    let isCurrent = true;
    measureText(widest, typography).then((measured) => isCurrent && setSize(measured), console.error);
    return () => {
      isCurrent = false;
    };
  }, [widest, typography]);
  return size;
}
