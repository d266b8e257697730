/*
 * Previews the spinner and both toast positions over a short list, with a button that toggles the
 * loading state. The indicator is visible at first, so the first press hides it.
 */
import { Button, Spacings, View } from '@vop/controls';
import { useState } from 'react';
import { List } from '../List/List.ts';
import { DataSyncer, type DataSyncerProps } from './DataSyncer.tsx';

function Example(props: DataSyncerProps) {
  const [visible, setVisible] = useState(true);
  // The syncer fills its parent, so it needs a box with a fixed height. Clipping keeps the toasts
  // and the pushed-down rows inside that box.
  return (
    <View style={{ gap: Spacings.s3 }}>
      <View style={{ height: 160, overflow: 'hidden' }}>
        <DataSyncer {...props} visible={visible}>
          <List.Item title="Sunflower Bakery" subtitle="12 orders today" />
          <List.Item title="Corner Café" subtitle="3 orders today" />
        </DataSyncer>
      </View>
      <Button size="small" label="Load" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(!visible)} />
    </View>
  );
}

export const Defaults = () => (
  <View style={{ height: 80 }}>
    <DataSyncer visible>
      <List.Item title="Sunflower Bakery" />
    </DataSyncer>
  </View>
);
export const Spinner = () => <Example />;
export const ToastAtTop = () => <Example loaderType="toast" title="New orders" />;
export const ToastAtBottom = () => (
  <Example loaderType="toast" title="New orders" toastPosition={DataSyncer.positions.BOTTOM} />
);
