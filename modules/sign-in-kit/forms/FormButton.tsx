import { createStyles, keepFieldFocused, Spacings, View } from '@vop/ui-lib';
import { ExtendedButton, type ExtendedButtonProps } from './ExtendedButton.tsx';

/** Submits a form. Reserves its space while it is hidden, so that nothing else moves. */
export function FormButton(props: ExtendedButtonProps) {
  return (
    <View style={styles.container}>
      <ExtendedButton floating visible loader size="large" {...keepFieldFocused} {...props} />
    </View>
  );
}

const styles = createStyles(() => ({
  container: { minHeight: 48, marginTop: Spacings.s3, marginBottom: Spacings.s5 },
}));
