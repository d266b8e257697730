import { createStyles, leavesFocus, Spacings, View } from '@vop/ui-lib';
import { ExtendedButton, type ExtendedButtonProps } from './ExtendedButton.tsx';

/** Sends a form. It can slide into a place that is kept free for it, so that nothing else moves. */
export function FormButton(props: ExtendedButtonProps) {
  return (
    <View style={styles.place}>
      <ExtendedButton floating visible loader size="large" {...leavesFocus} {...props} />
    </View>
  );
}

const styles = createStyles(() => ({ place: { minHeight: 48, marginTop: Spacings.s3, marginBottom: Spacings.s5 } }));
