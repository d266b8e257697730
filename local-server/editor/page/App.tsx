import type { ReactNode } from 'react';
import type { Step } from '../steps.ts';
import { DrawnNameContext, useDrawing } from './drawnName.ts';
import { EditorStep } from './EditorStep.tsx';
import { type Kit, KitContext } from './kit.ts';
import { FilterStep, TemplatesStep } from './picks.tsx';
import { IndustryStep, NameStep, PurposeStep, TagsStep } from './questions.tsx';
import { DownloadStep, PreviewStep } from './results.tsx';
import { type Place, type StepProps, useSteps } from './useSteps.ts';

const screens: Record<Step, (props: StepProps) => ReactNode> = {
  '': NameStep,
  '/industry': IndustryStep,
  '/tags': TagsStep,
  '/filter': FilterStep,
  '/purpose': PurposeStep,
  '/lumo-templates': TemplatesStep,
  '/lumo-editor': EditorStep,
  '/prepremium': PreviewStep,
  '/premium': DownloadStep,
};

export function App({ kit, start }: { kit: Kit; start: Place }) {
  const { step, ...props } = useSteps(kit, start);
  const drawnName = useDrawing(props.draft.design.name);
  const Screen = screens[step];
  return (
    <KitContext value={kit}>
      <DrawnNameContext value={drawnName}>
        {step && !drawnName.lettering ? (
          <div className="spinner" />
        ) : (
          // Both comparisons are one step, and each starts anew.
          <Screen key={step + props.draft.compared} {...props} />
        )}
      </DrawnNameContext>
    </KitContext>
  );
}
