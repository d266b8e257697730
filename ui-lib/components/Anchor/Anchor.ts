import { View } from '@vop/controls';

/** Two names for plain groups: one that points somewhere, and one that is pointed at. */
export const Anchor = { Source: View, Target: View };
