import { Colors, View } from '@vop/controls';
import { LoaderScreen } from './LoaderScreen.tsx';

const frame = { height: 240, borderWidth: 1, borderColor: Colors.grey60 };

export const Plain = () => (
  <View style={frame}>
    <LoaderScreen />
  </View>
);
export const WithMessage = () => (
  <View style={frame}>
    <LoaderScreen size="medium" message="Signing you in" />
  </View>
);
