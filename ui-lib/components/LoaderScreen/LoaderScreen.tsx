import { View } from '@vop/controls';
import { Loader, type LoaderProps } from '../Loader/Loader.tsx';

/** A loader in the middle of all the room there is. */
export function LoaderScreen(props: LoaderProps) {
  return (
    <View flex center>
      <Loader size={Loader.sizes.LARGE} {...props} />
    </View>
  );
}
LoaderScreen.displayName = 'LoaderScreen';
