import type { ReactNode } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { useKeyboardHeight } from '../foundation/useKeyboardHeight.ts';
import { SafeAreaSpacerView } from './SafeAreaSpacerView.tsx';
import { View, type ViewProps } from './View.tsx';

export type KeyboardAccessoryViewProps = ViewProps & {
  /** Draws the strip, in place of the children, from these properties. */
  renderContent?(props: any): ReactNode;
  /** Keeps the strip clear of the phone's lower edge while the keyboard is down. */
  useSafeArea?: boolean;
};

function AccessoryView(props: KeyboardAccessoryViewProps) {
  const { renderContent, useSafeArea, children, style, ...view } = props;
  const keyboardHeight = useKeyboardHeight();
  return (
    // Android lays the screen out above the keyboard by itself.
    <View {...view} style={[{ marginBottom: Constants.isIOS ? keyboardHeight : 0 }, style]}>
      {renderContent ? renderContent(props) : children}
      {useSafeArea && keyboardHeight === 0 && <SafeAreaSpacerView />}
    </View>
  );
}
AccessoryView.displayName = 'KeyboardAccessoryView';

/** A strip at the foot of the screen that stays above the keyboard. */
export const KeyboardAccessoryView = asBaseComponent(AccessoryView);
