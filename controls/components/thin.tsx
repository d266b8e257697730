import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { View, type ViewProps } from './View.tsx';

// Controls that a design system names and gives presets, and that no screen draws yet.

/** Takes any property, so that presets and callers can already be written for it. */
type ThinProps = ViewProps & Record<string, any>;

function thin<Statics extends object>(displayName: string, statics?: Statics) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per control, while this module loads.
  const Thin = ({ style, children, testID }: ThinProps) => (
    <View style={style} testID={testID}>
      {children}
    </View>
  );
  return asBaseComponent(Object.assign(Thin, statics, { displayName }));
}

export const ActionBar = thin('ActionBar');
export const AnimatableManager = thin('AnimatableManager');
export const ColorPalette = thin('ColorPalette');
export const ColorPicker = thin('ColorPicker');
export const ColorSliderGroup = thin('ColorSliderGroup');
export const ColorSwatch = thin('ColorSwatch');
export const DateTimePicker = thin('DateTimePicker');
export const Drawer = thin('Drawer');
export const ExpandableSection = thin('ExpandableSection');
export const GradientSlider = thin('GradientSlider');
export const HighlighterOverlayView = thin('HighlighterOverlayView');
export const Hint = thin('Hint');
export const Incubator = thin('Incubator');
export const Keyboard = thin('Keyboard', { KeyboardAccessoryView: thin('KeyboardAccessoryView') });
export const ListItem = thin('ListItem');
export const PanGestureView = thin('PanGestureView');
export const PanningProvider = thin('PanningProvider');
export const ProgressBarNew = thin('ProgressBarNew');
export const RadioGroup = thin('RadioGroup');
export const SafeAreaSpacerView = thin('SafeAreaSpacerView');
export const SegmentedControl = thin('SegmentedControl');
export const StackAggregator = thin('StackAggregator');
export const Stepper = thin('Stepper');
export const TabController = thin('TabController', { TabBar: thin('TabController.TabBar') });
export const TagsInput = thin('TagsInput');
export const TextArea = thin('TextArea');
export const Wizard = thin('Wizard', { Step: thin('Wizard.Step') });

export interface Frame {
  x: number;
  y: number;
  width: number;
  height: number;
}

export const FeatureHighlight = thin('FeatureHighlight', {
  /** The place of the n-th top-bar button, counted from 1 at the right edge. Set by the design system. */
  getTopBarButtonFrame: undefined as ((position: number) => Frame) | undefined,
});
