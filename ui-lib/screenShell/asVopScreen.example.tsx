/*
 * Shows one example screen twice, without a business and with one. Its buttons change the shared
 * state in `GlobalUiStore`, and the toast, action sheet and footer are rendered by the
 * `asVopScreen` wrapper, not by the example itself. `ConnectionSwitch` changes the fake
 * connection, which reaches the screen through the same wrapper.
 */
import { Assets, Button, Text, Toast, View } from '@vop/controls';
import { TabletView } from '../style/TabletView.tsx';
import { asVopScreen, type VopScreenProps } from './asVopScreen.tsx';
import { dismissFooter, GlobalUiStore, openActionSheet, showFooter, toggleToast } from './GlobalUiStore.tsx';
import { PreviewScreen } from './PreviewScreen.tsx';
import { ConnectionSwitch } from './previewConnection.tsx';

// This is the `componentId` of `Plain`. A screen otherwise becomes the current one when its
// appeared event fires.
GlobalUiStore.setCurrentScreen('plain');

const raiseToast = () =>
  toggleToast({ visible: true, message: 'Logo saved', preset: Toast.presets.SUCCESS, autoDismiss: 3000 });
const openSheet = () =>
  openActionSheet({
    useSafeArea: true,
    options: [
      { label: 'Share', icon: Assets.icons.general.share },
      { label: 'Then another', onPress: () => openActionSheet({ options: [{ label: 'The second sheet' }] }) },
    ],
  });
const openFooter = () =>
  showFooter({
    renderFooter: () => (
      <TabletView fullWidth={false}>
        <Button fullWidth useSafeArea enableShadow label="Close the footer" onPress={dismissFooter} />
      </TabletView>
    ),
  });

const Screen = asVopScreen(({ orientation }: VopScreenProps) => (
  <View flex center style={{ gap: 12 }}>
    <Text>Held in {orientation}</Text>
    <Button useCustomTheme size="small" label="Raise a toast" onPress={raiseToast} />
    <Button useCustomTheme size="small" label="Open an action sheet" onPress={openSheet} />
    <Button useCustomTheme size="small" label="Show a footer" onPress={openFooter} />
    <ConnectionSwitch />
  </View>
));

export const Plain = () => (
  <PreviewScreen height={480}>
    <Screen componentId="plain" />
  </PreviewScreen>
);
/**
 * `businessId` becomes the theme id of the screen, which the buttons with `useCustomTheme` can
 * take their color from.
 */
export const WithBusinessTheme = () => (
  <PreviewScreen height={480}>
    <Screen componentId="bakery" businessId="bakery" />
  </PreviewScreen>
);
