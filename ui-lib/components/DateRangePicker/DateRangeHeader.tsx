/*
 * Shows the two ends of a range side by side, each as a title above a date, with a thin divider
 * between them. The texts arrive already formatted, including the one for a date that isn't chosen
 * yet.
 */
import { Colors, Shadows, Text, Typography, View } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';

export interface DateRangeHeaderProps {
  startDateTitle: string;
  endDateTitle: string;
  startDateText: string;
  endDateText: string;
}

const Column = ({ title, text }: { title: string; text: string }) => (
  <View flex center>
    <Text style={styles.title}>{title}</Text>
    <Text style={styles.text}>{text}</Text>
  </View>
);

/**
 * The live region lets screen readers announce a date when a press on the calendar changes it.
 */
export const DateRangeHeader = (props: DateRangeHeaderProps) => (
  <View row centerV aria-live="polite" style={styles.header}>
    <Column title={props.startDateTitle} text={props.startDateText} />
    <View style={styles.divider} />
    <Column title={props.endDateTitle} text={props.endDateText} />
  </View>
);

const styles = createStyles(() => ({
  header: {
    ...Shadows.sh30.bottom,
    width: '100%',
    height: 80,
    borderBottomWidth: 1,
    borderColor: Colors.grey60,
    backgroundColor: Colors.white,
    zIndex: 1,
  },
  divider: { width: 1, height: 40, backgroundColor: Colors.grey60 },
  title: { ...Typography.subtext, color: Colors.grey10, fontWeight: 'bold', textAlign: 'center' },
  text: { ...Typography.bodySmall, color: Colors.grey20, textAlign: 'center' },
}));
