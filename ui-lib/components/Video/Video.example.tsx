/*
 * Shows the video with default settings, under the control of a parent's state, and with an
 * address that cannot be loaded.
 */
import { useState } from 'react';
import clip from '../../../local-server/files/clip.webm?url';
import { Video } from './Video.tsx';

export const Defaults = () => <Video videoUrl={new URL(clip, location.href).href} />;
export function PlaysAndPauses() {
  const [paused, setPaused] = useState(false);
  return (
    <Video
      muted
      videoUrl={new URL(clip, location.href).href}
      paused={paused}
      onPlayPress={setPaused}
      style={{ width: 320, height: 180 }}
    />
  );
}

/**
 * The .invalid domain is reserved and does not resolve, so this shows the error text.
 */
export const NotLoaded = () => <Video videoUrl="https://media.invalid/clip.webm" style={{ width: 320, height: 180 }} />;
