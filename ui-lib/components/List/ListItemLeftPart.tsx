/*
 * Draws the start of a row: drag handle, custom element, icon, avatar, thumbnail and agenda time,
 * in that order and each only if given. In multi-select mode a selected item gets a checkmark over
 * its avatar or thumbnail. If the item is pressable, the part becomes a touchable of its own,
 * whose onPress comes from Row and also toggles the selection.
 */
import {
  Assets,
  BorderRadiuses,
  Colors,
  type ImageSource,
  ThemeContext,
  Thumbnail,
  type ThumbnailProps,
  TouchableOpacity,
  useAnimatedTo,
} from '@vop/controls';
import { useContext } from 'react';
import { Animated, Easing, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { Avatar } from '../Avatar/Avatar.tsx';
import { AvatarSize } from '../Avatar/avatarHelper.ts';
import { Image } from '../Image/Image.tsx';
import { AgendaDateTime } from './AgendaDateTime.tsx';
import { getAvatarSize, hasThreeRows, isPressable } from './listItemModel.ts';
import type { ListItemPartProps, ListItemProps } from './listItemProps.ts';
import { styles, WIDE_THUMBNAIL_SIZE, WIDER_THUMBNAIL_SIZE } from './listItemStyles.ts';

const GROWTH = Easing.bezier(0.77, 0, 0.175, 1);

/**
 * Accepts either thumbnail props or a bare image source. Numbers, strings, arrays and objects with
 * a uri count as sources, so { uri } becomes { source: { uri } }, while { source, size: 60 }
 * passes through unchanged.
 */
function toThumbnailProps(thumbnail: NonNullable<ListItemProps['thumbnail']>): ThumbnailProps {
  return typeof thumbnail === 'object' && !Array.isArray(thumbnail) && !('uri' in thumbnail)
    ? (thumbnail as ThumbnailProps)
    : { source: thumbnail as ImageSource };
}

interface LeftPartProps extends ListItemPartProps {
  selected: boolean;
  onPress(): void;
}

export function ListItemLeftPart({ item, selected, onPress }: LeftPartProps) {
  const {
    avatar,
    avatarSize = AvatarSize.XSMALL,
    agendaTimeBlock,
    icon,
    iconColor,
    wideThumbnail,
    leftCustomElement,
    draggable,
  } = item;
  const { disabled, hidden, multiSelectMode, useCustomTheme, testID } = item;
  const scope = useContext(ThemeContext);
  const thumbnail = item.thumbnail && toThumbnailProps(item.thumbnail);
  const wideSize = hasThreeRows(item) ? WIDER_THUMBNAIL_SIZE : WIDE_THUMBNAIL_SIZE;
  // Three rows of text move only an avatar or a thumbnail to the top. An icon stays where it is
  // unless alignTop asks for the left part.
  const isAtTop = item.alignTop?.includes('left') || (hasThreeRows(item) && Boolean(avatar || thumbnail));

  // The hook runs on every render, even outside multi-select mode, because hooks must not be
  // conditional. One value from 0 to 1 drives both opacity and scale. Deselecting removes the mark
  // at once, so only its appearance is animated.
  const growth = useAnimatedTo(selected ? 1 : 0, { duration: 170, easing: GROWTH });
  const mark = multiSelectMode && selected && (
    <View
      style={[
        styles.multiSelect,
        avatar && styles.roundBorders,
        { backgroundColor: Colors.rgba(ThemeService.getThemeColor(item, scope), 0.6) },
      ]}
    >
      <Animated.View style={{ opacity: growth, transform: [{ scale: growth }] }}>
        <Image
          source={Assets.icons.general.checkmark}
          tintColor={Colors.white}
          testID={testID && `${testID}.checkmark`}
        />
      </Animated.View>
    </View>
  );
  // hasLeft also lets through false and null, so this part can be empty. The leftPart style
  // therefore depends on truthy content, and a drag handle alone doesn't add it.
  const style = [
    styles.part,
    (disabled || hidden) && styles.hiddenContentContainer,
    isAtTop && styles.alignTop,
    Boolean(avatar || agendaTimeBlock || icon || thumbnail || leftCustomElement) && styles.leftPart,
    agendaTimeBlock && styles.agendaPart,
  ];
  // The place of each spread decides who wins. The item's avatarSize replaces a size inside
  // avatar, whereas a size inside thumbnail replaces the default of 40 or the wide size. The
  // thumbnail's children are repeated by hand because the nested JSX children would otherwise
  // replace them.
  const content = (
    <>
      {draggable && (
        <View style={[styles.iconContainer, styles.dragIconContainer]}>
          <Image source={Assets.icons.general.drag} tintColor={Colors.grey40} testID={testID && `${testID}.icon`} />
        </View>
      )}
      {leftCustomElement}
      {icon && (
        <View style={styles.iconContainer}>
          <Image
            source={icon}
            useDarkTheme={item.useDarkTheme}
            tintColor={Colors.areEqual(iconColor, Colors.primary) ? ThemeService.getThemeColor(item, scope) : iconColor}
            testID={testID && `${testID}.icon`}
          />
        </View>
      )}
      {avatar && (
        <Avatar
          accessibilityLabel={item.title && !avatar.onPress ? '' : undefined}
          {...avatar}
          size={getAvatarSize(avatarSize)}
          testID={testID && `${testID}.avatar`}
        >
          {mark}
        </Avatar>
      )}
      {thumbnail && (
        <Thumbnail
          size={wideThumbnail ? wideSize : 40}
          borderRadius={BorderRadiuses.br10}
          testID={testID && `${testID}.thumbnail`}
          {...thumbnail}
          useCustomTheme={useCustomTheme}
        >
          {mark}
          {thumbnail.children}
        </Thumbnail>
      )}
      {agendaTimeBlock && <AgendaDateTime {...agendaTimeBlock} />}
    </>
  );

  // A touchable without a handler would swallow presses meant for the view around the item.
  if (!isPressable(item)) return <View style={style}>{content}</View>;
  // Only onSelected makes this part a separate button with its own tab stop and the title as its
  // label. Otherwise it stays out of the tab order, so that keyboard users don't stop twice in one
  // row.
  return (
    <TouchableOpacity
      activeOpacity={1}
      throttleTime={item.throttleTime}
      onPress={onPress}
      accessible={Boolean(item.onSelected || agendaTimeBlock)}
      role={item.onSelected ? 'button' : 'none'}
      accessibilityLabel={item.onSelected && item.title}
      tabIndex={item.onSelected ? 0 : -1}
      style={style}
    >
      {content}
    </TouchableOpacity>
  );
}
