import { Children } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { View, type ViewProps } from './View.tsx';

const ActionBarView = ({ children, ...view }: ViewProps) => (
  <View row centerV {...view}>
    {Children.map(children, (button) => button && <View flex>{button}</View>)}
  </View>
);
ActionBarView.displayName = 'ActionBar';

/** Buttons side by side, each with the same share of the width. */
export const ActionBar = asBaseComponent(ActionBarView);
