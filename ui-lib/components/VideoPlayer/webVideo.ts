const YouTubeBaseURL = 'https://www.youtube.com';

const YOUTUBE = /https?:\/\/(.+\.)?youtube\.com\/embed\/[\w\-.~:/?#[\]@!$&'()*+,;=]/i;
const VIMEO = /https?:\/\/(.+\.)?vimeo\.com\/video\/[\w\-.~:/?#[\]@!$&'()*+,;=]/i;

export const isYouTubeVideo = (url: string) => YOUTUBE.test(url);
export const isVimeoVideo = (url: string) => VIMEO.test(url);
/** Whether the video can only be played on its own web page. */
export const isWebPlayerURL = (url: string) => isYouTubeVideo(url) || isVimeoVideo(url);

/** The URL of the page that plays the video. */
export function getSource(url: string): { uri: string } {
  if (!isYouTubeVideo(url)) return { uri: url };
  // The id may include a query, such as a start time.
  const [, id = ''] = url.slice(url.indexOf('embed/')).split('/');
  const player = new URL(`/embed/${id}`, YouTubeBaseURL);
  const parameters = {
    loop: '1',
    // YouTube only loops playlists, so this makes one of the single video.
    playlist: player.pathname.slice('/embed/'.length),
    controls: '1',
    origin: YouTubeBaseURL,
    playsinline: '1',
  };
  for (const [name, value] of Object.entries(parameters)) player.searchParams.set(name, value);
  return { uri: player.href };
}
