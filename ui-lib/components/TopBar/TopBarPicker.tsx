/*
 * Joins a picker to a top bar: the bar is what the picker renders as its field, with the picked
 * item's label as subtitle. A custom subtitle adds a chevron in the same colour as the text.
 */
import { Assets, Constants, Spacings, Text, View } from '@vop/controls';
import { createStyles } from '../../style/tokens.ts';
import { Image } from '../Image/Image.tsx';
import { Picker, type PickerProps } from '../Picker/Picker.tsx';
import { TopBar, type TopBarProps } from './TopBar.tsx';

export type TopBarPickerProps = Omit<PickerProps, 'title' | 'renderPicker'> & { title?: string };

/**
 * Defined outside the component, so it keeps its identity between renders. It applies the
 * typography, colour and margin handed over by TopBar.
 */
const renderSubtitle: TopBarProps['renderSubtitle'] = ({ subtitle, typography, textColor, marginTop }) => (
  <View row centerV centerH={Constants.isIOS} style={styles.subtitle}>
    <Text color={textColor} style={[typography, { marginTop }]}>
      {subtitle}
    </Text>
    <Image source={Assets.icons.navigation.chevronDownSmall} tintColor={textColor} style={styles.chevron} />
  </View>
);

/** A title with a picker below it. */
export function TopBarPicker(props: TopBarPickerProps) {
  // The placeholder is used both when no item is picked and when the item's label is empty.
  const { title, placeholder } = props;
  return (
    <Picker
      {...props}
      renderPicker={(item) => (
        <TopBar
          title={title}
          subtitle={item?.label || placeholder}
          centered={Constants.isIOS}
          renderSubtitle={renderSubtitle}
        />
      )}
    />
  );
}
TopBarPicker.displayName = 'TopBarPicker';

const styles = createStyles(() => ({
  subtitle: { paddingStart: Constants.isIOS ? Spacings.s3 : 0 },
  chevron: { marginStart: Spacings.s1 },
}));
