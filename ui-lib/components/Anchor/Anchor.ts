import { View } from '@vop/controls';

/** Plain views whose names say which one points at the other. */
export const Anchor = { Source: View, Target: View };
