/*
 * Adjusts layouts and options through processors that it registers on the platform's screens, and
 * offers small helpers for custom parts of the top bar. `setupCommonStyle` registers both
 * processors, so it has to run before the screens they should affect are shown. One looks at the
 * command and changes only modals, the other changes right buttons whatever the command is.
 */
import { Assets, Constants, Spacings } from '@vop/controls';
import { type Layout, type Options, screens, type TopBarButton } from '@vop/platform';
import { uiI18n } from '../../strings/index.ts';
import { NavigationConstants } from './NavigationConstants.ts';

const { DISMISS } = NavigationConstants.buttonsIds;

/**
 * A function and not a constant, so that the label is translated when a modal opens and not when
 * the module loads.
 */
const closeButton = (): TopBarButton => ({
  id: DISMISS,
  icon: Assets.icons.general.x,
  testID: DISMISS,
  accessibilityLabel: uiI18n.i18n('Phone.close'),
});

/** If the screen has its own left buttons, even an empty list, they replace the close button. */
const withCloseButton = (options: Options = {}): Options => ({
  ...options,
  topBar: { ...options.topBar, leftButtons: options.topBar?.leftButtons ?? [closeButton()] },
});

/**
 * Changes only a stack whose first child is a screen. Other layouts, and a stack without children,
 * are returned as they are. Each changed level is copied, so the caller's layout stays untouched.
 */
function addCloseButton(layout: Layout): Layout {
  const [first, ...others] = layout.children;
  if (layout.type !== 'stack' || first?.type !== 'screen') return layout;
  const screen = { ...first, data: { ...first.data, options: withCloseButton(first.data.options) } };
  return { ...layout, children: [screen, ...others] };
}

/** Adds a close button to every modal, and the default spacing to right buttons. */
export function setupCommonStyle() {
  screens.addLayoutProcessor((layout, command) =>
    command === NavigationConstants.commands.SHOW_MODAL ? addCloseButton(layout) : layout,
  );
  // Both values come after the spread, so they replace the `iconInsets` and `allCaps` of the
  // button itself.
  screens.addOptionProcessor('topBar.rightButtons', (buttons) =>
    buttons.map((button) => ({ ...button, iconInsets: { left: Spacings.s3 }, allCaps: false })),
  );
}

export const isTopBarTransparent = (options?: Options): boolean => options?.topBar?.drawBehind ?? false;

/**
 * A radius of half the height makes a circle: 36 wide with a radius of 18 on Android, 32 with 16
 * elsewhere.
 */
export function getIconBackgroundOptions(color: string, disabledColor: string) {
  const height = Constants.isAndroid ? 36 : 32;
  return { color, disabledColor, height, width: height, cornerRadius: height / 2 };
}

export const doesTopBarComponentHaveCircleByDefault = () => false;
