import type { ReactNode } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { Constants } from '../foundation/Constants.ts';
import { useKeyboardHeight } from '../foundation/useKeyboardHeight.ts';
import { SafeAreaSpacerView } from './SafeAreaSpacerView.tsx';
import { View, type ViewProps } from './View.tsx';

export type KeyboardAccessoryViewProps = ViewProps & {
  /** Replaces the children. Gets the component's props. */
  renderContent?(props: any): ReactNode;
  /** Adds the bottom safe area while the keyboard is closed. */
  useSafeArea?: boolean;
};

function AccessoryView(props: KeyboardAccessoryViewProps) {
  const { renderContent, useSafeArea, children, style, ...view } = props;
  const keyboardHeight = useKeyboardHeight();
  return (
    // On Android the screen already ends above the keyboard.
    <View {...view} style={[{ marginBottom: Constants.isIOS ? keyboardHeight : 0 }, style]}>
      {renderContent ? renderContent(props) : children}
      {useSafeArea && keyboardHeight === 0 && <SafeAreaSpacerView />}
    </View>
  );
}
AccessoryView.displayName = 'KeyboardAccessoryView';

/** A bar at the bottom of the screen that stays above the keyboard. */
export const KeyboardAccessoryView = asBaseComponent(AccessoryView);
