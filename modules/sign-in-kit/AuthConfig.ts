import type { ImageStyle, ViewStyle } from 'react-native';

export interface Gradient {
  /** Points as fractions of the area. */
  start: { x: number; y: number };
  end: { x: number; y: number };
  colors: string[];
}

type Picture = number | { uri: string };

/** A picture that keeps to one side of the screen. */
export interface AnchoredImage {
  source: Picture;
  resizeConfig?: Pick<ImageStyle, 'resizeMode' | 'width' | 'height' | 'aspectRatio'>;
  /** The first name is misspelt on purpose: the family's apps write it so in their configurations. */
  anchoring?: { verticalAlignmet?: ViewStyle['justifyContent']; horizontalAlignment?: ViewStyle['alignSelf'] };
}

export interface CarouselPage {
  type: string;
  /** Texts, or keys of the sign-in texts. */
  title: string;
  body: string;
  /** A picture; an animation for the type "lottie". */
  source: any;
}

/** How an app of the family dresses the sign-in screens. All texts are finished ones, except those of the carousel. */
export interface AuthConfig {
  /** When false, the sign-in starts with the e-mail address. */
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
    /** Whose terms of use the user agrees to. */
    disclaimerEntity?: string;
  };
  verifyPasswordScreen: { title: string };
  reloginWithPasswordScreen: { subtitleGenerator(email: string): string; passwordPlaceholder: string };
  enterEmailScreen: { emailPlaceholderText: string };
  captchaScreen: { showLogo: boolean };
}
