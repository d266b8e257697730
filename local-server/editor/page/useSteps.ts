import { useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { type LogoDesign, parseDesign } from '../design.ts';
import { editorPath, type Step, steps } from '../steps.ts';
import { type Draft, firstDraft, parseDraft } from './draft.ts';
import type { Kit } from './kit.ts';

export interface Place {
  step: Step;
  draft: Draft;
}

export interface StepProps {
  draft: Draft;
  /** Applies answers, and the changes to the design that follow from them. */
  change(answers: Partial<Draft>, design?: Partial<LogoDesign>): void;
  /** Opens a step with these changes. The current step keeps its own draft. */
  go(step: Step, answers?: Partial<Draft>, design?: Partial<LogoDesign>): void;
}

const urlOf = (step: Step) => editorPath + step + location.search;

/** Reads the step from the URL and its draft from the history. Without a draft, returns the first step. */
export function readPlace(kit: Kit): Place {
  const draft = parseDraft(history.state);
  const step = steps.find((step) => location.pathname === editorPath + step);
  return draft && step ? { step, draft } : { step: '', draft: draft ?? firstDraft(kit) };
}

/** Each step has its own entry in the browser's history, which stores the draft. So Back also undoes choices. */
export function useSteps(kit: Kit, start: Place): Place & StepProps {
  const [{ step, draft }, setPlace] = useState(start);

  const show = (place: Place) => {
    flushSync(() => setPlace(place));
    // Tells screen readers about the new step.
    document.querySelector('h1')?.focus({ preventScroll: true });
    // Ignores taps at first, because the second one of a double tap was meant for the previous step.
    document.querySelector('form')?.animate({ pointerEvents: ['none', 'none'] }, 400);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: `show` only sets state.
  useLayoutEffect(() => {
    const follow = () => show(readPlace(kit));
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, [kit]);

  // Saves with a delay, because browsers block pages that change the history too often, for example while the user
  // drags a color. Saves immediately when the page loses the focus, because the surrounding app may close it then.
  useEffect(() => {
    if (!parseDesign(draft.design)) return;
    const save = () => history.replaceState(draft, '');
    const timer = setTimeout(save, 250);
    window.addEventListener('blur', save);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('blur', save);
    };
  }, [draft]);

  const changed = (answers?: Partial<Draft>, design?: Partial<LogoDesign>): Draft => ({
    ...draft,
    ...answers,
    design: { ...draft.design, ...design },
  });
  return {
    step,
    draft,
    change: (...changes) => setPlace({ step, draft: changed(...changes) }),
    go(next, ...changes) {
      const place = { step: next, draft: changed(...changes) };
      history.replaceState(draft, '');
      history.pushState(place.draft, '', urlOf(next));
      show(place);
      window.scrollTo(0, 0);
    },
  };
}
