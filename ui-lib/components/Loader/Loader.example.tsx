/*
 * Previews the loader's variants. Most of them go through one helper that renders a row with every
 * entry of `Loader.sizes`, so a new size appears in those previews without further changes. The
 * circle and overlay variants build their own backgrounds instead.
 */
import { Colors, Text, View } from '@vop/controls';
import { ThemeView } from '../../style/ThemeView.tsx';
import { Loader, type LoaderProps } from './Loader.tsx';

/**
 * The props are spread after `size`, so passing a size here would make the whole row equally
 * large.
 */
const InAllSizes = (props: LoaderProps) => (
  <View row centerV style={{ gap: 24 }}>
    {Object.values(Loader.sizes).map((size) => (
      <Loader key={size} size={size} {...props} />
    ))}
  </View>
);

export const Spinner = () => <InAllSizes />;
export const Progress = () => <InAllSizes type="progress" progress={0.7} />;
export const WithMessage = () => <InAllSizes message="Saving" />;
export const OneColor = () => <InAllSizes color={Colors.red30} />;
export const BusinessTheme = () => (
  <ThemeView themeId="bakery">
    <InAllSizes useCustomTheme />
  </ThemeView>
);
export const OnCircle = () => (
  <View row style={{ height: 120, backgroundColor: Colors.grey60 }}>
    <Loader showBackground size="medium" />
    <Loader showBackground size="large" message="Uploading" />
  </View>
);
/**
 * An overlay shows the progress ring unless told otherwise, hence the explicit type.
 */
export const Overlay = () => (
  <View style={{ padding: 16, backgroundColor: Colors.grey70 }}>
    <Text>The content lies under a veil.</Text>
    <Text>It can still be used.</Text>
    <Text>The loader is as large as suits its width.</Text>
    <Loader overlay visible type="indeterminate" />
  </View>
);
