import { getAssetByID, registerAsset } from 'react-native-web/asset-registry';
import { hasPage } from '../base/host.ts';
import { whenIdle } from '../base/idle.ts';
import { browserFetch } from '../device/networking.ts';

/** Makes a packaged picture known and gives the number by which React Native's `Image` takes it. */
export function registerPicture(address: string, width = 24, height = width): number {
  const dot = address.lastIndexOf('.');
  const slash = address.lastIndexOf('/');
  return registerAsset({
    __packager_asset: true,
    fileSystemLocation: '',
    hash: '',
    name: address.slice(slash + 1, dot),
    type: address.slice(dot + 1),
    httpServerLocation: address.slice(0, slash),
    width,
    height,
    scales: [1],
  });
}

/**
 * Fetches a packaged picture ahead, while the browser is idle. For pictures that tell the user of a lost connection: by
 * then they could no longer be fetched.
 */
export function keepPicture(picture: number): void {
  if (!hasPage()) return;
  const { httpServerLocation, name, type } = getAssetByID(picture);
  whenIdle()
    // As a plain file: the browser would also decode a picture.
    .then(() => browserFetch(`${httpServerLocation}/${name}.${type}`))
    .catch(() => {});
}
