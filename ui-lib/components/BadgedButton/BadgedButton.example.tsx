/*
 * Shows the button with a dot, with counts, on a circle, without a badge and with an animation.
 */
import { Assets, View } from '@vop/controls';
import { BadgedButton, type BadgedButtonProps } from './BadgedButton.tsx';

const { animations, icons } = Assets;

/**
 * `props` come last, so an example can replace the icon and the label.
 */
const Example = (props: BadgedButtonProps) => (
  <View row>
    <BadgedButton accessibilityLabel="Messages" buttonProps={{ iconSource: icons.general.mail }} {...props} />
  </View>
);

/**
 * Without an accessibility label, its accessible name consists of the badge's text alone.
 */
export const Defaults = () => <BadgedButton buttonProps={{ iconSource: Assets.icons.general.mail }} />;
export const Dot = () => <Example />;
export const Count = () => <Example badgeProps={{ label: 3 }} />;
export const LargeCount = () => <Example badgeProps={{ label: 120 }} />;
export const OnCircle = () => <Example showCircle badgeProps={{ label: 3 }} />;
export const NothingNew = () => <Example hideBadge />;
export const Animated = () => (
  <Example animationProps={{ source: animations.bellOutline, loop: true }} badgeProps={{ label: 3 }} />
);
