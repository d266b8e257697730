/*
 * Maps the names of app icons and logos to one SVG picture per brand and kind. Names that differ
 * only in size or shape share a picture, so changing an import changes all of them.
 */
import forkoApp from './pictures/app-forko.svg';
import plazoApp from './pictures/app-plazo.svg';
import stamoApp from './pictures/app-stamo.svg';
import vopApp from './pictures/app-vop.svg';
import forko from './pictures/forko.svg';
import plazo from './pictures/plazo.svg';
import stamo from './pictures/stamo.svg';
import vop from './pictures/vop.svg';

export const appIcons = {
  forko: forkoApp,
  forkoRounded: forkoApp,
  stamo: stamoApp,
  stamoRounded: stamoApp,
  plazo: plazoApp,
  plazoRounded: plazoApp,
  vop: vopApp,
  vopRounded: vopApp,
};

/**
 * The size in a name has no effect here: `forkoLarge` and `forkoXSmall` are the same picture.
 */
export const logos = {
  vaultoSmall: vop,
  forkoByVopXSmall: forko,
  forkoLarge: forko,
  forkoSmall: forko,
  forkoXSmall: forko,
  stamoByVopXSmall: stamo,
  stamoLarge: stamo,
  stamoSmall: stamo,
  stamoXSmall: stamo,
  plazoByVopXSmall: plazo,
  plazoLarge: plazo,
  plazoSmall: plazo,
  plazoXSmall: plazo,
  vopSmall: vop,
  vopXSmall: vop,
};
