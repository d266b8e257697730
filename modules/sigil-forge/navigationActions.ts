import { layout, type Options, screens } from '@vop/platform';

interface ScreenToShow {
  screenName: string;
  passProps?: object;
  options?: Options;
}

export const noBottomTabs: Options = { bottomTabs: { visible: false, drawBehind: true } };

export const showModal = ({ screenName, passProps, options }: ScreenToShow): Promise<void> =>
  screens.showModal(layout.stack([layout.screen(screenName, { passProps, options })]));

/** Completes with the overlay's id. */
export const showOverlay = ({ screenName, passProps }: ScreenToShow): Promise<string> =>
  screens.showOverlay(
    layout.screen(screenName, {
      passProps,
      options: { layout: { componentBackgroundColor: '#FFFFFF99' }, overlay: { interceptTouchOutside: false } },
    }),
  );
