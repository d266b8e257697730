import { ChipsInput, type ChipsInputHandle, Colors, Spacings, useHandle } from '@vop/controls';
import { useRef } from 'react';
import { ScrollView } from 'react-native';
import { createStyles } from '../../style/tokens.ts';
import type { SearchFieldProps } from './searchInputProps.ts';
import { getForeground, styles as shared, TAGS_HEIGHT } from './searchInputStyles.ts';

/** Shows a few lines of chips and scrolls if there are more. */
export function TagsSearch({ ref, invertColors, containerStyle, ...input }: SearchFieldProps) {
  const scroll = useRef<ScrollView>(null);
  const field = useRef<ChipsInputHandle>(null);
  useHandle(ref, {
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clearInput: () => field.current?.clear(),
  });
  const foreground = getForeground(invertColors);
  return (
    <ScrollView
      ref={scroll}
      bounces={false}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      // Keeps the text in view when a new tag pushes it down.
      onContentSizeChange={() => scroll.current?.scrollToEnd()}
      style={styles.scroll}
      contentContainerStyle={styles.content}
    >
      <ChipsInput
        role="searchbox"
        {...input}
        ref={field}
        placeholderTextColor={foreground}
        selectionColor={foreground}
        underlineColorAndroid="transparent"
        style={styles.field}
        inputStyle={[shared.text, containerStyle, invertColors && { color: Colors.white }]}
      />
    </ScrollView>
  );
}

const styles = createStyles(() => ({
  scroll: { flex: 1, minHeight: TAGS_HEIGHT, maxHeight: 122, marginEnd: Spacings.s4 },
  // Every line of chips already has some space below it.
  content: { flexGrow: 1, justifyContent: 'center', paddingTop: 14, paddingBottom: 14 - Spacings.s2 },
  // Overrides the field's default height.
  field: { minHeight: 0 },
}));
