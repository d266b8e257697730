import { Colors, Spacings, Text } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';

export interface LogSeparatorProps {
  text: string;
  testID?: string;
}

/** A line of text between messages, such as a date. */
export const LogSeparator = ({ text, testID }: LogSeparatorProps) => (
  <Text text90 testID={testID} style={styles.text}>
    {text}
  </Text>
);

const styles = createStyles(() => ({
  text: { color: Colors.dark40, textAlign: 'center', marginTop: Spacings.s5, marginBottom: Spacings.s2 },
}));
