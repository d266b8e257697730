import type { ImageStyle, ViewStyle } from 'react-native';

export interface Gradient {
  /** (0, 0) is the top left corner, (1, 1) the bottom right one. */
  start: { x: number; y: number };
  end: { x: number; y: number };
  colors: string[];
}

type Picture = number | { uri: string };

/** A picture that is aligned to a side of the screen. */
export interface AnchoredImage {
  source: Picture;
  resizeConfig?: Pick<ImageStyle, 'resizeMode' | 'width' | 'height' | 'aspectRatio'>;
  /** "verticalAlignmet" is misspelled on purpose: the family's apps use it in their configurations. */
  anchoring?: { verticalAlignmet?: ViewStyle['justifyContent']; horizontalAlignment?: ViewStyle['alignSelf'] };
}

export interface CarouselPage {
  type: string;
  /** Texts or keys of `authI18n`. */
  title: string;
  body: string;
  /** A picture, or an animation for the type "lottie". */
  source: any;
}

/** An app's configuration of the sign-in screens. Texts are already translated, except those of the carousel. */
export interface AuthConfig {
  /** If false, the sign-in starts with the email address. */
  socialLoginEnabled: boolean;
  sso: { enabled: boolean; headerTitle: string };
  welcomeScreen: {
    style: {
      backgroundColor?: string | Gradient;
      backgroundImage?: Picture | AnchoredImage;
      /** The opacity of a black layer over the picture, from 0 to 1. */
      backgroundImageOverlayOpacity?: number | Gradient;
      contentPrimaryColor?: string;
      contentSecondaryColor?: string;
      contentInactiveColor?: string;
      ctaMainColor?: string;
      ctaSecondaryColor?: string;
      statusBarStyle?: string;
    };
    topLogoAsset?: Picture;
    topLogoTint?: string;
    title?: string;
    subtitle?: string;
    centerImageAsset?: Picture;
    signUpText: string;
    loginText: string;
    showInvite: boolean;
    carousel?: { pages: CarouselPage[] };
  };
  selectAuthMethodScreen: {
    existingUserSubtitleText: string;
    newUserSubtitleText: string;
    /** The company whose terms of use the user accepts. */
    disclaimerEntity?: string;
  };
  verifyPasswordScreen: { title: string };
  reloginWithPasswordScreen: { subtitleGenerator(email: string): string; passwordPlaceholder: string };
  enterEmailScreen: { emailPlaceholderText: string };
  captchaScreen: { showLogo: boolean };
}
