import { device, screens, showModal, type WebViewHandle, type WebViewProps } from '@vop/platform';
import { asVopScreen, Loader, View, WebView } from '@vop/ui-lib';
import { useCallback, useRef } from 'react';
import { bi } from '../bi.ts';
import { noBottomTabs } from '../navigationActions.ts';
import { ScreenNames } from '../screenNames.ts';
import { ChooseSiteButton } from './ChooseSiteButton.tsx';
import { editorPath, editorUrl, isFirstPage, isLogoFile, urlToScreenName } from './editorUrl.ts';
import { Maybe } from './Maybe.ts';
import { timeOfChange } from './savedLogos.ts';
import { useBackButton } from './useBackButton.ts';
import { useEditor } from './useEditor.ts';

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

function SigilForge({ componentId }: { componentId: string }) {
  const webView = useRef<WebViewHandle>(null);
  const { state, dispatch, choose } = useEditor(componentId);
  const { phase, work, view, url, canGoBack, isPageShown } = state;

  const goBack = useCallback(() => {
    bi.navigationBackButtonPressed(urlToScreenName(url));
    webView.current?.goBack();
  }, [url]);
  useBackButton(goBack, canGoBack, componentId);

  const onShouldStartLoadWithRequest: WebViewProps['onShouldStartLoadWithRequest'] = (request) => {
    dispatch({ type: 'requested', url: request.url });
    if (!isLogoFile(request.url)) return true;
    showModal(ScreenNames.DOWNLOAD_LOGO, { imageUrl: request.url }).catch(console.error);
    return false;
  };

  const onPagesChange: WebViewProps['onPagesChange'] = (webPages) => {
    const pages = webPages.flatMap(({ url, state }) => {
      const path = editorPath(url);
      // Stored work is JSON, which has no undefined values. Without this, opening a logo would look like a change.
      return path === undefined ? [] : { path, state: JSON.parse(JSON.stringify(state ?? null)) };
    });
    dispatch({ type: 'pagesChanged', pages, at: timeOfChange() });
  };

  const chooseSite = async () => {
    bi.siteSwitcherButtonPressed();
    dispatch({ type: 'listOpened' });
    try {
      await showModal(ScreenNames.SITE_SWITCHER, {
        onSelect: choose,
        maybeBusinessId: Maybe.fromValue(work.businessId),
      });
    } catch (error) {
      console.error(error);
    }
    // The user may have gone back before the list opened.
    if (!screens.modalCount()) dispatch({ type: 'listClosed' });
  };

  if (phase !== 'designing') return loader;

  const businessInfo = Maybe.fromValue(view.businessInfo);
  const pages = view.pages.map(({ path, state }) => ({ url: editorUrl(businessInfo, path), state }));
  return (
    <View flex>
      <WebView
        key={view.number}
        ref={webView}
        source={{ uri: editorUrl(businessInfo), pages }}
        style={{ flex: 1 }}
        userAgent={USER_AGENT[device.os]}
        renderLoading={() => loader}
        javaScriptEnabled
        javaScriptCanOpenWindowsAutomatically
        setSupportMultipleWindows={false}
        allowsBackForwardNavigationGestures
        onLoad={() => dispatch({ type: 'loaded' })}
        onError={() => dispatch({ type: 'failed' })}
        onInput={() => dispatch({ type: 'typed' })}
        onMessage={({ nativeEvent }) => console.log(nativeEvent.data)}
        onPagesChange={onPagesChange}
        onShouldStartLoadWithRequest={onShouldStartLoadWithRequest}
        onNavigationStateChange={(report) => dispatch({ type: 'moved', ...report })}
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
