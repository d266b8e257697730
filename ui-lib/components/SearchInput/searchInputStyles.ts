import { Colors, Spacings, Typography } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';

/** The minimum height of a box with tags. */
export const TAGS_HEIGHT = 56;

export const getForeground = (invertColors?: boolean) => (invertColors ? Colors.white : Colors.grey10);

export const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  icon: { width: 24, height: 24, marginHorizontal: Spacings.s4 },
  label: { ...Typography.text70, marginHorizontal: 16 },
  // Aligned with the first line of tags.
  besideTags: { alignSelf: 'flex-start', minHeight: TAGS_HEIGHT, justifyContent: 'center' },
  text: {
    ...Typography.body,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    color: Colors.grey10,
    // The caret shows the focus. The browser's outline would surround the whole row.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
}));
