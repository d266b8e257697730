/*
 * Picks the screen for the current step and provides it with the editor's data and the drawn name
 * through contexts. `useSteps` supplies the place and the draft, and `useDrawing` turns the
 * draft's design into letter shapes. Until these exist, every step except the first is replaced by
 * a spinner or an offer to try again.
 */
import { type ReactNode, useEffect } from 'react';
import { DrawnNameContext, missingLetters, useDrawing, useDrawnName } from './drawnName.ts';
import { EditorStep } from './EditorStep.tsx';
import { type Kit, KitContext } from './kit.ts';
import { FilterStep, TemplatesStep } from './picks.tsx';
import { IndustryStep, NameStep, PurposeStep, TagsStep } from './questions.tsx';
import { DownloadStep, PreviewStep } from './results.tsx';
import type { OpenLogo } from './savedLogo.ts';
import { text } from './texts/index.ts';
import { type findStart, type Place, type StepProps, useSteps } from './useSteps.ts';

/**
 * Two places may share a screen, so the checks below compare screens, not places.
 */
const screens: Record<Place, (props: StepProps) => ReactNode> = {
  '': NameStep,
  '#new': NameStep,
  '/industry': IndustryStep,
  '/tags': TagsStep,
  '/filter': FilterStep,
  '/filter#colors': FilterStep,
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

/** `logo` is undefined while prerendering. */
export function App({ kit, start, logo }: { kit: Kit; start: ReturnType<typeof findStart>; logo?: OpenLogo }) {
  const props = useSteps(kit, start, logo);
  const { place, draft } = props;
  const drawnName = useDrawing(draft.design);
  const Screen = screens[place];
  // The saved name may be one that can't be drawn. Only two steps can ask for another.
  const isNameUnusable = missingLetters(drawnName, draft.design.name) !== undefined;
  const stepToLeave = isNameUnusable && Screen !== NameStep && Screen !== EditorStep ? place : undefined;

  // Going back repeats until a step that can ask for a name is reached. The effect depends on the
  // place and not on a boolean: from `/premium` to `/prepremium` the value changes and the effect
  // runs again, while `true` would stay the same and stop it after one step.
  useEffect(() => {
    if (stepToLeave) history.back();
  }, [stepToLeave]);

  return (
    <KitContext value={kit}>
      <DrawnNameContext value={drawnName}>
        {Screen === NameStep || (drawnName.lettering && !stepToLeave) ? <Screen {...props} /> : <Waiting />}
      </DrawnNameContext>
    </KitContext>
  );
}
