import { getAssetByID, registerAsset } from 'react-native-web/asset-registry';
import { hasPage } from '../base/host.ts';
import { whenIdle } from '../base/idle.ts';
import { browserFetch } from '../device/networking.ts';

/** Addresses of the build's own pictures, which the browser may not have yet. Others, such as flags, are too many. */
const missing = new Set<string>();

/** Of the pictures that the build has brought along and that nobody has fetched yet. */
export const pictureAddresses = () => [...missing];

/** Makes a packaged picture known and gives the number by which React Native's `Image` takes it. */
export function registerPicture(address: string, width = 24, height = width): number {
  const dot = address.lastIndexOf('.');
  const slash = address.lastIndexOf('/');
  if (address.includes('/assets/')) missing.add(address);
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

/** Not as a picture, which the browser would also decode. */
async function fetchPicture(address: string) {
  await whenIdle();
  await browserFetch(address);
  missing.delete(address);
}

/** Fetches the build's pictures one after another, each when nothing else is to be done. */
export async function fetchMissingPictures() {
  for (const address of missing) await fetchPicture(address);
}

/** Fetches a picture before all others: one that tells of a lost connection, when it could no longer be fetched. */
export function keepPicture(picture: number): void {
  if (!hasPage()) return;
  const { httpServerLocation, name, type } = getAssetByID(picture);
  fetchPicture(`${httpServerLocation}/${name}.${type}`).catch(() => {});
}
