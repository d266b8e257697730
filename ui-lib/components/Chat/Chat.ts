/*
 * Gathers the chat components into one object for screens to use. The bubbles for messages go
 * through `vopBubble`, while the input, separator, send button and typing bubble are exposed as
 * they are. `MessageBubble` and `ComponentBubble` wrap the same component.
 */
import { ActivityBubble } from './ActivityBubble.tsx';
import { AttachmentBubble } from './AttachmentBubble.tsx';
import { Bubble } from './Bubble.tsx';
import { ChatInput, styles } from './ChatInput.tsx';
import { ChatConstants } from './constants.ts';
import { ImageBubble } from './ImageBubble.tsx';
import { LogSeparator } from './LogSeparator.tsx';
import { MessageBubble } from './MessageBubble.tsx';
import { SendButton } from './SendButton.tsx';
import { TypingBubble } from './TypingBubble.tsx';
import { vopBubble } from './vopBubble.tsx';

export const Chat = {
  ActivityBubble: vopBubble(ActivityBubble),
  AttachmentBubble: vopBubble(AttachmentBubble),
  MessageBubble: vopBubble(MessageBubble),
  ChatInput,
  LogSeparator,
  ImageBubble: vopBubble(ImageBubble),
  SendButton,
  TypingBubble,
  Bubble: vopBubble(Bubble),
  Constants: ChatConstants,
  /** For messages with custom content. */
  ComponentBubble: vopBubble(MessageBubble),
  Styles: {
    // A getter, so the style is looked up at each access and not when this module loads.
    get textInput() {
      return styles.textInput;
    },
  },
};
