/*
 * Centers a loader in the available space, with an optional message below it.
 */
import { Loader, Text, View } from '@vop/ui-lib';

export function LoaderOverlay({ message }: { message?: string }) {
  return (
    <View flex center>
      <Loader size={Loader.sizes.MEDIUM} />
      {message ? <Text>{message}</Text> : null}
    </View>
  );
}
