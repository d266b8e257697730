import {
  device,
  isFirstScreenPrerendered,
  screens,
  showModal,
  type WebViewHandle,
  type WebViewProps,
} from '@vop/platform';
import { asVopScreen, Loader, View, WebView } from '@vop/ui-lib';
import { useCallback, useEffect, useRef, useState } from 'react';
import { bi } from '../bi.ts';
import { refreshState } from '../engineBridge.ts';
import { noBottomTabs } from '../navigationActions.ts';
import { ScreenNames } from '../screenNames.ts';
import { ChooseSiteButton } from './ChooseSiteButton.tsx';
import { editorUrl, isFirstPage, isLogoFile, urlToScreenName } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { useBackButton } from './useBackButton.ts';
import { useChosenBusiness } from './useChosenBusiness.ts';
import { useEditorUrl } from './useEditorUrl.ts';

const USER_AGENT = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 11_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E217 Vop/001',
  android:
    'Mozilla/5.0 (Linux; Android 9; Android SDK built for x86 Build/PSR1.180720.012; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/72.0.3626.121 Mobile Safari/537.36 Vop/001',
};

const loader = (
  <View flex center>
    <Loader size={Loader.sizes.MEDIUM} />
  </View>
);

/** Whether the next screen takes so long to open that the engine shows a loader. */
function useIsNextScreenSlow() {
  const [isSlow, setIsSlow] = useState(false);
  useEffect(() => {
    const subscription = screens.onSlow(setIsSlow);
    return () => subscription.remove();
  }, []);
  return isSlow;
}

function SigilForge({ componentId }: { componentId: string }) {
  const webView = useRef<WebViewHandle>(null);
  const { chosenBusiness, choose, chooseAgain } = useChosenBusiness();
  // Renders again when the user gets a first business.
  engine.hooks.useEngineObservable('businesses');
  const [isListOpen, setIsListOpen] = useState(false);
  const [url, setUrl] = useState(() => editorUrl(Maybe.Nothing));
  const [canGoBack, setCanGoBack] = useState(false);
  const [isLoading, setIsLoading] = useState(() => !isFirstScreenPrerendered());

  const businessId = chosenBusiness.orElse('');
  const shown = isListOpen ? undefined : businessId;
  const [lastShown, setLastShown] = useState(shown);
  if (lastShown !== shown) {
    // The next web view only reports its page once that has loaded.
    setLastShown(shown);
    setUrl(editorUrl(Maybe.Nothing));
    setCanGoBack(false);
    setIsLoading(true);
  }

  const uri = useEditorUrl(isListOpen ? Maybe.Nothing : chosenBusiness);
  const isNextScreenSlow = useIsNextScreenSlow();

  const goBack = useCallback(() => {
    bi.navigationBackButtonPressed(urlToScreenName(url));
    webView.current?.goBack();
  }, [url]);
  useBackButton(goBack, canGoBack, componentId);

  // Once this screen appears again, the list of businesses is closed, whichever way the user left it.
  useEffect(() => {
    const subscription = screens.onAppeared(() => setIsListOpen(false), componentId);
    return () => subscription.remove();
  }, [componentId]);

  const onShouldStartLoadWithRequest: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    setUrl(request.url);
    if (!isLogoFile(request.url)) return true;
    showModal(ScreenNames.DOWNLOAD_LOGO, { imageUrl: request.url }).catch(console.error);
    return false;
  };

  const chooseSite = async () => {
    bi.siteSwitcherButtonPressed();
    setIsListOpen(true);
    try {
      await showModal(ScreenNames.SITE_SWITCHER, {
        onSelect(business) {
          choose(business.orElse(''));
          setIsListOpen(false);
        },
        maybeBusinessId: chosenBusiness,
      });
    } catch (error) {
      console.error(error);
    }
    // The user may have gone back before the list opened.
    if (!screens.modalCount()) setIsListOpen(false);
  };

  const recover = async () => {
    setIsLoading(false);
    // The session may have ended, which leads to the sign-in, or the user may no longer have the business.
    await refreshState();
    chooseAgain();
  };

  if (!uri) return isNextScreenSlow ? null : loader;
  return (
    <View flex>
      <WebView
        // Each business needs its own history. Otherwise, Back could lead to the logo of the previous one.
        key={businessId}
        ref={webView}
        source={{ uri }}
        style={{ flex: 1 }}
        userAgent={USER_AGENT[device.os]}
        renderLoading={() => loader}
        javaScriptEnabled
        javaScriptCanOpenWindowsAutomatically
        setSupportMultipleWindows={false}
        allowsBackForwardNavigationGestures
        onLoad={() => setIsLoading(false)}
        onError={() => void recover().catch(console.warn)}
        onMessage={({ nativeEvent }) => console.log(nativeEvent.data)}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
        onNavigationStateChange={(report) => {
          setUrl(report.url);
          setCanGoBack(report.canGoBack);
        }}
      />
      <ChooseSiteButton
        visible={!isLoading && isFirstPage(url) && engine.state.businesses.list.length > 0}
        onPress={chooseSite}
      />
    </View>
  );
}

SigilForge.options = {
  ...noBottomTabs,
  topBar: { rightButtons: [{ id: 'LOGOUT_BUTTON', component: { name: 'sigil-forge.LogoutButton' } }] },
};

export const SigilForgeScreen = asVopScreen(SigilForge);
