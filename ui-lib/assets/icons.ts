import { registerPicture } from '@vop/platform';
import arrowDown from 'lucide-static/icons/arrow-down.svg';
import arrowLeft from 'lucide-static/icons/arrow-left.svg';
import arrowRight from 'lucide-static/icons/arrow-right.svg';
import arrowUp from 'lucide-static/icons/arrow-up.svg';
import badgeCheck from 'lucide-static/icons/badge-check.svg';
import barcode from 'lucide-static/icons/barcode.svg';
import camera from 'lucide-static/icons/camera.svg';
import check from 'lucide-static/icons/check.svg';
import checkAddress from 'lucide-static/icons/check.svg?url&no-inline';
import chevronDown from 'lucide-static/icons/chevron-down.svg';
import chevronDownAddress from 'lucide-static/icons/chevron-down.svg?url&no-inline';
import chevronRight from 'lucide-static/icons/chevron-right.svg';
import chevronUp from 'lucide-static/icons/chevron-up.svg';
import chevronUpAddress from 'lucide-static/icons/chevron-up.svg?url&no-inline';
import circleAlert from 'lucide-static/icons/circle-alert.svg';
import circleAlertAddress from 'lucide-static/icons/circle-alert.svg?url&no-inline';
import circleMinus from 'lucide-static/icons/circle-minus.svg';
import circleMinusAddress from 'lucide-static/icons/circle-minus.svg?url&no-inline';
import circlePlus from 'lucide-static/icons/circle-plus.svg';
import circlePlusAddress from 'lucide-static/icons/circle-plus.svg?url&no-inline';
import circleHelp from 'lucide-static/icons/circle-question-mark.svg';
import clock from 'lucide-static/icons/clock.svg';
import download from 'lucide-static/icons/download.svg';
import ellipsis from 'lucide-static/icons/ellipsis.svg';
import ellipsisVertical from 'lucide-static/icons/ellipsis-vertical.svg';
import eye from 'lucide-static/icons/eye.svg';
import eyeOff from 'lucide-static/icons/eye-off.svg';
import grip from 'lucide-static/icons/grip-vertical.svg';
import dashboard from 'lucide-static/icons/layout-dashboard.svg';
import logOut from 'lucide-static/icons/log-out.svg';
import mail from 'lucide-static/icons/mail.svg';
import map from 'lucide-static/icons/map.svg';
import mapPin from 'lucide-static/icons/map-pin.svg';
import maximize from 'lucide-static/icons/maximize-2.svg';
import messageCircle from 'lucide-static/icons/message-circle.svg';
import minimize from 'lucide-static/icons/minimize-2.svg';
import navigation from 'lucide-static/icons/navigation.svg';
import pencil from 'lucide-static/icons/pencil.svg';
import play from 'lucide-static/icons/play.svg';
import plus from 'lucide-static/icons/plus.svg';
import search from 'lucide-static/icons/search.svg';
import share from 'lucide-static/icons/share-2.svg';
import shareAddress from 'lucide-static/icons/share-2.svg?url&no-inline';
import triangleAlert from 'lucide-static/icons/triangle-alert.svg';
import volumeOn from 'lucide-static/icons/volume-2.svg';
import volumeOff from 'lucide-static/icons/volume-x.svg';
import wifiOff from 'lucide-static/icons/wifi-off.svg';
import x from 'lucide-static/icons/x.svg';
import xAddress from 'lucide-static/icons/x.svg?url&no-inline';
import addItemAddress from './pictures/add-item.svg?url&no-inline';
import dashboardSelected from './pictures/dashboard-selected.svg';
import dismissButton from './pictures/dismiss.svg';
import facebookBadge from './pictures/facebook-badge.svg';
import plazoWhite from './pictures/plazo-white.svg';
import vopWhite from './pictures/vop-white.svg';

const xSmall = registerPicture(xAddress, 16);
const chevronUpSmall = registerPicture(chevronUpAddress, 16);
const chevronDownSmall = registerPicture(chevronDownAddress, 16);

/** Drawn in plain lines, which take any tint. */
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
  exclamationSmall: registerPicture(circleAlertAddress, 16),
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

/** Pictures with colours of their own, which are not tinted. */
const coloured = {
  dismissButton,
  plazoByVopWhite: plazoWhite,
  vop: vopWhite,
  // As large as the avatars beside which they stand.
  addItem_20: registerPicture(addItemAddress, 20),
  addItem_28: registerPicture(addItemAddress, 28),
  addItem_40: registerPicture(addItemAddress, 40),
  addItem_48: registerPicture(addItemAddress, 48),
  addItem_60: registerPicture(addItemAddress, 60),
  addItem_80: registerPicture(addItemAddress, 80),
  addItem_120: registerPicture(addItemAddress, 120),
};

/** By a country's alpha-3 code. */
const flags: Record<string, number | undefined> = {};

const apps = { map, navigation };
const quickActions = { add: plus, edit: pencil, share };

export const icons = {
  apps,
  flags,
  general: { ...lines, ...coloured },
  navigation: { back: arrowLeft, forward: arrowRight, chevronDownSmall, search },
  quickActions,
  tabs: { dashboard, dashboardSelected },
  facebookBadge,
  moreVertical: ellipsisVertical,
  moreHorizontal: ellipsis,
};

const lineIcons = new Set<unknown>(
  [lines, apps, quickActions, { arrowLeft, ellipsis, ellipsisVertical }].flatMap((group) => Object.values(group)),
);

/** Whether a picture takes the colour of the text beside it. By itself it would be black. */
export const isLineIcon = (source: unknown) => lineIcons.has(source);
