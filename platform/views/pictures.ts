import { registerAsset } from 'react-native-web/asset-registry';

/** Registers a bundled picture and returns its number for React Native's `Image`. */
export function registerPicture(url: string, width = 24, height = width): number {
  // React Native builds URLs from folder, name and extension. Data URLs have no extension, so add one after a "#",
  // where it has no effect.
  const file = url.startsWith('data:') ? `${url}#.` : url;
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
