import { registerAsset } from 'react-native-web/asset-registry';

/** Makes a packaged picture known and gives the number by which React Native's `Image` takes it. */
export function registerPicture(address: string, width = 24, height = width): number {
  // React Native puts addresses together from folder, name and ending. A picture that is its own address has no ending,
  // and what follows the "#" changes nothing.
  const file = address.startsWith('data:') ? `${address}#.` : address;
  const dot = file.lastIndexOf('.');
  const slash = file.lastIndexOf('/');
  return registerAsset({
    __packager_asset: true,
    fileSystemLocation: '',
    hash: '',
    name: file.slice(slash + 1, dot),
    type: file.slice(dot + 1),
    httpServerLocation: file.slice(0, slash),
    width,
    height,
    scales: [1],
  });
}
