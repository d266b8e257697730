/*
 * Draws one font as a list row, with the picture of its name in place of a title. The row keeps no
 * state: its flags decide between a check mark, a loader, an error icon and a download icon. A
 * press hands the font back to the list.
 */
import { Assets, Colors, Constants, Spacings } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { ListItem } from '../List/ListItem.tsx';
import type { Font } from './fontCatalog.ts';

interface FontRowProps {
  font: Font;
  isSelected: boolean;
  isReady: boolean;
  /**
   * Belongs to the latest choice and is the same for all rows, so it only counts together with
   * `isSelected`.
   */
  hasErrorOccurred: boolean;
  isLast: boolean;
  /** The color of the selected font's row. */
  color: string;
  onPress(font: Font): void;
}

export function FontRow({ font, isSelected, isReady, hasErrorOccurred, isLast, color, onPress }: FontRowProps) {
  const { value, label, image } = font;
  const { download, error } = Assets.icons.general;
  // Can't be true together with `canDownload`, since one needs a selected row and the other an
  // unselected one.
  const hasFailed = isSelected && !isReady && hasErrorOccurred;
  const canDownload = !isSelected && !isReady;
  // A selected row loses the highlight color when its font fails.
  const foreground = isSelected && !hasErrorOccurred ? color : Colors.grey10;
  return (
    <ListItem
      testID={value}
      accessibilityLabel={label}
      {...{ 'aria-pressed': isSelected }}
      title=""
      icon={image}
      titleColor={foreground}
      iconColor={foreground}
      separatorMode="none"
      containerStyle={[styles.row, isLast && styles.lastRow]}
      showCheckmark={isSelected && isReady}
      showLoader={isSelected && !isReady && !hasErrorOccurred}
      rightCustomElement={
        hasFailed ? (
          <Image source={error} testID={`${value}.error`} />
        ) : canDownload ? (
          <Image source={download} tintColor={Colors.grey40} testID={`${value}.download`} />
        ) : undefined
      }
      onPress={() => onPress(font)}
    />
  );
}

const HEIGHT = 56;

/**
 * On Android the last row grows by `s3` and pads the same amount, so its content still has 56
 * points. Elsewhere a margin makes the space below it.
 */
const styles = createStyles(() => ({
  row: { height: HEIGHT },
  lastRow: Constants.isAndroid
    ? { height: HEIGHT + Spacings.s3, paddingBottom: Spacings.s3 }
    : { marginBottom: Spacings.s3 },
}));
