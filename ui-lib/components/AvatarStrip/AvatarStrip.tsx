import {
  asBaseComponent,
  BorderRadiuses,
  Colors,
  Spacings,
  Text,
  Typography,
  View,
  type ViewProps,
} from '@vop/controls';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Avatar, type AvatarProps } from '../Avatar/Avatar.tsx';
import { formatLastItemLabel } from './formatLastItemLabel.ts';

export interface AvatarStripProps extends Omit<ViewProps, 'style' | 'children'> {
  avatars: AvatarProps[];
  avatarSize?: number;
  /** The number of further people, shown on top of the last avatar. */
  lastAvatarLabel?: number | string;
  lastAvatarOverlayColor?: string;
  /** How far each avatar overlaps the previous one. */
  overlapSize?: number;
  containerStyle?: StyleProp<ViewStyle>;
}

function getAccessibilityLabel({ avatars, lastAvatarLabel = 0 }: AvatarStripProps) {
  const more = Number.parseInt(String(lastAvatarLabel).replace(/^\++/, ''), 10) || 0;
  return uiI18n.i18n('AvatarStrip.PEOPLE', { count: avatars.length + more });
}

function AvatarStripView(props: AvatarStripProps) {
  const {
    avatars,
    avatarSize,
    lastAvatarLabel,
    lastAvatarOverlayColor = Colors.primary,
    overlapSize = Spacings.s1,
    containerStyle,
    useCustomTheme: _,
    accessibilityLabel = getAccessibilityLabel(props),
    ...container
  } = props;
  const last = avatars.length - 1;
  const pressable = avatars.findIndex(({ onPress }) => onPress);
  // One picture if no avatar can be pressed, one button if only the last can. Otherwise, each avatar has its own label.
  const isPicture = pressable < 0;
  const isButton = !isPicture && pressable === last;

  const cover = lastAvatarLabel ? (
    <View pointerEvents="none" style={[styles.cover, { backgroundColor: Colors.rgba(lastAvatarOverlayColor, 0.6) }]}>
      <Text
        numberOfLines={1}
        ellipsizeMode="clip"
        style={[
          avatarSize !== undefined && avatarSize < 40 ? Typography.text100 : Typography.bodySmallBold,
          styles.count,
        ]}
      >
        {formatLastItemLabel(lastAvatarLabel, { maxPlusLimit: 3 })}
      </Text>
    </View>
  ) : null;

  return (
    <View
      {...(!isButton && { accessibilityLabel, accessible: isPicture, role: isPicture ? 'img' : 'group' })}
      {...container}
      style={[styles.strip, containerStyle]}
    >
      {avatars.map((avatar, index) => (
        <View
          // biome-ignore lint/suspicious/noArrayIndexKey: avatars have no id.
          key={index}
          inaccessible={isPicture || (isButton && index < last)}
          style={index > 0 && [styles.overlapping, { marginStart: -overlapSize }]}
        >
          <Avatar {...avatar} {...(isButton && { accessibilityLabel })} size={avatarSize}>
            {index === last && cover ? (
              <>
                {avatar.children}
                {cover}
              </>
            ) : (
              avatar.children
            )}
          </Avatar>
        </View>
      ))}
    </View>
  );
}
AvatarStripView.displayName = 'AvatarStrip';

/** A row of overlapping avatars, with the number of people that aren't shown. */
export const AvatarStrip = asBaseComponent(AvatarStripView, { pure: true });

const styles = createStyles(() => ({
  strip: { flexDirection: 'row', alignItems: 'center' },
  // Separates it from the avatar below.
  overlapping: { borderRadius: BorderRadiuses.br100, boxShadow: `0 0 0 2px ${Colors.white}` },
  cover: {
    ...StyleSheet.flatten(StyleSheet.absoluteFill),
    alignItems: 'center',
    justifyContent: 'center',
  },
  count: { color: Colors.white },
}));
