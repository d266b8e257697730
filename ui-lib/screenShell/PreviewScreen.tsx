import { Colors, View } from '@vop/controls';
import { InsetsContext } from '@vop/platform';
import type { ReactNode } from 'react';

/** Shows an example as a whole phone screen. The gallery adds a notch and checks that it covers no content. */
export const PreviewScreen = ({ height = 560, children }: { height?: number; children: ReactNode }) => (
  <InsetsContext value={undefined}>
    <View testID="screen" style={{ height, borderWidth: 1, borderColor: Colors.grey60, overflow: 'hidden' }}>
      {children}
    </View>
  </InsetsContext>
);
