/*
 * Shows the current font as a picture in a field, and opens a dialog with a searchable list of
 * fonts. A pressed row goes to `choose` of `useFonts`, which loads the font and calls `onChosen`
 * when it is ready; only then does the dialog close and the caller get the font. The hook owns the
 * selection, the downloads and the errors, while the open state and the search term live here.
 * Both ways out of the dialog, choosing and dismissing, go through `close`.
 */
import {
  Assets,
  Colors,
  matchesSearch,
  Spacings,
  Text,
  type TextProps,
  ThemeContext,
  Toast,
  TouchableOpacity,
  View,
} from '@vop/controls';
import { throttle } from 'es-toolkit';
import { useContext, useState } from 'react';
import { FlatList } from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { Dividers } from '../../style/shadows.ts';
import { createStyles } from '../../style/tokens.ts';
import { Dialog } from '../Dialog/Dialog.tsx';
import type { DialogHeaderProps } from '../Dialog/DialogHeader.tsx';
import { Image } from '../Image/Image.tsx';
import { SearchInput } from '../SearchInput/SearchInput.tsx';
import type { SearchInputProps } from '../SearchInput/searchInputProps.ts';
import { FontRow } from './FontRow.tsx';
import type { Font } from './fontCatalog.ts';
import { useFonts } from './useFonts.ts';
import { useKeyboardRoom } from './useKeyboardRoom.ts';

/**
 * The list of fonts and the initial selection are taken from `includeFonts` and `value` on the
 * first render only. To start over with others, mount the picker again with a new `key`.
 */
export interface FontPickerProps extends Omit<TextProps, 'children'> {
  /** The selected font's key. */
  value: string;
  /** Keys of the available fonts. */
  includeFonts: readonly string[];
  /** Called once the chosen font is ready for use. Use it by its full name if it has one. */
  onChange?(font: { key: string; fullName?: string }): void;
  /**
   * Spread after the picker's own settings, so an `onChangeText` given here replaces the
   * filtering. The test ID can't be replaced.
   */
  searchProps?: SearchInputProps;
  pannableHeaderProps?: DialogHeaderProps;
  /** Timeout for downloads, in milliseconds. */
  timeout?: number;
  /** Pass true if all fonts are already on the device. */
  avoidDownload?: boolean;
}

/** How long it takes to read a message, in milliseconds. */
const readingTime = (message: string) => Math.min(Math.max(500 * message.split(/\s+/).length, 3000), 7000);

/**
 * Compares labels, not keys. They differ for Trebuchet, whose key is `TrebuchetMs` and whose label
 * is `TrebuchetMS`.
 */
const search = (fonts: readonly Font[], term: string) => fonts.filter(({ label }) => matchesSearch(label, term));

/**
 * The term is empty here if `includeFonts` has no key from the catalog. Then only the title is
 * shown, as there is no term to quote.
 */
function NothingFound({ searchTerm }: { searchTerm: string }) {
  return (
    <View centerH style={styles.nothing}>
      <Text bodyBold grey30>
        {uiI18n.i18n('FontPicker.NO_FONT_FOUND_TITLE')}
      </Text>
      {searchTerm !== '' && (
        <Text bodySmall grey30>
          {uiI18n.i18n('FontPicker.NO_FONT_FOUND_TEXT', { searchTerm })}
        </Text>
      )}
    </View>
  );
}

/** Lets the user choose a font, and downloads it. */
export function FontPicker(props: FontPickerProps) {
  const { value, includeFonts, onChange, searchProps, pannableHeaderProps, timeout, avoidDownload, ...rest } = props;
  // The test ID belongs to the dialog and its search field. The other text props only style the
  // blank text shown while there is no current font.
  const { testID, ...text } = rest;
  const [isOpen, setOpen] = useState(false);
  const [searchTerm, setSearchTerm] = useState('');
  const themeColor = Colors.getColorTint(ThemeService.getThemeColor(props, useContext(ThemeContext)), 30);
  const keyboardRoom = useKeyboardRoom();

  // The error flag, in `state`, and the message are separate: hiding the message, or an error
  // without one, leaves the failed row marked.
  const { fonts, selected, errorMessage, hideMessage, ...state } = useFonts({
    value,
    includeFonts,
    timeout,
    avoidDownload,
    onChosen(font) {
      // Closes first, so the dialog is already on its way out when the caller reacts to the new
      // font.
      close();
      onChange?.({ key: font.value, fullName: font.fullName });
    },
  });
  // Kept in state because a throttled function made anew on each render would lose its timer. It
  // holds on to the first render's `hideMessage`, which works because that only calls a state
  // setter. The first letter filters at once, and further typing at most every 200 ms, ending with
  // the last term.
  const [changeSearch] = useState(() =>
    throttle((term: string) => {
      setSearchTerm(term);
      hideMessage();
    }, 200),
  );

  function open() {
    // The initial font may have failed to load while the dialog was closed. Its message would
    // otherwise pop up now.
    hideMessage();
    setOpen(true);
  }

  function close() {
    setOpen(false);
    // A throttled call may still be waiting. Without this it would set the old term again after
    // the reset below, and the next opening would start with a filtered list.
    changeSearch.cancel();
    setSearchTerm('');
  }

  // Until the initial font is loaded, `selected` is undefined, and the field shows the font whose
  // label matches `value`. If none or several match, it stays blank instead of guessing.
  const matches = search(fonts, value);
  const current = selected ?? (matches.length === 1 ? matches[0] : undefined);
  const found = search(fonts, searchTerm);
  const title = uiI18n.i18n('FontPicker.TITLE');
  return (
    <View style={styles.field}>
      <TouchableOpacity
        role="button"
        accessibilityLabel={[title, current?.label].filter(Boolean).join(', ')}
        {...{ 'aria-haspopup': 'dialog', 'aria-expanded': isOpen }}
        onPress={open}
        style={styles.fieldRow}
      >
        {current ? (
          <Image source={current.image} tintColor={Colors.grey10} />
        ) : (
          <Text text70 {...text}>
            {' '}
          </Text>
        )}
        <Image source={Assets.icons.general.chevronDown} />
      </TouchableOpacity>
      <Dialog
        useTemplate
        testID={testID}
        visible={isOpen}
        accessibilityLabel={title}
        containerStyle={keyboardRoom}
        onDismiss={() => {
          // Undoes only a failed choice: it goes back to the last font that was loaded as a
          // choice, or to none.
          state.dismiss();
          close();
        }}
        pannableHeaderProps={pannableHeaderProps}
        renderPannableHeader={(header: DialogHeaderProps) => (
          <View>
            <Dialog.Header title={title} {...header} />
            <SearchInput
              style={Dividers.d10}
              onChangeText={changeSearch}
              autoCorrect={false}
              {...searchProps}
              testID={testID && `${testID}.search_input`}
            />
          </View>
        )}
      >
        {found.length > 0 ? (
          <FlatList
            data={found}
            keyExtractor={(font) => font.value}
            showsVerticalScrollIndicator={false}
            keyboardShouldPersistTaps="handled"
            contentContainerStyle={styles.list}
            renderItem={({ item: font, index }) => (
              <FontRow
                font={font}
                isSelected={font.label === selected?.label}
                isReady={state.isReady(font)}
                hasErrorOccurred={state.hasErrorOccurred}
                isLast={index === found.length - 1}
                color={themeColor}
                onPress={state.choose}
              />
            )}
          />
        ) : (
          <NothingFound searchTerm={searchTerm} />
        )}
        <Toast
          visible={errorMessage !== undefined}
          preset="failure"
          position="bottom"
          message={errorMessage}
          autoDismiss={readingTime(errorMessage ?? '')}
          onDismiss={hideMessage}
        />
      </Dialog>
    </View>
  );
}
FontPicker.displayName = 'FontPicker';

const styles = createStyles(() => ({
  field: { paddingBottom: 8, borderBottomWidth: 1, borderColor: Colors.dark70 },
  fieldRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
  list: { paddingTop: Spacings.s3 },
  nothing: { paddingTop: 32, paddingBottom: 32 },
}));
