/*
 * Shows the player in its main states: paused with defaults, titled preview, playing with a share
 * option, repeating without seek buttons, failing to load, and playing an embedded page.
 */
import { Assets } from '@vop/controls';
import clip from '../../../local-server/files/clip.webm?url';
import { VideoPlayer } from './VideoPlayer.tsx';

const style = { height: 200 };
const source = { uri: clip };
const { general } = Assets.icons;

export const Defaults = () => <VideoPlayer source={source} />;
export const Preview = () => <VideoPlayer source={source} style={style} title="How we bake" />;
/**
 * Muted, because browsers tend to block playback with sound that no user action started.
 */
export const Playing = () => (
  <VideoPlayer
    source={source}
    style={style}
    title="How we bake"
    paused={false}
    muted
    shareOptions={{ options: [{ label: 'Mail', icon: general.mail }] }}
  />
);
export const Repeating = () => (
  <VideoPlayer source={source} style={style} paused={false} muted repeat showSeekButtons={false} />
);
/**
 * The data URL holds no video, so loading fails without a network request.
 */
export const NotLoaded = () => <VideoPlayer source={{ uri: 'data:video/webm,' }} style={style} title="How we bake" />;
/**
 * The embed address makes the player use YouTube's own player instead of a video element.
 */
export const YouTube = () => <VideoPlayer source={{ uri: 'https://www.youtube.com/embed/aB3' }} style={style} />;
