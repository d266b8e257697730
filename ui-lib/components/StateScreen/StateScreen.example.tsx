/*
 * Previews `StateScreen` with a picture, an animation, text alone, a cover, a dark background and
 * content at the top, and its buttons by themselves. `Page` adds the shell around a variant, which
 * `Defaults` and `Buttons` do without.
 */
import { Assets, Colors, Text } from '@vop/controls';
import { PreviewScreen } from '../../screenShell/PreviewScreen.tsx';
import { StateScreen, type StateScreenProps } from './StateScreen.tsx';

const Page = (props: StateScreenProps) => (
  <PreviewScreen>
    <StateScreen {...props} />
  </PreviewScreen>
);
/**
 * Shared by the variants with buttons. There are no handlers, as only the looks matter here.
 */
const buttons = { mainCta: { label: 'Create a logo' }, secondaryCta: { label: 'Not now' } };

export const Defaults = () => <StateScreen title="Nothing here yet" />;
export const WithPicture = () => (
  <Page
    {...buttons}
    imageSource={Assets.illustrations.emptyStateGeneral}
    title="No logos yet"
    subtitle="Everything that you design is kept here."
  />
);
export const WithAnimation = () => (
  <Page
    {...buttons}
    animation={{ source: Assets.animations.emailSent }}
    title="Check your inbox"
    subtitle="We have sent a link to olive@example.com."
  />
);
export const TextOnly = () => <Page title="Nothing to see" subtitle="Come back tomorrow." />;
/**
 * The picture is told to fill the area of the cover, instead of keeping its own size.
 */
export const Cover = () => (
  <Page
    {...buttons}
    withCoverImage
    imageSource={Assets.illustrations.coverPlaceholder}
    imageStyle={{ width: '100%', height: '100%' }}
    title="Welcome"
    subtitle="Your business deserves a good face."
    disclaimer={
      <Text subtext style={{ textAlign: 'center', padding: 8 }}>
        Terms and conditions apply.
      </Text>
    }
  />
);
/**
 * The background color is the only setting needed, because texts and buttons derive their colors
 * from it.
 */
export const OnDark = () => (
  <Page {...buttons} backgroundColor={Colors.grey10} title="Good night" subtitle="Texts and buttons turn light." />
);
/**
 * The content view appears because there is neither a subtitle nor an `actionItem`.
 */
export const AlignedToTop = () => (
  <Page {...buttons} alignTop title="At the top" contentView={<Text>Own content</Text>} />
);
/**
 * Without a background color, the buttons keep their own colors.
 */
export const Buttons = () => <StateScreen.Actions {...buttons} />;
