import { View } from '@vop/controls';

/** Plain views. The names only document which one points to the other. */
export const Anchor = { Source: View, Target: View };
