import { DeviceEventEmitter, type Linking as NativeLinking } from 'react-native';
import { settings } from '../device/settings.ts';
import { followLink } from './links.ts';

let initialLink: string | null = null;

/**
 * Takes the link out of the page's URL, so that a reload doesn't open it again. Must run before the navigation starts,
 * which adds history entries.
 */
export function takeInitialLink() {
  const url = new URL(location.href);
  const link = url.searchParams.get('link');
  if (link === null) return;
  initialLink = link;
  url.searchParams.delete('link');
  history.replaceState(history.state, '', url);
}

export const Linking: Pick<typeof NativeLinking, 'openURL' | 'getInitialURL' | 'addEventListener'> = {
  async openURL(url) {
    const { protocol } = new URL(url);
    if (protocol === 'https:' || protocol === 'http:') followLink({ href: url, target: '_blank', rel: 'noopener' });
    else if (protocol === 'mailto:' || protocol === 'tel:') followLink({ href: url });
    else throw new Error(`No app opens "${protocol}" URLs`);
  },
  async getInitialURL() {
    return settings.initialLink ?? initialLink;
  },
  addEventListener: (type, listener) => DeviceEventEmitter.addListener(type, listener),
};
