/*
 * Collects the interface's icons into groups and tells callers how a picture may be tinted. Plain
 * SVG imports are used as they are, while those with `?url&inline` yield an address that
 * `registerPicture` turns into a picture of a given size. The groups are built once, when the
 * module loads, except `flags`, which starts empty and is filled in place by `registerFlags`. The
 * tint checks compare the pictures themselves, not their names, so they give the same answer for
 * every alias of a picture.
 */
import { registerPicture } from '@vop/platform';
import arrowDown from './lucide/arrow-down.svg';
import arrowLeft from './lucide/arrow-left.svg';
import arrowRight from './lucide/arrow-right.svg';
import arrowUp from './lucide/arrow-up.svg';
import badgeCheck from './lucide/badge-check.svg';
import barcode from './lucide/barcode.svg';
import camera from './lucide/camera.svg';
import check from './lucide/check.svg';
import checkAddress from './lucide/check.svg?url&inline';
import chevronDown from './lucide/chevron-down.svg';
import chevronDownAddress from './lucide/chevron-down.svg?url&inline';
import chevronRight from './lucide/chevron-right.svg';
import chevronUp from './lucide/chevron-up.svg';
import chevronUpAddress from './lucide/chevron-up.svg?url&inline';
import circleAlert from './lucide/circle-alert.svg';
import circleMinus from './lucide/circle-minus.svg';
import circleMinusAddress from './lucide/circle-minus.svg?url&inline';
import circlePlus from './lucide/circle-plus.svg';
import circlePlusAddress from './lucide/circle-plus.svg?url&inline';
import circleHelp from './lucide/circle-question-mark.svg';
import clock from './lucide/clock.svg';
import download from './lucide/download.svg';
import ellipsis from './lucide/ellipsis.svg';
import ellipsisVertical from './lucide/ellipsis-vertical.svg';
import eye from './lucide/eye.svg';
import eyeOff from './lucide/eye-off.svg';
import grip from './lucide/grip-vertical.svg';
import dashboard from './lucide/layout-dashboard.svg';
import logOut from './lucide/log-out.svg';
import mail from './lucide/mail.svg';
import map from './lucide/map.svg';
import mapPin from './lucide/map-pin.svg';
import maximize from './lucide/maximize-2.svg';
import messageCircle from './lucide/message-circle.svg';
import minimize from './lucide/minimize-2.svg';
import navigation from './lucide/navigation.svg';
import pencil from './lucide/pencil.svg';
import play from './lucide/play.svg';
import plus from './lucide/plus.svg';
import search from './lucide/search.svg';
import share from './lucide/share-2.svg';
import shareAddress from './lucide/share-2.svg?url&inline';
import triangleAlert from './lucide/triangle-alert.svg';
import volumeOn from './lucide/volume-2.svg';
import volumeOff from './lucide/volume-x.svg';
import wifiOff from './lucide/wifi-off.svg';
import x from './lucide/x.svg';
import xAddress from './lucide/x.svg?url&inline';
import addItemAddress from './pictures/add-item.svg?url&inline';
import dashboardSelected from './pictures/dashboard-selected.svg';
import dismissButton from './pictures/dismiss.svg';
import exclamationSmall from './pictures/exclamation.svg';
import facebookBadge from './pictures/facebook-badge.svg';
import plazoWhite from './pictures/plazo-white.svg';
import vopWhite from './pictures/vop-white.svg';

/**
 * These three are registered once, ahead of the groups, because several names share them: `xSmall`
 * and `xSmallLight`, for example, are one picture. `chevronDownSmall` also appears under
 * `navigation`, and it counts as a line icon there because `lines` contains the same value.
 */
const xSmall = registerPicture(xAddress, 16);
const chevronUpSmall = registerPicture(chevronUpAddress, 16);
const chevronDownSmall = registerPicture(chevronDownAddress, 16);

/** Line icons, which can have any tint. */
const lines = {
  arrowDown,
  arrowUp,
  barcode,
  cameraBig: camera,
  checkmark: check,
  checkmarkSmall: registerPicture(checkAddress, 16),
  chevronDown,
  /** @deprecated Use `chevronDownSmallBold`. */
  chevronDownFillSmall: chevronDownSmall,
  chevronDownSmallBold: chevronDownSmall,
  chevronRight,
  chevronUp,
  /** @deprecated Use `chevronUpSmallBold`. */
  chevronUpFillSmall: chevronUpSmall,
  chevronUpSmallBold: chevronUpSmall,
  collapse: minimize,
  download,
  drag: grip,
  edit: pencil,
  error: circleAlert,
  exclamationSmall,
  exit: logOut,
  expand: maximize,
  help: circleHelp,
  invisible: eyeOff,
  liveChat: messageCircle,
  loadingError: triangleAlert,
  location: mapPin,
  mail,
  minusOutline: circleMinus,
  minusOutlineSmall: registerPicture(circleMinusAddress, 20),
  next: chevronRight,
  offline: wifiOff,
  paidPlans: badgeCheck,
  /** @deprecated Use `paidPlans`. */
  paidPlans2: badgeCheck,
  plus,
  plusOutline: circlePlus,
  plusOutlineSmall: registerPicture(circlePlusAddress, 20),
  search,
  share,
  shareSmall: registerPicture(shareAddress, 16),
  time: clock,
  videoPlay: play,
  visible: eye,
  volumeOff,
  volumeOn,
  x,
  xFlat: x,
  xSmall,
  xSmallLight: xSmall,
};

/** Icons with their own colors. */
const colored = {
  dismissButton,
  plazoByVopWhite: plazoWhite,
  vop: vopWhite,
  // The sizes match the avatars next to them.
  addItem_20: registerPicture(addItemAddress, 20),
  addItem_28: registerPicture(addItemAddress, 28),
  addItem_40: registerPicture(addItemAddress, 40),
  addItem_48: registerPicture(addItemAddress, 48),
  addItem_60: registerPicture(addItemAddress, 60),
  addItem_80: registerPicture(addItemAddress, 80),
  addItem_120: registerPicture(addItemAddress, 120),
};

/** By alpha-3 country code. */
const flags: Record<string, number | undefined> = {};

/**
 * Kept apart from `icons` because `lineIcons` needs these groups too. An icon added here becomes
 * available to callers and is recognized as a line icon in one step, so a picture with its own
 * colors doesn't belong here.
 */
const apps = { map, navigation };
const quickActions = { add: plus, edit: pencil, share };

/**
 * In `general`, `colored` is spread after `lines`, so a name used in both would get the colored
 * picture while the line icon disappeared from the group. This object is also the source of the
 * `IconAssets` type, so renaming a key changes what users of `Assets.icons` can write.
 */
export const icons = {
  apps,
  flags,
  general: { ...lines, ...colored },
  navigation: { back: arrowLeft, forward: arrowRight, chevronDownSmall, search },
  quickActions,
  tabs: { dashboard, dashboardSelected },
  facebookBadge,
  moreVertical: ellipsisVertical,
  moreHorizontal: ellipsis,
};

/**
 * Holds the pictures, not their names, so aliases such as `paidPlans` and `paidPlans2` take up one
 * entry. The last group adds pictures that `icons` uses but that are missing from `lines`, `apps`
 * and `quickActions`. For example, `icons.moreVertical` is `ellipsisVertical`, which is found
 * here, while `icons.general.addItem_20` comes from `colored` and is not. The set is built once at
 * load, so flags registered later never get into it.
 */
const lineIcons = new Set<unknown>(
  [lines, apps, quickActions, { arrowLeft, ellipsis, ellipsisVertical }].flatMap((group) => Object.values(group)),
);

/** Whether a picture needs a tint. Line icons are black without one. */
export const isLineIcon = (source: unknown) => lineIcons.has(source);

/** White pictures get a white tint, because contrast themes only change the color of tinted ones. */
export const isWhite = (source: unknown) => source === vopWhite || source === plazoWhite;
