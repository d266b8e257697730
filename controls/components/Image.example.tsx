/*
 * Shows the image control with an inline drawing and a bundled icon: rounded corners, full width,
 * overlays, tints, mirroring and the fallback after a failed load.
 */
import { Assets } from '../foundation/Assets.ts';
import { Image, type ImageProps } from './Image.tsx';
import { Text } from './Text.tsx';
import { View } from './View.tsx';

const { x } = Assets.icons;

/**
 * The encoding is needed because a bare `#` in the colors would end the data and start a URL
 * fragment.
 */
const photo = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="#8fb7ff"/><circle cx="120" cy="30" r="14" fill="#ffe28a"/><path d="M0 100L50 40l40 45 25-25 45 40z" fill="#2f5d50"/></svg>',
)}`;
/**
 * Later props win, so an example that passes `style` replaces the whole size.
 */
const Photo = (props: ImageProps) => <Image source={{ uri: photo }} style={{ width: 160, height: 100 }} {...props} />;

export const Plain = () => <Photo />;
export const Rounded = () => <Photo borderRadius={16} />;
/**
 * Repeats only the height, because a width in `style` would override the one from `cover`.
 */
export const Cover = () => <Photo cover style={{ height: 100 }} />;
export const Overlays = () => (
  <View row style={{ gap: 12 }}>
    <Photo overlayType="top" />
    <Photo overlayType="solid" overlayColor="rgba(0, 40, 120, 0.4)">
      <View flex center>
        <Text white bodyBold>
          Over the picture
        </Text>
      </View>
    </Photo>
  </View>
);
export const Tinted = () => (
  <View row style={{ gap: 12 }}>
    <Image source={x} />
    <Image source={x} tintColor="#d92d3c" />
    <Image assetName="x" assetGroup="icons" tintColor="#2b5ff5" style={{ width: 40, height: 40 }} />
  </View>
);
/**
 * Looks different from `Plain` only in right-to-left languages.
 */
export const Mirrored = () => <Photo supportRTL />;
export const Failed = () => <Photo source={{ uri: '/missing.png' }} errorSource={x} resizeMode="contain" />;
