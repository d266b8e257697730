/*
 * Shows a screen as an overlay on a translucent white background, letting touches outside its
 * content through.
 */
import { layout, type Options, type PropsOf, screens } from '@vop/platform';

/**
 * `drawBehind` extends the content into the hidden tabs' room.
 */
export const noBottomTabs: Options = { bottomTabs: { visible: false, drawBehind: true } };

/** Resolves with the overlay's id. */
export const showOverlay = <Id extends string>(overlay: { screenName: Id; passProps: PropsOf<Id> }): Promise<string> =>
  screens.showOverlay(
    layout.screen<string>(overlay.screenName, {
      passProps: overlay.passProps,
      options: { layout: { componentBackgroundColor: '#FFFFFF99' }, overlay: { interceptTouchOutside: false } },
    }),
  );
