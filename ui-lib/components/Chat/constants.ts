import { Colors } from '@vop/controls';

/** Sizes in points, and the values of `position` and `groupPosition`. */
export const ChatConstants = {
  AVATAR_SIZE: 34,
  BUBBLE_BORDER_RADIUS: 20,
  /** For corners where two bubbles of a group meet. */
  NO_BORDER_RADIUS: 2,
  BUBBLE_SPACING: 16,
  MIN_BUBBLE_HEIGHT: 42,
  MIN_BUBBLE_WIDTH: 45,
  MAX_BUBBLE_WIDTH: 270,
  HORIZONTAL_IMAGE_HEIGHT: 156,
  VERTICAL_IMAGE_WIDTH: 195,
  VERTICAL_IMAGE_HEIGHT: 290,
  CHAT_INPUT_HEIGHT: 49,
  CHAT_INPUT_MAX_HEIGHT: 200,
  LEFT_POSITION: 'left',
  RIGHT_POSITION: 'right',
  START_POSITION: 'start',
  MIDDLE_POSITION: 'middle',
  END_POSITION: 'end',
  get BUBBLE_BACKGROUND_COLOR() {
    return Colors.grey70;
  },
} as const;
