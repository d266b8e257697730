import { BorderRadiuses, Colors, Constants, Spacings } from '@vop/controls';

const isWide = () => Constants.isTablet || Constants.isLandscape;
/** On phones with a home indicator, dialogs extend slightly into the safe area. */
const bottomMargin = () => (Constants.isIphoneX ? -Spacings.s2 : Spacings.s3);
const maxHeight = () => Constants.screenHeight * (isWide() ? 0.9 : 0.75);

export function getDialogWidth() {
  const room = Constants.screenWidth - 2 * Spacings.s3;
  return isWide() ? Math.min(450, room) : room;
}

export const getDialogMaxHeight = () => maxHeight() - Spacings.s3 - bottomMargin();

/** A sheet at the bottom in portrait, a centered box on wider screens. */
export const getDialogStyle = () => ({
  containerStyle: {
    backgroundColor: Colors.white,
    borderRadius: BorderRadiuses.br60,
    marginBottom: bottomMargin(),
    maxHeight: maxHeight(),
  },
  bottom: !isWide(),
  center: isWide(),
  centerH: true,
  width: getDialogWidth(),
  height: null,
  useSafeArea: true,
});
