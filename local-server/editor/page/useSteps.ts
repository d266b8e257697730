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
  /** Takes over answers, and what they mean for the design. */
  change(answers: Partial<Draft>, design?: Partial<LogoDesign>): void;
  /** Opens a step with these changes. The present step keeps what it has. */
  go(step: Step, answers?: Partial<Draft>, design?: Partial<LogoDesign>): void;
}

const addressOf = (step: Step) => editorPath + step + location.search;

/** What the browser's history and the address say. Without a draft there is only the first step. */
export function readPlace(kit: Kit): Place {
  const draft = parseDraft(history.state);
  const step = steps.find((step) => location.pathname === editorPath + step);
  return draft && step ? { step, draft } : { step: '', draft: draft ?? firstDraft(kit) };
}

/** The steps are pages in the browser's history, and each keeps its draft there: Back also takes back a choice. */
export function useSteps(kit: Kit, start: Place): Place & StepProps {
  const [{ step, draft }, setPlace] = useState(start);

  const show = (place: Place) => {
    flushSync(() => setPlace(place));
    // Tells a screen reader that another step has come.
    document.querySelector('h1')?.focus({ preventScroll: true });
    // It takes no taps at first: the second one of a double tap was meant for the step before.
    document.querySelector('form')?.animate({ pointerEvents: ['none', 'none'] }, 400);
  };

  // biome-ignore lint/correctness/useExhaustiveDependencies: `show` only sets state.
  useLayoutEffect(() => {
    const follow = () => show(readPlace(kit));
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, [kit]);

  // After a pause: browsers stop pages that change the history too often, as a dragged color would. Whoever turns to the
  // app around the page may close it sooner.
  useEffect(() => {
    if (!parseDesign(draft.design)) return;
    const keep = () => history.replaceState(draft, '');
    const timer = setTimeout(keep, 250);
    window.addEventListener('blur', keep);
    return () => {
      clearTimeout(timer);
      window.removeEventListener('blur', keep);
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
      history.pushState(place.draft, '', addressOf(next));
      show(place);
      window.scrollTo(0, 0);
    },
  };
}
