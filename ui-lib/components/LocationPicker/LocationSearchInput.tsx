/*
 * Shows the location either as plain text with an icon or as a picker field that opens a search
 * modal. Text typed in the modal goes to the `useLocationSearch` hook, whose `found` state is
 * handed to the results list. A pick travels back through `onChange`, and then the modal closes.
 * The component doesn't store the location: the label it shows comes from the caller.
 */
import {
  Assets,
  asBaseComponent,
  Colors,
  Constants,
  Modal,
  type PickerModalProps,
  Spacings,
  Text,
  ThemeContext,
  Picker as ToolkitPicker,
  type PickerProps as ToolkitPickerProps,
  Typography,
  View,
} from '@vop/controls';
import { useContext, useRef } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { SearchInput } from '../SearchInput/SearchInput.tsx';
import type { SearchInputHandle } from '../SearchInput/searchInputProps.ts';
import type { PickedLocation } from './getLabel.ts';
import { LocationResults } from './LocationResults.tsx';
import { useLocationSearch } from './useLocationSearch.ts';

/**
 * Value and `getLabel` are left out because the field displays `label` as it is.
 */
export interface LocationSearchInputProps extends Omit<ToolkitPickerProps, 'value' | 'onChange' | 'getLabel'> {
  /** The current location. */
  label: string;
  onChange(location: PickedLocation): void;
  /** Adjusts the spacing if there is no map next to the field. */
  hideMap?: boolean;
  hideAddNewLocation?: boolean;
  /** The color of the icon next to a read-only location. */
  iconTintColor?: string;
}

function LocationSearchInputView(props: LocationSearchInputProps) {
  const { label, onChange, hideMap, hideAddNewLocation, iconTintColor, editable = true, testID, ...field } = props;
  const scope = useContext(ThemeContext);
  const searchField = useRef<SearchInputHandle>(null);
  const { found, search, searchAgain } = useLocationSearch();

  // This return has to stay below the hooks, since React needs them in the same order when
  // `editable` changes.
  if (!editable) {
    const tintColor = ThemeService.getThemeColor(props, scope, iconTintColor ?? Colors.primary);
    return (
      <View row style={{ marginTop: hideMap ? Spacings.s5 : Spacings.s2 }}>
        <Text numberOfLines={2} style={styles.location}>
          {label}
        </Text>
        <Image source={Assets.icons.general.location} tintColor={tintColor} />
      </View>
    );
  }

  const renderModal = ({ visible, toggleModal }: PickerModalProps) => {
    // Every way out of the modal ends here: the system's close request, dismissing the search
    // field, and picking a location. Clearing the search first keeps old results from showing at
    // the next opening.
    function close() {
      search('');
      toggleModal(false);
    }
    // The input is focused in two ways: through `autoFocus` on iOS, and on Android only once the
    // modal is shown, because focusing earlier may not open the keyboard there. `value` stays the
    // current location during typing, as the typed text goes only to `search`.
    return (
      <Modal
        visible={visible}
        animationType="slide"
        accessibilityLabel={field.placeholder}
        onRequestClose={close}
        onShow={() => Constants.isAndroid && searchField.current?.focus()}
      >
        <View flex bg-white useSafeArea>
          <SearchInput
            ref={searchField}
            useSafeArea
            autoFocus={Constants.isIOS}
            value={label}
            placeholder={uiI18n.i18n('LocationPicker.SEARCH_MODAL_PLACEHOLDER')}
            onChangeText={search}
            onDismiss={close}
            style={styles.search}
            testID={testID && `${testID}.modal.searchInput`}
          />
          <LocationResults
            found={found}
            onRetry={searchAgain}
            hideAddNewLocation={hideAddNewLocation}
            onPick={(location) => {
              // Reports the location before closing, with the full place object or the custom
              // text, exactly as the results list passed it.
              onChange(location);
              close();
            }}
            testID={testID}
          />
        </View>
      </Modal>
    );
  };
  // The order of the props matters. Those before the spread are defaults that callers can
  // override, while the label, the modal and the test ID after it are fixed. The caller's style is
  // merged over the typography. An empty label gets a translated accessibility label, so that the
  // field still has a name.
  return (
    <ToolkitPicker
      enableErrors={false}
      accessibilityLabel={label || uiI18n.i18n('LocationPicker.ACCESSIBILITY_LABEL')}
      {...field}
      style={[Typography.text65R, field.style]}
      getLabel={() => label}
      renderCustomModal={renderModal}
      testID={testID && `${testID}.picker`}
    />
  );
}
LocationSearchInputView.displayName = 'LocationSearchInput';

/** A field that opens a place search. */
export const LocationSearchInput = asBaseComponent(LocationSearchInputView);

const styles = createStyles(() => ({
  location: { ...Typography.bodyBold, flex: 1, color: Colors.grey10, marginEnd: Spacings.s3 },
  search: { borderBottomWidth: 1, borderColor: Colors.grey60 },
}));
