/*
 * Draws the logo inside a fixed 97 by 40 box, without distorting it.
 */
import { Assets, Image } from '@vop/ui-lib';
import { loginTestIds } from '../testIDs.ts';

export const VopLogo = () => (
  <Image
    source={Assets.icons.general.vop}
    resizeMode="contain"
    testID={loginTestIds.VOP_LOGO}
    style={{ width: 97, height: 40 }}
  />
);
