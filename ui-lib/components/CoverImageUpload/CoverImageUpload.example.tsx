/*
 * Previews the cover with no picture, one picture, several pictures, and during an upload. The
 * stories with a press handler keep the source in state, as a screen would, because the component
 * only reports the press.
 */
import { useState } from 'react';
import banner from '../Gallery/examplePhotos/banner.webp?url&no-inline';
import square from '../Gallery/examplePhotos/square.webp?url&no-inline';
import wide from '../Gallery/examplePhotos/wide.webp?url&no-inline';
import { CoverImageUpload } from './CoverImageUpload.tsx';

const [first, second, third] = [{ uri: wide }, { uri: square }, { uri: banner }];
const style = { height: 200 };

/**
 * Without a height, the cover falls back to its 16:9 ratio.
 */
export const Defaults = () => <CoverImageUpload />;
export function Empty() {
  const [source, setSource] = useState<typeof first>();
  return <CoverImageUpload source={source} style={style} onPress={() => setSource(first)} />;
}
export function Single() {
  const [source, setSource] = useState(first);
  // Compares by identity, which works because the sources are constants of the module.
  return <CoverImageUpload source={source} style={style} onPress={() => setSource(source === first ? third : first)} />;
}
export const Several = () => <CoverImageUpload source={[first, second, third]} style={style} />;
export const Loading = () => <CoverImageUpload source={first} isImageLoading style={style} />;
