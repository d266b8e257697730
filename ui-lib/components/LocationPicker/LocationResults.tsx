/*
 * Shows the state of a place search: an error, a loader, a note that nothing was found, or the
 * list of places. The checks run in that order, and the first that applies decides. The offer to
 * use the typed text itself is built beforehand, because it appears in all four states. Both kinds
 * of rows report through `onPick`.
 */
import { Constants, Spacings, Text, View } from '@vop/controls';
import { FlatList, KeyboardAvoidingView } from 'react-native';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { ConnectivityBar } from '../ConnectivityBar/ConnectivityBar.tsx';
import { ErrorScreen } from '../ErrorScreen/ErrorScreen.tsx';
import { ListItem } from '../List/ListItem.tsx';
import { Loader } from '../Loader/Loader.tsx';
import type { PickedLocation } from './getLabel.ts';
import type { FoundPlaces } from './useLocationSearch.ts';

interface LocationResultsProps {
  found: FoundPlaces;
  onRetry(): void;
  /** Doesn't offer to use the search text itself as the location. */
  hideAddNewLocation?: boolean;
  onPick(location: PickedLocation): void;
  testID?: string;
}

function LocationResultsView(props: LocationResultsProps & ConnectionProps) {
  const { found, hideAddNewLocation, onPick, isConnected, testID } = props;
  const { text: searchString, places, isSearching, hasFailed } = found;
  // Stays without a value if the caller sets no test ID, instead of producing "undefined.item.0".
  const idOf = (part: string) => testID && `${testID}.${part}`;
  const isEmpty = places.length === 0;
  // Absent while the search text is empty, as the location would have no description.
  const newPlace =
    hideAddNewLocation || !searchString ? null : (
      <ListItem
        testID={idOf('itemAddNewPlace')}
        title={uiI18n.i18n('LocationPicker.ADD_NEW_PLACE', { searchString })}
        titleLines={0}
        separatorMode="full"
        containerStyle={styles.row}
        onPress={() => onPick({ description: searchString, isCustomLocation: true })}
      />
    );
  // Comes before the loader, so being offline shows the error even while a search is marked as
  // running. If there are places, they stay usable after a failure or a lost connection.
  if (isEmpty && (hasFailed || !isConnected)) {
    return (
      <>
        {newPlace}
        <View flex>
          <ErrorScreen onCTA={props.onRetry} />
        </View>
        <ConnectivityBar />
      </>
    );
  }
  // Comes before the list, so places still held in `found` aren't shown while a search is running.
  if (isSearching) {
    return (
      <View>
        {newPlace}
        <View style={styles.loader}>
          <Loader useCustomTheme size="small" />
        </View>
      </View>
    );
  }
  // Without a search text this is skipped, and the list below renders with neither rows nor
  // footer.
  if (isEmpty && searchString) {
    return (
      <View>
        {newPlace}
        <View style={styles.nothing}>
          <Text heading grey30 style={styles.centered}>
            {uiI18n.i18n('LocationPicker.NO_RESULTS_TITLE')}
          </Text>
          <Text grey30 style={styles.centered}>
            {uiI18n.i18n('LocationPicker.NO_RESULTS_DESCRIPTION', { searchString })}
          </Text>
        </View>
      </View>
    );
  }
  // With taps persisting, a press on a row picks it while the keyboard is open, instead of only
  // closing the keyboard. The footer puts the typed text after the places found. Rows are keyed by
  // `place_id`, which therefore has to be unique within the results.
  return (
    <KeyboardAvoidingView behavior={Constants.isIOS ? 'padding' : undefined} style={styles.fill}>
      <FlatList
        data={places}
        keyExtractor={(place) => place.place_id}
        keyboardShouldPersistTaps="always"
        ListFooterComponent={newPlace}
        renderItem={({ item: place, index }) => (
          <ListItem
            testID={idOf(`item.${index}`)}
            title={place.structured_formatting.main_text}
            subtitle={place.structured_formatting.secondary_text}
            containerStyle={styles.row}
            onPress={() => onPick(place)}
          />
        )}
      />
    </KeyboardAvoidingView>
  );
}
LocationResultsView.displayName = 'LocationResults';

/**
 * The wrapper supplies `isConnected`, so callers don't pass it.
 */
export const LocationResults = withConnectionState(LocationResultsView);

const styles = createStyles(() => ({
  fill: { flex: 1 },
  row: { paddingVertical: Spacings.s3 },
  loader: { marginTop: Spacings.s5, alignItems: 'center' },
  nothing: { marginTop: 72, marginHorizontal: Spacings.page },
  centered: { textAlign: 'center' },
}));
