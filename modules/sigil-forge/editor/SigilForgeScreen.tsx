import { device, type WebViewHandle, type WebViewProps } from '@vop/platform';
import { asVopScreen, Loader, View, WebView } from '@vop/ui-lib';
import { useCallback, useRef, useState } from 'react';
import { bi } from '../bi.ts';
import { noBottomTabs, showModal } from '../navigationActions.ts';
import { ScreenNames } from '../screenNames.ts';
import { ChooseSiteButton } from './ChooseSiteButton.tsx';
import { editorUrl, isFirstPage, isLogoFile, urlToScreenName } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { useBackButton } from './useBackButton.ts';
import { useSignedInstance } from './useSignedInstance.ts';
import { useWork } from './useWork.ts';

const USER_AGENT = {
  ios: 'Mozilla/5.0 (iPhone; CPU iPhone OS 11_3 like Mac OS X) AppleWebKit/605.1.15 (KHTML, like Gecko) Mobile/15E217 Vop/001',
  android:
    'Mozilla/5.0 (Linux; Android 9; Android SDK built for x86 Build/PSR1.180720.012; wv) AppleWebKit/537.36 (KHTML, like Gecko) Version/4.0 Chrome/72.0.3626.121 Mobile Safari/537.36 Vop/001',
};

/** The title of a business that is still the user's. */
const businessTitle = (businessId: string) =>
  Maybe.fromValue(engine.state.businesses.list.find(({ id }) => id === businessId)).map(({ title }) => title ?? '');

const loader = (
  <View flex center>
    <Loader size={Loader.sizes.MEDIUM} />
  </View>
);

function SigilForge({ componentId }: { componentId: string }) {
  const webView = useRef<WebViewHandle>(null);
  // The page reports several moves in one turn, so the newest address is kept beside the drawn one.
  const newestUrl = useRef('');
  const [url, setUrl] = useState(editorUrl(Maybe.Nothing));
  const { hasWork, chosenBusiness, firstInstance, getPages, keepPages, choose, setAside } = useWork(componentId);
  const signedInstance = useSignedInstance(chosenBusiness, firstInstance);
  const [isPageShown, setIsPageShown] = useState(!hasWork);
  /** Whether somebody is at work in the editor: a token that arrives then must not load it anew. */
  const isAtWork = useRef(false);
  const openedUrl = useRef('');

  const goBack = useCallback(() => {
    bi.navigationBackButtonPressed(urlToScreenName(newestUrl.current));
    webView.current?.goBack();
  }, []);
  const { setBackButton } = useBackButton(goBack, componentId);

  const rememberUrl = (newUrl: string) => {
    newestUrl.current = newUrl;
    setUrl(newUrl);
  };

  const onShouldStartLoadWithRequest: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    rememberUrl(request.url);
    if (!isLogoFile(request.url)) return true;
    showModal({ screenName: ScreenNames.DOWNLOAD_LOGO, passProps: { imageUrl: request.url } }).catch(console.error);
    return false;
  };

  const onNavigationStateChange: WebViewProps['onNavigationStateChange'] = (state) => {
    if (state.url !== newestUrl.current) setBackButton(state.canGoBack);
    rememberUrl(state.url);
  };

  const chooseSite = () => {
    bi.siteSwitcherButtonPressed();
    setIsPageShown(false);
    isAtWork.current = false;
    setAside();
    showModal({
      screenName: ScreenNames.SITE_SWITCHER,
      passProps: { onSelect: choose, maybeBusinessId: chosenBusiness },
    }).catch((error) => {
      console.error(error);
      choose(chosenBusiness);
    });
  };

  const businessId = chosenBusiness.orElse(undefined);
  if (businessId === undefined) return loader;

  const business = Maybe.compose({ companyName: businessTitle(businessId), instance: signedInstance });
  const pages = getPages().map(({ path, state }) => ({ url: editorUrl(business, path), state }));
  if (!isAtWork.current) openedUrl.current = editorUrl(business);
  isAtWork.current ||= pages.length > 1;
  return (
    <View flex>
      <WebView
        ref={webView}
        source={{ uri: openedUrl.current, pages }}
        style={{ flex: 1 }}
        userAgent={USER_AGENT[device.os]}
        renderLoading={() => loader}
        javaScriptEnabled
        javaScriptCanOpenWindowsAutomatically
        setSupportMultipleWindows={false}
        allowsBackForwardNavigationGestures
        onLoad={() => setIsPageShown(true)}
        onError={() => setIsPageShown(false)}
        onInput={() => {
          isAtWork.current = true;
        }}
        onMessage={({ nativeEvent }) => console.log(nativeEvent.data)}
        onPagesChange={keepPages}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
        onNavigationStateChange={onNavigationStateChange}
      />
      <ChooseSiteButton
        visible={isPageShown && isFirstPage(url) && engine.state.businesses.list.length > 0}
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
