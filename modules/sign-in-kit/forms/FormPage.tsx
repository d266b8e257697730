import { Colors, Constants, createStyles, Spacings, Text, View } from '@vop/ui-lib';
import type { ReactNode } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet, TextInput } from 'react-native';

export interface FormPageProps {
  title: string;
  titleTestID?: string;
  subtitle?: string;
  subtitleTestID?: string;
  testID?: string;
  /** The account that the password belongs to, for password managers. */
  username?: string;
  /** Stays at the bottom. */
  footer?: ReactNode;
  children: ReactNode;
}

/** A title and a short form at the top of the screen, where the keyboard doesn't cover them. */
export function FormPage(props: FormPageProps) {
  const { title, titleTestID, subtitle, subtitleTestID, testID, username, footer, children } = props;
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
        {username ? <TextInput readOnly autoComplete="username" value={username} style={styles.username} /> : null}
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
  username: { display: 'none' },
  header: { marginTop: Spacings.s2, marginBottom: Spacings.s7 },
  title: { textAlign: 'center' },
  subtitle: { textAlign: 'center', marginTop: Spacings.s2 },
}));

export const formStyles = StyleSheet.create({
  /** For text fields. Reserves space for a two-line message, so that nothing moves when it appears. */
  field: { minHeight: 90 },
});
