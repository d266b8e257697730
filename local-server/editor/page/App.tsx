import type { ReactNode } from 'react';
import type { Step } from '../steps.ts';
import { DrawnNameContext, useDrawing, useDrawnName } from './drawnName.ts';
import { EditorStep } from './EditorStep.tsx';
import { type Kit, KitContext } from './kit.ts';
import { FilterStep, TemplatesStep } from './picks.tsx';
import { IndustryStep, NameStep, PurposeStep, TagsStep } from './questions.tsx';
import { DownloadStep, PreviewStep } from './results.tsx';
import { text } from './texts/index.ts';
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

/** Shown until the name is drawn. Only the first step works without it. */
function Waiting() {
  const { failed, retry } = useDrawnName();
  if (!failed) return <div className="spinner" />;
  return (
    <main>
      <div className="page">
        <p className="problem" role="alert">
          {text('name-not-drawn')}
        </p>
        <button type="button" className="action" onClick={retry}>
          {text('try-again-button')}
        </button>
      </div>
    </main>
  );
}

export function App({ kit, start }: { kit: Kit; start: Place }) {
  const { step, ...props } = useSteps(kit, start);
  const drawnName = useDrawing(props.draft.design.name);
  const Screen = screens[step];
  return (
    <KitContext value={kit}>
      <DrawnNameContext value={drawnName}>
        {step && !drawnName.lettering ? (
          <Waiting />
        ) : (
          // Both comparisons are the same step, so the key resets the state between them.
          <Screen key={step + props.draft.compared} {...props} />
        )}
      </DrawnNameContext>
    </KitContext>
  );
}
