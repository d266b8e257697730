import { Colors, Constants, createStyles, Spacings, Text, View } from '@vop/ui-lib';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';

export interface FormPageProps {
  title: string;
  titleTestID?: string;
  subtitle?: string;
  subtitleTestID?: string;
  testID?: string;
  /** Stays at the lower edge. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A title over a short form that begins at the top, where no keyboard reaches. */
export function FormPage({ title, titleTestID, subtitle, subtitleTestID, testID, footer, children }: FormPageProps) {
  return (
    <KeyboardAvoidingView behavior={Constants.isIOS ? 'padding' : undefined} style={styles.page}>
      <ScrollView
        testID={testID}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        contentContainerStyle={styles.content}
      >
        <View testID={titleTestID} style={styles.header}>
          <Text headingL accessibilityRole="header" style={styles.title}>
            {title}
          </Text>
          {subtitle ? (
            <Text grey30 testID={subtitleTestID} style={styles.subtitle}>
              {subtitle}
            </Text>
          ) : null}
        </View>
        {children}
      </ScrollView>
      {footer}
    </KeyboardAvoidingView>
  );
}

const styles = createStyles(() => ({
  page: { flex: 1, backgroundColor: Colors.white },
  content: {
    width: '100%',
    maxWidth: 440,
    alignSelf: 'center',
    paddingHorizontal: Spacings.s6,
    paddingBottom: Spacings.s6,
  },
  header: { marginTop: Spacings.s2, marginBottom: Spacings.s7 },
  title: { textAlign: 'center' },
  subtitle: { textAlign: 'center', marginTop: Spacings.s2 },
}));

export const formStyles = StyleSheet.create({
  /** For a text field: leaves room for a message of two lines, so that nothing moves when one appears. */
  field: { minHeight: 90 },
});
