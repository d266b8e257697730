/*
 * Shows the top bar with different amounts of text, centered, and with custom content at the left
 * or as the subtitle.
 */
import { Spacings, Text } from '@vop/controls';
import { Avatar } from '../Avatar/Avatar.tsx';
import { TopBar } from './TopBar.tsx';

const texts = { title: 'Sunflower Bakery', subtitle: '12 orders today' };

export const TitleOnly = () => <TopBar title={texts.title} />;
export const WithSubtitle = () => <TopBar {...texts} />;
export const Centered = () => <TopBar centered title={texts.title} containerStyle={{ justifyContent: 'center' }} />;
export const WithAvatar = () => (
  <TopBar {...texts} leftCustomElement={() => <Avatar name={texts.title} useAutoColors size={40} />} />
);
/**
 * The bar passes its own typography and color to the renderer, so the replacement keeps the usual
 * look and changes just the case and margin.
 */
export const CustomSubtitle = () => (
  <TopBar
    {...texts}
    renderSubtitle={({ subtitle, typography, textColor }) => (
      <Text color={textColor} style={[typography, { marginTop: Spacings.s1 }]}>
        {subtitle?.toUpperCase()}
      </Text>
    )}
  />
);
/**
 * Repeats the title three times to show how the bar handles a long one.
 */
export const LongTitle = () => <TopBar title={`${texts.title} and ${texts.title} and ${texts.title}`} />;
