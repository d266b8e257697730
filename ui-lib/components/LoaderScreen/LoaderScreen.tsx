import { View } from '@vop/controls';
import { Loader, type LoaderProps } from '../Loader/Loader.tsx';

/** Fills the available space and centers the loader. */
export function LoaderScreen(props: LoaderProps) {
  return (
    <View flex center>
      <Loader size={Loader.sizes.LARGE} {...props} />
    </View>
  );
}
LoaderScreen.displayName = 'LoaderScreen';
