/*
 * Draws the rows of the business switcher, one kind for a business and one for going on without
 * any. Both are built on `Item`, which lays out the picture, the premium label and the texts. A
 * press reports the id to `onSelect`, where "" means no business. `getSiteItemDistance` counts the
 * card's top margin in, so a change to that margin or to the item size has to keep both in step.
 */
import type { Business } from '@vop/engine';
import {
  Assets,
  Badge,
  BorderRadiuses,
  Card,
  Colors,
  createStyles,
  Image,
  List,
  Spacings,
  Text,
  Typography,
  View,
} from '@vop/ui-lib';
import { memo, type ReactNode } from 'react';
import { sigilForgeI18n } from '../strings/index.ts';

/**
 * Applied to the card and to the image in it, so that both have the same size.
 */
const PICTURE_SIZE = { width: 72, height: 48 };
const { itemSizes, separatorModes, getItemSize } = List.Item;

/** The distance between the tops of two items, so that the list doesn't need to measure them. */
export const getSiteItemDistance = () => (getItemSize(itemSizes.LARGE) ?? 0) + 2 + Spacings.s3;

function PremiumLabel({ show }: { show: boolean }) {
  if (!show) return null;
  return (
    <View style={styles.premium}>
      <Text style={styles.premiumText}>{sigilForgeI18n.i18n('site-item-premium-label')}</Text>
    </View>
  );
}

interface SiteItemProps {
  business: Business;
  isPremium: boolean;
  onSelect: (businessId: string) => void;
}

interface ItemProps {
  /** The picture's URL. */
  uri?: string;
  isPremium?: boolean;
  onPress: () => void;
  /** The texts next to the picture. */
  children: ReactNode;
}

/**
 * The placeholder serves two cases: no URL at all, and a picture that fails to load.
 */
const Item = ({ uri, isPremium = false, onPress, children }: ItemProps) => (
  <Card enableShadow={false} style={styles.card}>
    <List.Item
      itemSize={itemSizes.LARGE}
      separatorMode={separatorModes.NONE}
      backgroundColor="transparent"
      containerStyle={styles.item}
      onPress={onPress}
      customElement={
        <View row centerV>
          <Card enableShadow={false} style={styles.picture}>
            <Image
              source={uri ? { uri } : Assets.illustrations.coverPlaceholder}
              errorSource={Assets.illustrations.coverPlaceholder}
              resizeMode="cover"
              style={styles.picture}
            />
            <PremiumLabel show={isPremium} />
          </Card>
          <View flex style={styles.texts}>
            {children}
          </View>
        </View>
      }
    />
  </Card>
);

/** Returns to the logo without a business. */
export const NoBusinessItem = ({ onSelect }: Pick<SiteItemProps, 'onSelect'>) => (
  <Item onPress={() => onSelect('')}>
    <Text bodyBold>{sigilForgeI18n.i18n('site-switcher-no-business')}</Text>
  </Item>
);

/**
 * `memo` compares props by identity, so `onSelect` has to stay the same function between renders,
 * or typing in the search field would draw all visible rows again.
 */
export const SiteItem = memo(function SiteItem({ business, isPremium, onSelect }: SiteItemProps) {
  const { id, title, website, coverImageUrl } = business;
  // A missing website counts as unpublished. If this is true, `website` exists, which the reading
  // of `publicUrl` below relies on.
  const isPublished = website?.isPublished === true;
  // With `||`, an empty `imageUrl` also falls back to the cover image.
  return (
    <Item uri={website?.imageUrl || coverImageUrl} isPremium={isPremium} onPress={() => onSelect(id)}>
      <Text bodyBold numberOfLines={1}>
        {title}
      </Text>
      <View row centerV>
        <Badge size="pimpleSmall" backgroundColor={isPublished ? Colors.green30 : Colors.grey30} />
        <Text bodySmall grey30 numberOfLines={1} style={styles.status}>
          {isPublished ? website.publicUrl : sigilForgeI18n.i18n('site-item-unpublished-badge')}
        </Text>
      </View>
    </Item>
  );
});

/**
 * The negative `start` of the premium label lets it stick out beyond the picture's leading edge.
 */
const styles = createStyles(() => ({
  card: { marginTop: Spacings.s3, marginHorizontal: Spacings.s4 },
  // The card doesn't clip its content, because clipping slows down scrolling in long lists.
  item: { paddingStart: Spacings.s4, borderRadius: BorderRadiuses.br40 },
  picture: { ...PICTURE_SIZE, borderWidth: 0, borderRadius: 6 },
  texts: { marginStart: Spacings.s4 },
  status: { flex: 1, marginStart: Spacings.s2 },
  premium: {
    position: 'absolute',
    bottom: 4,
    start: -Spacings.s2,
    paddingHorizontal: 6,
    borderRadius: 4,
    backgroundColor: Colors.premium30,
  },
  premiumText: { ...Typography.subtextBold, color: Colors.white },
}));
