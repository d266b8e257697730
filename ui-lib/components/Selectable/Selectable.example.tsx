/*
 * Shows the same plain box selected, not selected, and with a larger badge.
 */
import { Colors, View } from '@vop/controls';
import { Selectable, type SelectableProps } from './Selectable.tsx';

/**
 * `selected` precedes the spread, so an example can turn it off.
 */
const Example = (props: SelectableProps) => (
  <Selectable selected {...props}>
    <View style={{ width: 80, height: 60, margin: 16, borderRadius: 12, backgroundColor: Colors.grey70 }} />
  </Selectable>
);

export const Selected = () => <Example />;
export const NotSelected = () => <Example selected={false} />;
export const LargeIndicator = () => <Example indicatorSize={30} />;
