/*
 * Shows a logo with a button to download it and one to share it. On Android, a download loads the
 * URL in an invisible web view and the modal stays open. Elsewhere, the picture goes to the photo
 * library, or a zip file to the share sheet, and the modal closes afterwards.
 */
import { device, files, photoLibrary, Share, screens, WebView } from '@vop/platform';
import {
  Assets,
  asVopScreen,
  Constants,
  Loader,
  Spacings,
  StateScreen,
  showToast,
  Toast,
  View,
  type VopScreenProps,
} from '@vop/ui-lib';
import { useState } from 'react';
import { bi } from './bi.ts';
import { noBottomTabs } from './navigationActions.ts';
import { sigilForgeI18n } from './strings/index.ts';

const { i18n } = sigilForgeI18n;

export interface DownloadLogoProps extends VopScreenProps {
  imageUrl: string;
}

function DownloadLogo({ componentId, imageUrl, isConnected, orientation }: DownloadLogoProps) {
  /** On Android, each download opens the file in a hidden web view. */
  const [downloads, setDownloads] = useState(0);
  // Stays false on Android, where nothing reports the end of a download. Elsewhere, only a failure
  // resets it, because a successful save closes the modal.
  const [isSaving, setIsSaving] = useState(false);

  const showFailure = () => {
    const message = i18n(isConnected ? 'download-logo-failed-toast' : 'download-logo-offline-toast');
    showToast({ message, preset: Toast.presets.FAILURE });
  };

  const openShareSheet = async (url: string) => {
    // If sharing fails, the rejection skips the dismissal, so the user still has the logo and its
    // buttons.
    await Share.share({ url });
    await screens.dismissModal(componentId);
  };

  const saveToPhotos = async () => {
    // A failure here skips both the dismissal and the success message, and ends up in the `catch`
    // of `save`.
    await photoLibrary.save(imageUrl);
    await screens.dismissModal(componentId);
    showToast({ message: i18n('download-logo-success-toast'), preset: Toast.presets.SUCCESS });
  };

  const save = async () => {
    setIsSaving(true);
    try {
      // The photo library only accepts pictures, but a share sheet can save any file.
      if (imageUrl.endsWith('.zip')) await openShareSheet(await files.copyToDevice(imageUrl));
      else await saveToPhotos();
    } catch (error) {
      console.warn('The logo was not saved', error);
      showFailure();
      setIsSaving(false);
    }
  };

  const download = () => {
    bi.downloadLogoPressed();
    // The count is also the key of the web view. Going from 1 to 2 mounts a new one, so a second
    // press loads the file again.
    if (device.os === 'android') setDownloads(downloads + 1);
    else void save();
  };

  const share = () => {
    bi.shareLogoPressed();
    // The share sheet opened from `save` reports its failures with a toast, but this one only logs
    // them.
    openShareSheet(imageUrl).catch((error) => console.warn('The logo was not shared', error));
  };

  return (
    <View flex>
      <View style={{ width: 0, height: 0 }}>
        {downloads > 0 && <WebView key={downloads} source={{ uri: imageUrl }} onError={showFailure} />}
      </View>
      <StateScreen
        imageSource={{ uri: imageUrl }}
        imageLoader={<Loader />}
        // The logo's size, so that the buttons don't move when it arrives. In landscape, leaves room for them.
        imageStyle={[
          { width: Constants.screenWidth, height: (Constants.screenWidth * 2) / 3 },
          orientation === 'landscape' && { height: 0.35 * Constants.screenHeight, marginTop: Spacings.s4 },
        ]}
        mainCta={{ label: i18n('download-button'), disabled: isSaving, onPress: download }}
        secondaryCta={{ label: i18n('share-button'), iconSource: Assets.icons.general.share, onPress: share }}
      />
    </View>
  );
}

DownloadLogo.options = () => ({
  ...noBottomTabs,
  topBar: { title: { text: i18n('download-image-top-bar-title') } },
});

export const DownloadLogoScreen = asVopScreen(DownloadLogo);
