/*
 * Lists the user's businesses in a modal, with a search field and premium labels. The businesses
 * come from the engine's state and are filtered by the search text on each render. The premium ids
 * arrive later and only add labels, so the list can be used without them. A tap on a row reports a
 * new choice and closes the modal, whereas a top-bar button reports the former one.
 */
import { screens } from '@vop/platform';
import {
  asVopScreen,
  Colors,
  createStyles,
  Divider,
  SearchInput,
  Spacings,
  startsWithSearch,
  Text,
  View,
} from '@vop/ui-lib';
import { useCallback, useEffect, useState } from 'react';
import { FlatList } from 'react-native';
import { bi } from '../bi.ts';
import { Maybe } from '../editor/Maybe.ts';
import { sigilForgeI18n } from '../strings/index.ts';
import { useNavigationButtonPress } from '../useNavigationButtonPress.ts';
import { getPremiumBusinessIds } from './premium.ts';
import { getSiteItemDistance, NoBusinessItem, SiteItem } from './SiteItem.tsx';

const MIN_SITE_NUM_FOR_SEARCH = 8;

export interface SiteSwitcherProps {
  componentId: string;
  /** Called with the chosen business. "" means none. */
  onSelect: (business: Maybe<string>) => void;
  /** The business that was chosen when the switcher opened. */
  maybeBusinessId: Maybe<string>;
}

function Searchbar(props: { value: string; onChangeText: (text: string) => void }) {
  // Counts all businesses, not the matching ones, so the field doesn't vanish while somebody
  // types. Seven businesses show no field, eight do.
  if (engine.state.businesses.list.length < MIN_SITE_NUM_FOR_SEARCH) return null;
  return <SearchInput autoCorrect={false} placeholderTextColor={Colors.grey30} {...props} />;
}

function SiteSwitcher({ componentId, onSelect, maybeBusinessId }: SiteSwitcherProps) {
  const [searchText, setSearchText] = useState('');
  const [premiumBusinessIds, setPremiumBusinessIds] = useState<string[]>([]);

  useEffect(() => {
    getPremiumBusinessIds().then(setPremiumBusinessIds, (error) => console.warn('No premium tags', error));
  }, []);

  const onTopBarButton = useCallback(() => {
    bi.siteSwitcherDismissed();
    // Hands back the very object that came in. `choose` in `useWork.ts` recognizes the former
    // business by identity, and an equal copy would begin a new logo.
    onSelect(maybeBusinessId);
  }, [onSelect, maybeBusinessId]);
  useNavigationButtonPress(onTopBarButton, componentId);

  const select = useCallback(
    (businessId: string) => {
      bi.siteSelected();
      // Reported before the modal closes, because `useWork` takes up the former business when its
      // screen appears and no choice has been made.
      onSelect(Maybe.fromValue(businessId));
      screens.dismissModal(componentId).catch(console.error);
    },
    [onSelect, componentId],
  );

  const matching = engine.state.businesses.list.filter(({ title }) => startsWithSearch(title ?? '', searchText));

  // The row without a business is offered only while one is chosen and nothing is searched for.
  return (
    <View flex>
      <Searchbar value={searchText} onChangeText={setSearchText} />
      <Divider d10 />
      <FlatList
        data={matching}
        keyExtractor={({ id }) => id}
        extraData={premiumBusinessIds}
        renderItem={({ item }) => (
          <SiteItem business={item} isPremium={premiumBusinessIds.includes(item.id)} onSelect={select} />
        )}
        windowSize={5}
        // More would drop frames on slow phones, fewer would fill the list too slowly.
        maxToRenderPerBatch={2}
        getItemLayout={(_, index) => ({ index, length: getSiteItemDistance(), offset: index * getSiteItemDistance() })}
        contentContainerStyle={styles.list}
        ListHeaderComponent={maybeBusinessId.orElse('') && !searchText ? <NoBusinessItem onSelect={select} /> : null}
        ListEmptyComponent={
          searchText ? <Text style={styles.empty}>{sigilForgeI18n.i18n('site-switcher-no-results')}</Text> : null
        }
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
      />
    </View>
  );
}

// A function, so that the title is looked up when the options are requested, not when the module
// loads.
SiteSwitcher.options = () => ({ topBar: { title: { text: sigilForgeI18n.i18n('site-switcher-title') } } });

export const SiteSwitcherScreen = asVopScreen(SiteSwitcher);

const styles = createStyles(() => ({
  list: { paddingBottom: Spacings.s5 },
  empty: { textAlign: 'center', margin: Spacings.page },
}));
