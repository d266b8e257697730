/*
 * Measures a word once it is laid out and passes its window frame to an overlay, which darkens the
 * rest of the box.
 */
import { useRef, useState } from 'react';
import type { View as NativeView } from 'react-native';
import { HighlighterOverlayView, type WindowFrame } from './HighlighterOverlayView.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

export function AroundWord() {
  const word = useRef<NativeView>(null);
  // Undefined until the word has been measured; up to then the overlay darkens the whole box.
  const [frame, setFrame] = useState<WindowFrame>();
  return (
    <View center style={{ height: 120 }}>
      <View
        ref={word}
        p-s2
        onLayout={() => word.current?.measureInWindow((x, y, width, height) => setFrame({ x, y, width, height }))}
      >
        <Text>Look here</Text>
      </View>
      <HighlighterOverlayView frame={frame} />
    </View>
  );
}
