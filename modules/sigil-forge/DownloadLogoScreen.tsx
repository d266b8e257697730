import { device, photoLibrary, Share, screens, WebView } from '@vop/platform';
import { Assets, asVopScreen, StateScreen, showToast, Toast, View } from '@vop/ui-lib';
import { useState } from 'react';
import { bi } from './bi.ts';
import { noBottomTabs } from './navigationActions.ts';
import { sigilForgeI18n } from './strings/index.ts';

const { i18n } = sigilForgeI18n;

interface DownloadLogoProps {
  componentId: string;
  imageUrl: string;
}

function DownloadLogo({ componentId, imageUrl }: DownloadLogoProps) {
  const [isDownloading, setIsDownloading] = useState(false);
  const [isSaving, setIsSaving] = useState(false);

  const saveToPhotos = async () => {
    setIsSaving(true);
    try {
      await photoLibrary.save(imageUrl);
      await screens.dismissModal(componentId);
      showToast({ message: i18n('download-logo-success-toast'), preset: Toast.presets.SUCCESS });
    } catch (error) {
      console.warn('The logo was not saved', error);
      showToast({ message: i18n('download-logo-failed-toast'), preset: Toast.presets.FAILURE });
      setIsSaving(false);
    }
  };

  const download = () => {
    bi.downloadLogoPressed();
    // On Android the download of a hidden web view takes over.
    if (device.os === 'android') setIsDownloading(true);
    else void saveToPhotos();
  };

  const share = async () => {
    bi.shareLogoPressed();
    try {
      await Share.share({ url: imageUrl });
      await screens.dismissModal(componentId);
    } catch (error) {
      console.warn('The logo was not shared', error);
    }
  };

  return (
    <View flex>
      <View style={{ width: 0, height: 0 }}>{isDownloading && <WebView source={{ uri: imageUrl }} />}</View>
      <StateScreen
        imageSource={{ uri: imageUrl }}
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
