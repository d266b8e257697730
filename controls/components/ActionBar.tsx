import { Children } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Spacings } from '../foundation/tokens.ts';
import { View, type ViewProps } from './View.tsx';

const ActionBarView = ({ children, style, ...view }: ViewProps) => (
  <View row centerV {...view} style={[{ gap: Spacings.s2 }, style]}>
    {Children.map(children, (button) => button && <View flex>{button}</View>)}
  </View>
);
ActionBarView.displayName = 'ActionBar';

/** Buttons side by side, each with the same share of the width. */
export const ActionBar = asBaseComponent(ActionBarView);
