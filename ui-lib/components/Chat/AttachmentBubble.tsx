/*
 * Renders a file in a chat bubble: an optional icon, the file name and, while a download is in
 * progress, a scanner. `Bubble` supplies the frame, position, corners and time from the same
 * props; the row built here takes the place of any `children` passed in.
 */
import { AnimatedScanner, Colors, type ImageSource, Text } from '@vop/controls';
import { View } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { Bubble, type BubbleProps } from './Bubble.tsx';

export interface AttachmentBubbleProps extends BubbleProps {
  icon?: ImageSource;
  tintColor?: string;
  filename?: string;
  /** From 0 to 100. */
  downloadProgress?: number;
}

export function AttachmentBubble(props: AttachmentBubbleProps) {
  // Without `downloadProgress`, or with 0, there is no scanner, while 40 shows one.
  const { icon, tintColor, filename, downloadProgress = 0, textColor } = props;
  // `clip` comes after the caller's style so that a caller's `overflow` can't undo it. Without it,
  // content could show beyond the rounded corners.
  return (
    <Bubble {...props} style={[props.style, styles.clip]}>
      <View style={styles.row}>
        {icon && <Image source={icon} tintColor={tintColor} resizeMode="contain" style={styles.icon} />}
        <Text color={textColor} style={styles.filename}>
          {filename}
        </Text>
        {downloadProgress > 0 && (
          <AnimatedScanner
            progress={downloadProgress}
            duration={1250}
            backgroundColor={Colors.blue30}
            opacity={0.8}
            accessibilityLabel={uiI18n.i18n('Chat.DOWNLOADING', { filename: filename ?? '' })}
          />
        )}
      </View>
    </Bubble>
  );
}

const styles = createStyles(() => ({
  clip: { overflow: 'hidden' },
  row: { flexGrow: 1, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 17, paddingVertical: 10 },
  icon: { width: 20, height: 20, marginEnd: 6 },
  filename: { flexShrink: 1, fontWeight: '400' },
}));
