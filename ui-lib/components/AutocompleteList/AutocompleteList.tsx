/*
 * Renders suggestions below a search field in a `FlatList`. The trimmed filter string decides what
 * is shown: with text, the items that match it; without, the recent items followed by the default
 * ones. Keys and rows are both derived from that one array on each render, and the component keeps
 * no state of its own. A search without a match leaves no rows, so its message is shown in the
 * list's header.
 */
import {
  Assets,
  asBaseComponent,
  Colors,
  Constants,
  keepFieldFocused,
  matchesSearch,
  toUniqueKeys,
} from '@vop/controls';
import type { ReactElement } from 'react';
import { FlatList, type FlatListProps } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { ListItem } from '../List/ListItem.tsx';

interface Row {
  item: string;
  onPress(): void;
  isRecentItem: boolean;
}

export interface AutocompleteListProps {
  /** The items to search. */
  items?: readonly string[];
  /** What the user has typed. */
  filterString?: string;
  /** Shown first while the search field is empty, and marked as recent wherever they appear. */
  recentItems?: readonly string[];
  /** Shown below the recent items while the search field is empty. */
  defaultItems?: readonly string[];
  onItemPress?(item: string): void;
  /**
   * Replaces the whole row, so it has to attach `onPress` itself for presses to reach
   * `onItemPress`.
   */
  renderItem?(row: Row): ReactElement | null;
  noResultsElement?: ReactElement;
  /**
   * Can replace the test id, style and keyboard settings, but not the data, keys, rows or header,
   * which are set after it.
   */
  flatListProps?: Partial<FlatListProps<string>>;
  testID?: string;
}

const plainItem = { separatorMode: 'none', itemSize: 'xsmall' } as const;

function AutocompleteListView(props: AutocompleteListProps) {
  const { items = [], filterString = '', recentItems = [], defaultItems = [], noResultsElement, testID } = props;
  const search = filterString.trim();
  // A filter of only spaces trims to '' and counts as no search. Recent items ['Oslo'] and default
  // items ['Oslo', 'Rome'] then give Oslo, Oslo, Rome: duplicates stay.
  const shown = search ? items.filter((item) => matchesSearch(item, search)) : [...recentItems, ...defaultItems];
  // Has to run parallel to `shown`, because `keyExtractor` looks up the key by row index. The text
  // alone can't be the key, as an item may be both recent and default.
  const keys = toUniqueKeys(shown);
  const hasNoResults = search !== '' && shown.length === 0;

  function renderItem(item: string) {
    const onPress = () => props.onItemPress?.(item);
    // Tests the text, not the list it came from, so search results are marked too.
    const isRecentItem = recentItems.includes(item);
    if (props.renderItem) return props.renderItem({ item, onPress, isRecentItem });
    return (
      <ListItem
        {...plainItem}
        testID={testID && `${testID}.autocomplete_item.${item}`}
        title={item}
        titleColor={Colors.grey30}
        titleProps={{ highlightString: search, highlightStyle: styles.match }}
        onPress={onPress}
        rightCustomElement={
          isRecentItem ? <Image source={Assets.icons.general.time} tintColor={Colors.grey40} /> : undefined
        }
      />
    );
  }

  return (
    <FlatList
      testID={testID}
      keyboardShouldPersistTaps="always"
      {...keepFieldFocused}
      alwaysBounceVertical={Constants.isIOS && !hasNoResults}
      style={styles.list}
      {...props.flatListProps}
      keyExtractor={(_item, index) => keys[index]!}
      data={shown}
      renderItem={({ item }) => renderItem(item)}
      ListHeaderComponent={
        hasNoResults
          ? (noResultsElement ?? (
              <ListItem {...plainItem} title={uiI18n.i18n('AutocompleteList.NO_RESULTS')} titleColor={Colors.grey30} />
            ))
          : null
      }
    />
  );
}
AutocompleteListView.displayName = 'AutocompleteList';

/** Suggestions below a search field. */
export const AutocompleteList = asBaseComponent(AutocompleteListView);

const styles = createStyles(() => ({
  list: { marginTop: -8 },
  match: { color: Colors.grey10 },
}));
