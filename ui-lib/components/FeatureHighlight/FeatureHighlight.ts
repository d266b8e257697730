import { FeatureHighlight as ToolkitHighlight } from '@vop/controls';
import { getTopBarButtonFrame } from '../../style/navigation/topBarButtonFrame.ts';

/** The toolkit's highlight, which can point at the buttons of our top bar. */
export const FeatureHighlight = Object.assign(ToolkitHighlight, { getTopBarButtonFrame });
