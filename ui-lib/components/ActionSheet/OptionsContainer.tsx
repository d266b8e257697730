/*
 * Puts the options into a scroll view that scrolls just when needed. One hook tells whether
 * scrolling is on, the other whether the end has been reached, and the fader shows while the first
 * is true and the second is not.
 */
import { Fader, useScrollEnabler, useScrollReached } from '@vop/controls';
import type { ReactNode } from 'react';
import { ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

interface OptionsContainerProps {
  /**
   * Applied before `style`, so the caller's container style can override it.
   */
  spacing: ViewStyle;
  style?: StyleProp<ViewStyle>;
  testID?: string;
  children: ReactNode;
}

/** Scrolls if the options don't fit, and fades out at the edge to show that there are more. */
export function OptionsContainer({ spacing, style, testID, children }: OptionsContainerProps) {
  const { scrollEnabled, ...sizes } = useScrollEnabler();
  const { isScrollAtEnd, onScroll } = useScrollReached();
  return (
    <View style={styles.container}>
      <ScrollView
        {...sizes}
        scrollEnabled={scrollEnabled}
        onScroll={onScroll}
        scrollEventThrottle={16}
        showsVerticalScrollIndicator={false}
        keyboardShouldPersistTaps="handled"
        contentContainerStyle={[spacing, style]}
        testID={testID && `${testID}.scroll`}
      >
        {children}
      </ScrollView>
      <Fader visible={scrollEnabled && !isScrollAtEnd} />
    </View>
  );
}

/**
 * React Native views don't shrink by default. Without this, a long list would keep its full height
 * instead of scrolling within the dialog.
 */
const styles = StyleSheet.create({ container: { flexShrink: 1 } });
