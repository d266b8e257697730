/*
 * Lays out a row with a search icon or label at its start and one of two fields beside it, chosen
 * by `type`. The row keeps the props for its own layout and passes the rest on to the field. The
 * label is visible only beside tags; a text box shows the icon instead and doesn't use the label
 * at all.
 */
import { Assets, asBaseComponent, ChipsInput, Colors, Constants, Text, useInsets } from '@vop/controls';
import { View } from 'react-native';
import { Image } from '../Image/Image.tsx';
import { inputTypes, type SearchInputProps } from './searchInputProps.ts';
import { getForeground, styles } from './searchInputStyles.ts';
import { TagsSearch } from './TagsSearch.tsx';
import { TextSearch } from './TextSearch.tsx';

function SearchInputView(props: SearchInputProps) {
  const { type = inputTypes.DEFAULT, label, useSafeArea, style, inaccessible, ...input } = props;
  const { invertColors, testID } = input;
  const { top } = useInsets();
  const isText = type === inputTypes.DEFAULT;
  // Only applied to a text box. A row with tags has no fixed height: it grows with its chips until
  // its scroll view reaches 122.
  const height = useSafeArea ? Constants.topBarHeight : 60;
  const Field = isText ? TextSearch : TagsSearch;
  return (
    <View
      aria-hidden={inaccessible}
      testID={testID && `${testID}.searchBox`}
      style={[styles.row, isText && { height }, { marginTop: useSafeArea ? top : 0 }, style]}
    >
      <View style={!isText && styles.besideTags}>
        {!isText && label ? (
          <Text color={invertColors ? Colors.white : Colors.grey30} style={styles.label}>
            {label}
          </Text>
        ) : (
          <Image source={Assets.icons.general.search} tintColor={getForeground(invertColors)} style={styles.icon} />
        )}
      </View>
      <Field accessibilityLabel={isText ? undefined : label} {...input} />
    </View>
  );
}
SearchInputView.displayName = 'SearchInput';
SearchInputView.inputTypes = inputTypes;
SearchInputView.onChangeTagsActions = ChipsInput.changes;

/** A search box for one text, or for several that become chips. */
export const SearchInput = asBaseComponent(SearchInputView);
