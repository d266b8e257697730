/*
 * Shows the dialog with different headers. The exports pass header props to `Example`, which holds
 * the visibility in its state: the "Open" button sets it, and dismissing the dialog or pressing
 * "Done" in its content clears it.
 */
import { Assets, Button, Image, Spacings, Text, View } from '@vop/controls';
import { useState } from 'react';
import { Dialog } from './Dialog.tsx';
import type { DialogHeaderProps } from './DialogHeader.tsx';

function Example(header: DialogHeaderProps) {
  const [visible, setVisible] = useState(false);
  const close = () => setVisible(false);
  return (
    <>
      <Button size="medium" label="Open" style={{ alignSelf: 'flex-start' }} onPress={() => setVisible(true)} />
      <Dialog
        useTemplate
        visible={visible}
        onDismiss={close}
        accessibilityLabel="Example"
        {...Dialog.getPannableHeaderProps({ pannableHeaderProps: header }, (props) => <Dialog.Header {...props} />)}
      >
        <View style={{ padding: Spacings.s6, gap: Spacings.s5 }}>
          <Text>The content of the dialog stands here.</Text>
          <Button label="Done" onPress={close} />
        </View>
      </Dialog>
    </>
  );
}

export const Title = () => <Example title="Choose a font" />;
/**
 * The message also makes the title bold, without `prominentTitle`.
 */
export const Message = () => <Example title="Keep the draft?" message="You can go on with it later." />;
/**
 * With no title, message or side element, the header draws its handle but neither a title row nor
 * a divider.
 */
export const HandleOnly = () => <Example />;
export const WithElements = () => (
  <Example
    prominentTitle
    title="Select time"
    leftCustomElement={() => <Image source={Assets.icons.general.time} />}
    rightCustomElement={() => <Button link size="small" label="Done" />}
  />
);
