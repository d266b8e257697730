/*
 * Renders a view as high as the bottom inset, so it has no height where the inset is 0. A `height`
 * in the caller's style wins.
 */
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { useInsets } from '../foundation/SafeArea.tsx';
import { View, type ViewProps } from './View.tsx';

const SafeAreaSpacer = ({ style, ...view }: ViewProps) => (
  <View {...view} style={[{ height: useInsets().bottom }, style]} />
);
SafeAreaSpacer.displayName = 'SafeAreaSpacerView';

/** Takes up the bottom safe area. */
export const SafeAreaSpacerView = asBaseComponent(SafeAreaSpacer);
