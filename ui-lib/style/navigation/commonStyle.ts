import { Assets, Constants, Spacings } from '@vop/controls';
import { type Layout, type Options, screens, type TopBarButton } from '@vop/platform';
import { uiI18n } from '../../strings/index.ts';
import { NavigationConstants } from './NavigationConstants.ts';

const { DISMISS } = NavigationConstants.buttonsIds;

const closeButton = (): TopBarButton => ({
  id: DISMISS,
  icon: Assets.icons.general.x,
  testID: DISMISS,
  accessibilityLabel: uiI18n.i18n('Phone.close'),
});

/** Left buttons of the screen's own, even an empty list, take the close button's place. */
const withCloseButton = (options: Options = {}): Options => ({
  ...options,
  topBar: { ...options.topBar, leftButtons: options.topBar?.leftButtons ?? [closeButton()] },
});

function addCloseButton(layout: Layout): Layout {
  const [first, ...others] = layout.children;
  if (layout.type !== 'stack' || first?.type !== 'screen') return layout;
  const screen = { ...first, data: { ...first.data, options: withCloseButton(first.data.options) } };
  return { ...layout, children: [screen, ...others] };
}

/** Gives every modal a close button, and right buttons their distance and spelling. */
export function setupCommonStyle() {
  screens.addLayoutProcessor((layout, command) =>
    command === NavigationConstants.commands.SHOW_MODAL ? addCloseButton(layout) : layout,
  );
  screens.addOptionProcessor('topBar.rightButtons', (buttons) =>
    buttons.map((button) => ({ ...button, iconInsets: { left: Spacings.s3 }, allCaps: false })),
  );
}

export const isTopBarTransparent = (options?: Options): boolean => options?.topBar?.drawBehind ?? false;

/** The circle behind a top-bar button's icon. */
export function getIconBackgroundOptions(color: string, disabledColor: string) {
  const height = Constants.isAndroid ? 36 : 32;
  return { color, disabledColor, height, width: height, cornerRadius: height / 2 };
}

export const doesTopBarComponentHaveCircleByDefault = () => false;
