/*
 * Shows thumbnails with default and custom sizes, a badge, no outline and no picture.
 */
import { Colors } from '../../foundation/tokens.ts';
import { View } from '../View.tsx';
import { Thumbnail } from './Thumbnail.tsx';

/**
 * Encoding protects the "#" of the SVG's colors, which would otherwise end the data URI early.
 */
const source = {
  uri: `data:image/svg+xml,${encodeURIComponent(
    '<svg xmlns="http://www.w3.org/2000/svg" width="160" height="100"><rect width="160" height="100" fill="#f4f7ff"/><path d="M0 100L50 40l40 45 25-25 45 40z" fill="#2f5d50"/></svg>',
  )}`,
};

/**
 * The last one has no source, so only its grey box and outline appear.
 */
export const Sizes = () => (
  <View row centerV style={{ gap: 16 }}>
    <Thumbnail source={source} />
    <Thumbnail
      source={source}
      size={{ width: 96, height: 60 }}
      animate
      badgeProps={{ label: 2, backgroundColor: Colors.primary }}
    />
    <Thumbnail source={source} size={60} borderRadius={12} outline={false} />
    <Thumbnail size={60} />
  </View>
);
