import { TouchableOpacity } from '@vop/controls';
import { useState } from 'react';
import { uiI18n } from '../../strings/index.ts';
import { VideoPlayer } from '../VideoPlayer/VideoPlayer.tsx';
import { GalleryPicture } from './GalleryPicture.tsx';
import { type GalleryItem, getImageAspectRatio, getVideoURL, type MediaSourceGenerator } from './galleryItem.ts';
import { VideoPlayButton } from './VideoPlayButton.tsx';
import { useIsVisible } from './visibleItems.ts';

interface VideoProps {
  item: GalleryItem;
  mediaSourceGenerator?: MediaSourceGenerator;
}

/** Plays videos from our own server in the list. Pauses while scrolled out of view. */
export function GalleryVideoPlayer({ index, ...video }: VideoProps & { index: number }) {
  const { item } = video;
  // The user may press "Play" before the list reports which items are visible.
  const isVisible = useIsVisible(index) ?? true;
  const [isPlaying, setPlaying] = useState(false);
  const uri = getVideoURL(item);
  if (!uri) return <GalleryPicture {...video} />;
  return (
    <VideoPlayer
      source={{ uri }}
      poster={item.thumbnail?.url}
      paused={!(isVisible && isPlaying)}
      showSeekButtons={false}
      showSlider={false}
      onPlay={() => setPlaying(true)}
      onPause={() => setPlaying(false)}
      overlayStyle={{ aspectRatio: getImageAspectRatio(item), flexGrow: 0 }}
    />
  );
}

/** Opens the page of a YouTube or Vimeo video. */
export function GalleryExternalVideo({ onOpenUrl, ...video }: VideoProps & { onOpenUrl?(url: string): void }) {
  const url = getVideoURL(video.item);
  if (!url) return <GalleryPicture {...video} />;
  return (
    <TouchableOpacity role="link" accessibilityLabel={uiI18n.i18n('Video.OPEN_VIDEO')} onPress={() => onOpenUrl?.(url)}>
      <GalleryPicture {...video}>
        <VideoPlayButton />
      </GalleryPicture>
    </TouchableOpacity>
  );
}

/** The preview of a video that doesn't play within the list. */
export const GalleryVideoThumbnail = ({ onPlayPress, ...video }: VideoProps & { onPlayPress?(): void }) => (
  <GalleryPicture {...video}>
    <VideoPlayButton size="small" onPlayPress={onPlayPress} />
  </GalleryPicture>
);
