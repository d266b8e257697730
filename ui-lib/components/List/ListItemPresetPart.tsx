/*
 * Draws the chevron or plus that takes the place of the left part when an item has a preset. The
 * picture is centered in a box whose width is worked out from the item's avatar or thumbnail
 * props.
 */
import { Assets, type IconAssets, ThemeContext, useAnimatedTo } from '@vop/controls';
import { useContext } from 'react';
import { Animated, View } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { getAvatarSize as getAvatarPixels } from '../Avatar/avatarHelper.ts';
import { Image } from '../Image/Image.tsx';
import { getAvatarSize, hasThreeRows } from './listItemModel.ts';
import { type ListItemPartProps, type ListItemProps, PRESET } from './listItemProps.ts';
import { styles, WIDE_THUMBNAIL_SIZE, WIDER_THUMBNAIL_SIZE } from './listItemStyles.ts';

/** Matches the width of the left part in neighboring rows. */
function getWidth(item: ListItemProps) {
  // The first match wins, and avatarSize goes before any thumbnail. Without either the width is
  // 24, a thumbnail with size { width: 60 } gives 60, and one without a size gives 40, the default
  // in ListItemLeftPart.
  const { avatarSize, thumbnail, wideThumbnail } = item;
  if (avatarSize !== undefined) return getAvatarPixels(getAvatarSize(avatarSize));
  if (wideThumbnail) return (hasThreeRows(item) ? WIDER_THUMBNAIL_SIZE : WIDE_THUMBNAIL_SIZE).width;
  if (!thumbnail) return 24;
  const size = typeof thumbnail === 'object' && 'size' in thumbnail ? thumbnail.size : undefined;
  return typeof size === 'object' ? size.width : 40;
}

function getPicture({ preset, avatarSize }: ListItemProps) {
  const icons = Assets.icons.general;
  if (preset !== PRESET.ADD_NEW) return icons.chevronUp;
  if (avatarSize === undefined) return icons.plus;
  // The icon's name is built from the pixel size, so 40 pixels look up addItem_40. The cast hides
  // missing names from the type checker: a size without such an icon gives undefined.
  return icons[`addItem_${getAvatarPixels(getAvatarSize(avatarSize))}` as keyof IconAssets['general']];
}

export function ListItemPresetPart({ item }: ListItemPartProps) {
  const { preset, isCollapsed, iconColor, useCustomTheme } = item;
  const scope = useContext(ThemeContext);
  // An undefined isCollapsed counts as expanded, which turns the chevron by 180 degrees. The value
  // is animated for both presets, but only the expandable one applies the rotation.
  const turn = useAnimatedTo(isCollapsed ? 0 : 1, { duration: 150 });
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '180deg'] });
  const tintColor = useCustomTheme ? ThemeService.getThemeColor(item, scope) : iconColor;

  return (
    <View style={[styles.part, styles.leftPart]}>
      <View style={{ width: getWidth(item), alignItems: 'center' }}>
        <Animated.View style={preset === PRESET.EXPANDABLE && { transform: [{ rotate }] }}>
          <Image source={getPicture(item)} tintColor={tintColor} />
        </Animated.View>
      </View>
    </View>
  );
}
