/*
 * Shows the templates, the single shapes, and the change from placeholder to content.
 */
import { Button, Spacings, Text, View } from '@vop/controls';
import { useState } from 'react';
import { SkeletonView } from './SkeletonView.tsx';

export const Rows = () => <SkeletonView template="listItem" contentType="avatar" times={2} />;
/**
 * The size is set in `listProps`, which takes precedence over the prop of the same name.
 */
export const LargeRow = () => (
  <SkeletonView template="listItem" listProps={{ size: 'large', contentType: 'thumbnail' }} />
);
export const TextBlock = () => <SkeletonView template="content" />;
export const Shapes = () => (
  <View row centerV style={{ gap: Spacings.s4 }}>
    <SkeletonView circle width={48} height={48} />
    <SkeletonView width={160} height={100} borderRadius={12} />
  </View>
);
export const ReplacedByContent = () => {
  // Starts as false rather than undefined, since a placeholder without `showContent` never gives
  // way to content. There is no way back, because the content stays once it is shown.
  const [isReady, setReady] = useState(false);
  return (
    <View style={{ gap: Spacings.s4 }}>
      <Button size="small" label="The content is there" onPress={() => setReady(true)} />
      <SkeletonView template="content" showContent={isReady} renderContent={() => <Text>Here it is.</Text>} />
    </View>
  );
};
