import { registerAsset } from 'react-native-web/asset-registry';

/** Makes a packaged picture known and gives the number by which React Native's `Image` takes it. */
export function registerPicture(address: string, width: number, height: number): number {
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
