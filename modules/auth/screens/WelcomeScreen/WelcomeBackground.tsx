/*
 * Draws the backdrop of the welcome screen and places the content on it.
 * `resolveWelcomeBackground` turns the configured style into a colour, an optional gradient and at
 * most one picture in use, over which the overlay lies. The layers are drawn in that order, with
 * the content last, because later siblings cover earlier ones.
 */
import type { AuthConfig, Gradient } from '@vop/sign-in-kit';
import { Colors, GradientView, Image, Loader, TabletView, View } from '@vop/ui-lib';
import type { ReactNode } from 'react';
import { StyleSheet } from 'react-native';
import { isGradient, resolveWelcomeBackground } from './background.ts';

/** Darkens the picture to make text on it readable. */
function Overlay({ opacity }: { opacity: number | Gradient }) {
  // A gradient brings its own colours, whereas a number is the opacity of plain black: 0.4 darkens
  // by 40%, and 0 adds no view.
  if (isGradient(opacity)) return <GradientView {...opacity} style={StyleSheet.absoluteFill} />;
  return opacity > 0 ? <View style={[StyleSheet.absoluteFill, { backgroundColor: Colors.black, opacity }]} /> : null;
}

interface WelcomeBackgroundProps {
  style?: AuthConfig['welcomeScreen']['style'];
  isLoading: boolean;
  renderContent(): ReactNode;
}

export function WelcomeBackground({ style, isLoading, renderContent }: WelcomeBackgroundProps) {
  const background = resolveWelcomeBackground(style);
  const { gradientConfig, fullScreenImageSource, anchorImageConfig, backgroundImageOverlayOpacity } = background;
  const overlay = <Overlay opacity={backgroundImageOverlayOpacity} />;

  function renderOverBackground() {
    // The content isn't rendered while loading, but the colour and the gradient already show
    // behind the loader.
    if (isLoading) {
      return (
        <View flex center>
          <Loader size={Loader.sizes.LARGE} />
        </View>
      );
    }
    // Takes precedence over a full-screen picture if both are set. The content goes inside the
    // container of the picture, so the configured style positions them together.
    if (anchorImageConfig) {
      return (
        <View style={anchorImageConfig.style.container}>
          <Image source={anchorImageConfig.backgroundImageSource} style={anchorImageConfig.style.image} />
          {overlay}
          {renderContent()}
        </View>
      );
    }
    return (
      <View flex center>
        {fullScreenImageSource !== undefined && (
          <>
            <Image source={fullScreenImageSource} resizeMode="cover" style={styles.fullScreen} />
            {overlay}
          </>
        )}
        {renderContent()}
      </View>
    );
  }

  // The outer view is the same in each state, so the `nativeID` is present from the first render,
  // even while the loader shows.
  return (
    // The engine measures the start until a view with this `nativeID` appears.
    <TabletView nativeID="tti_complete_login" flex backgroundColor={background.containerColor}>
      {gradientConfig && <GradientView {...gradientConfig} style={StyleSheet.absoluteFill} />}
      {renderOverBackground()}
    </TabletView>
  );
}

const styles = StyleSheet.create({
  fullScreen: { position: 'absolute', width: '100%', height: '100%' },
});
