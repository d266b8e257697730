import { useEffect } from 'react';
import { asBaseComponent } from '../foundation/asBaseComponent.tsx';
import { View, type ViewProps } from './View.tsx';

// Controls that a design system names and gives presets, and that draw nothing of their own yet.

/** Takes any property, so that presets and callers can already be written for it. */
type ThinProps = ViewProps & Record<string, any>;

declare const process: { env: { NODE_ENV?: string } };

/* @__NO_SIDE_EFFECTS__ */
function thin<Statics extends object>(displayName: string, statics?: Statics) {
  // biome-ignore lint/correctness/noComponentHookFactories: called once per control, while this module loads.
  const Thin = ({ style, children, testID }: ThinProps) => {
    useEffect(() => {
      if (process.env.NODE_ENV !== 'production') console.warn(`<${displayName}> only draws its children so far`);
    }, []);
    return (
      <View style={style} testID={testID}>
        {children}
      </View>
    );
  };
  return asBaseComponent(Object.assign(Thin, statics, { displayName }));
}

// Choices, colours, dates, tabs and steps.
export const Wizard = thin('Wizard', { Step: thin('Wizard.Step') });
