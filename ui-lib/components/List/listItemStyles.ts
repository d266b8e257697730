import { BorderRadiuses, Colors, Spacings, Typography } from '@vop/controls';
import { Dividers } from '../../style/shadows.ts';
import { createStyles } from '../../style/tokens.ts';

export const AGENDA_SEPARATOR_DOT_WIDTH = 8;
export const WIDE_THUMBNAIL_SIZE = { width: 73, height: 46 };
/** For thumbnails next to three lines of text. */
export const WIDER_THUMBNAIL_SIZE = { width: 96, height: 60 };

/** Shared by the list item and its parts. */
export const styles = createStyles(() => ({
  // Draws the focus outline inside the item, because cards clip their content.
  container: { flexDirection: 'row', paddingStart: Spacings.s5, backgroundColor: Colors.white, outlineOffset: -2 },
  containerDark: { backgroundColor: Colors.grey10 },
  containerStretched: { marginHorizontal: -Spacings.s5 },
  part: { flexDirection: 'row', alignItems: 'center' },
  leftPart: { paddingEnd: Spacings.s4 },
  agendaPart: { alignItems: 'flex-start' },
  // The other parts shrink first, until the title has this share of the row.
  middlePart: { flexGrow: 1, flexShrink: 1, flexBasis: '30%', justifyContent: 'center' },
  middlePartAtEnd: { paddingEnd: Spacings.s5 },
  rightPart: { flexShrink: 1000, paddingStart: Spacings.s4, paddingEnd: Spacings.s5 },
  alignTop: { alignItems: 'flex-start', paddingTop: 20.5 },
  line: { flexDirection: 'row', alignItems: 'center' },

  // For rows with labeled buttons, which move to a second line if they don't fit next to the texts.
  wrapping: {
    flex: 1,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignContent: 'stretch',
    justifyContent: 'flex-end',
    columnGap: Spacings.s2,
    paddingEnd: Spacings.s5,
  },
  wrappingMiddlePart: { flexBasis: 'auto', paddingEnd: Spacings.s2 },
  // The middle part is at least as wide as its texts, or 100 points if they are longer. If it is wider, the texts fill
  // it, because `minWidth` takes precedence.
  wrappingTexts: { flexGrow: 1, justifyContent: 'center', minWidth: '100%', maxWidth: 100 },
  wrappingRightPart: { flexShrink: 1 },
  wrappingControls: { flexWrap: 'wrap', justifyContent: 'flex-end' },
  // Keeps rows in two lines from looking squeezed. Most rows in one line have this room anyway.
  roomAroundTexts: { minHeight: 40, paddingVertical: 3 },
  roomAroundButtons: { paddingVertical: 8 },
  roomInXSmallRows: { paddingVertical: 5 },

  title: { ...Typography.bodyBold, marginEnd: Spacings.s2 },
  subtitle: { ...Typography.bodySmall, color: Colors.grey30, marginEnd: Spacings.s2 },
  description: { ...Typography.bodySmall, marginEnd: Spacings.s2 },
  accessoryLabel: { ...Typography.bodySmall, color: Colors.grey30 },
  stretched: { flex: 1 },
  quietTextDark: { color: Colors.grey50 },
  hiddenText: { color: Colors.grey40 },
  hiddenContentContainer: { opacity: 0.4 },
  tags: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: Spacings.s1 },
  controls: { flexDirection: 'row', alignItems: 'center', flexShrink: 1, gap: Spacings.s2 },

  iconContainer: { minWidth: 28, minHeight: 28, alignItems: 'center', justifyContent: 'center' },
  dragIconContainer: { paddingEnd: Spacings.s5, alignSelf: 'center' },
  multiSelect: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: 0,
    end: 0,
    alignItems: 'center',
    justifyContent: 'center',
  },
  roundBorders: { borderRadius: BorderRadiuses.br100 },

  separator: Dividers.d10,
  separatorDark: { borderColor: Colors.grey20 },
  separatorZIndex: { zIndex: 100 },
  agendaSeparatorContainer: {
    position: 'absolute',
    bottom: -AGENDA_SEPARATOR_DOT_WIDTH / 2,
    start: 0,
    end: 0,
    flexDirection: 'row',
    alignItems: 'center',
    paddingStart: Spacings.s5,
  },
  agendaSeparatorDot: {
    width: AGENDA_SEPARATOR_DOT_WIDTH,
    height: AGENDA_SEPARATOR_DOT_WIDTH,
    borderRadius: BorderRadiuses.br100,
  },
  agendaSeparatorLine: { flex: 1, height: 1 },
  agendaBlockedTimeImage: { position: 'absolute', top: 0, start: 0, width: '100%', height: '100%' },

  newIndicatorContainer: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    start: Spacings.s2,
    width: 6,
    justifyContent: 'center',
  },
  newIndicator: { height: 6, borderRadius: BorderRadiuses.br100 },
}));
