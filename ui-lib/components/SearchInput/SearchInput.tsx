import {
  Assets,
  asBaseComponent,
  Button,
  Colors,
  Constants,
  leavesFocus,
  Spacings,
  ThemeContext,
  type ThemeProps,
  Typography,
  usePresence,
} from '@vop/controls';
import { flattenText } from '@vop/platform';
import { type Ref, useContext, useImperativeHandle, useRef, useState } from 'react';
import {
  Animated,
  type StyleProp,
  TextInput,
  type TextInputProps,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { ThemeService } from '../../services/ThemeService.ts';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';

export interface SearchInputHandle {
  focus(): void;
  blur(): void;
  clearInput(): void;
}

export interface SearchInputProps extends Omit<TextInputProps, 'style'>, ThemeProps {
  ref?: Ref<SearchInputHandle>;
  /** Gives the box a "Cancel" button. */
  onDismiss?(): void;
  /** The box is the top of its screen: as high as a top bar, and clear of the status bar. */
  useSafeArea?: boolean;
  /** White text and icons, for dark backgrounds. */
  invertColors?: boolean;
  /** Styles the text, in spite of its name. */
  containerStyle?: StyleProp<TextStyle>;
  /** Styles the whole row. */
  style?: StyleProp<ViewStyle>;
  inaccessible?: boolean;
}

/** The text that is shown: what the user types, until the caller gives another. */
function useText(value = '') {
  const [text, setText] = useState(value);
  const [given, setGiven] = useState(value);
  if (value !== given) {
    setGiven(value);
    setText(value);
  }
  return [text, setText] as const;
}

function SearchInputView(props: SearchInputProps) {
  const { ref, value, onChangeText, onDismiss, useSafeArea, invertColors, containerStyle, style, ...rest } = props;
  const { useCustomTheme, useDarkTheme, inaccessible, testID, ...input } = rest;
  const scope = useContext(ThemeContext);
  const field = useRef<TextInput>(null);
  const [text, setText] = useText(value);
  // Follows typing alone, not a text that the caller puts in.
  const [hasTyped, setHasTyped] = useState(Boolean(value));
  const clearButton = usePresence(hasTyped, { duration: 160 });

  function change(next: string) {
    onChangeText?.(next);
    setText(next);
    setHasTyped(next !== '');
  }
  function clearInput() {
    field.current?.clear();
    change('');
  }
  useImperativeHandle(ref, () => ({
    focus: () => field.current?.focus(),
    blur: () => field.current?.blur(),
    clearInput,
  }));

  const ink = invertColors ? Colors.white : Colors.grey10;
  const height = useSafeArea ? Constants.topBarHeight : 60;
  const topMargin = useSafeArea && Constants.isIOS ? Constants.statusBarHeight : 0;
  const translateY = clearButton.shown.interpolate({ inputRange: [0, 1], outputRange: [50, 1] });
  return (
    <View
      aria-hidden={inaccessible}
      testID={testID && `${testID}.searchBox`}
      style={[styles.row, { height, marginTop: topMargin }, style]}
    >
      <Image source={Assets.icons.general.search} tintColor={ink} style={styles.icon} />
      <TextInput
        role="searchbox"
        placeholder={uiI18n.i18n('SearchBox.DEFAULT_PLACEHOLDER')}
        placeholderTextColor={ink}
        underlineColorAndroid="transparent"
        selectionColor={invertColors ? Colors.white : ThemeService.getThemeColor(rest, scope)}
        {...input}
        ref={field}
        value={text}
        onChangeText={change}
        testID={testID}
        style={flattenText([
          styles.text,
          { textAlign: Constants.isRTL ? 'right' : 'left' },
          containerStyle,
          invertColors && { color: Colors.white },
          (!onDismiss || clearButton.isPresent) && styles.spaceAfter,
        ])}
      />
      {clearButton.isPresent && (
        <Animated.View style={[{ transform: [{ translateY }] }, !onDismiss && styles.spaceAfter]}>
          <Button
            link
            iconSource={Assets.icons.general.xFlat}
            iconStyle={{ tintColor: invertColors ? Colors.white : Colors.grey40 }}
            hitSlop={20}
            accessibilityLabel="clear"
            aria-hidden={!hasTyped}
            {...leavesFocus}
            onPress={clearInput}
          />
        </Animated.View>
      )}
      {onDismiss && (
        <Button
          link
          color={ink}
          labelStyle={Typography.text65M}
          label={uiI18n.i18n('Picker.DIALOG_CANCEL_LABEL')}
          onPress={() => onDismiss()}
          style={styles.cancel}
        />
      )}
    </View>
  );
}
SearchInputView.displayName = 'SearchInput';

/** A search box: one row with a text, which can be cleared, and a way out. */
export const SearchInput = asBaseComponent(SearchInputView);

const styles = createStyles(() => ({
  row: { flexDirection: 'row', alignItems: 'center', overflow: 'hidden' },
  icon: { width: 24, height: 24, marginHorizontal: Spacings.s4 },
  text: {
    ...Typography.body,
    lineHeight: undefined,
    flex: 1,
    minWidth: 0,
    height: '100%',
    color: Colors.grey10,
    // The caret shows the focus; the browser's frame would fill the row.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
  spaceAfter: { marginEnd: Spacings.s4 },
  cancel: { marginStart: Spacings.s4, marginEnd: Spacings.s5 },
}));
