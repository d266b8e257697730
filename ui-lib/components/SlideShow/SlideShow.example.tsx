/*
 * Previews `SlideShow` inside a shell of fixed height, with different buttons, footers and an
 * overlay. `Example` supplies three slides and a grey background, and spreads its props last, so
 * that a variant can override the background.
 */
import { Colors, Text } from '@vop/controls';
import { PreviewScreen } from '../../screenShell/PreviewScreen.tsx';
import { Slide } from '../Slide/Slide.tsx';
import { SlideShow, type SlideShowProps } from './SlideShow.tsx';

const Example = (props: SlideShowProps) => (
  <PreviewScreen height={480}>
    <SlideShow backgroundColor={Colors.grey80} {...props}>
      <Slide message="Tell us about your business" description="A few questions are enough." />
      <Slide message="Choose a logo" description="We draw some that suit you." />
      <Slide message="Make it your own" description="Change the colours, the words and the symbol." />
    </SlideShow>
  </PreviewScreen>
);

/**
 * Slides without props fall back to the default texts of `Slide`, and the missing `mainButton`
 * brings up the round next button.
 */
export const Defaults = () => (
  <PreviewScreen height={320}>
    <SlideShow>
      <Slide />
      <Slide />
    </SlideShow>
  </PreviewScreen>
);
export const Plain = () => <Example />;
export const WithMainButton = () => <Example mainButton={{ label: 'Continue', size: 'medium' }} />;
export const WithWideButton = () => <Example mainButton={{ label: 'Tell us about your business' }} />;
/**
 * "Skip" has no `onPress`, so pressing it does nothing. Only the main button moves the pages here,
 * apart from swiping.
 */
export const CenteredFooter = () => (
  <Example centerFooter mainButton={{ label: 'Continue' }} secondaryButton={{ label: 'Skip', link: true }} />
);
export const WithOverlay = () => (
  <Example
    overlayView={
      <Text subtext style={{ padding: 12 }}>
        Sigil Forge
      </Text>
    }
  />
);
