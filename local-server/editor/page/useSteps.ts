import { useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import type { SavedLogo } from '../../services/state.ts';
import { type LogoDesign, parseDesign } from '../design.ts';
import { editorPath, steps } from '../steps.ts';
import { type Draft, firstDraft, parseDraft } from './draft.ts';
import type { Kit } from './kit.ts';
import type { OpenLogo } from './savedLogo.ts';

/** All steps. Comparing colors and naming another logo have no path of their own. */
const places = [...steps, '/filter#colors', '#new'] as const;

export type Place = (typeof places)[number];

/** A logo, and the step where the user left it. */
interface Position {
  place: Place;
  draft: Draft;
  /** A new logo that only has a name. It replaces `draft` when the user opens the second step. */
  begun?: Draft;
}

export interface StepProps {
  place: Place;
  draft: Draft;
  /** Applies answers, and the changes to the design that follow from them. */
  change(answers: Partial<Draft>, design?: Partial<LogoDesign>): void;
  /** Opens a step with these changes. */
  go(place: Place, answers?: Partial<Draft>, design?: Partial<LogoDesign>): void;
}

const urlOf = (place: Place) => (editorPath + place).replace(/#|$/, (hash) => location.search + hash);

const readPlace = () => places.find((place) => location.pathname + location.hash === editorPath + place) ?? '';

function readLogo(saved: SavedLogo['draft'] | undefined): Position | undefined {
  const draft = parseDraft(saved);
  return (
    draft && { place: places.find((place) => place === saved?.place) ?? '', draft, begun: parseDraft(saved?.begun) }
  );
}

/** Shows another step. */
function show(open: () => void) {
  flushSync(open);
  // Tells screen readers about it.
  document.querySelector('h1')?.focus({ preventScroll: true });
  // Ignores taps at first, because the second one of a double tap was meant for the previous step.
  document.querySelector('form')?.animate({ pointerEvents: ['none', 'none'] }, 400);
}

/** Continues the logo where it was left. Back then leads to the first question. */
export function findStart(kit: Kit, logo: OpenLogo): Position {
  const saved = readLogo(logo.draft);
  if (!saved) {
    history.replaceState(null, '', urlOf(''));
    return { place: '', draft: firstDraft(kit) };
  }
  // After a reload, the browser has already returned to the step.
  if (saved.place && !readPlace()) history.pushState(null, '', urlOf(saved.place));
  return { ...saved, place: readPlace() };
}

/** Each step has its own entry in the browser's history, but all show the same draft. So Back doesn't change the logo. */
export function useSteps(kit: Kit, start: Position, logo?: OpenLogo): StepProps {
  const [position, setPosition] = useState(start);
  const { place } = position;
  const isNew = place === '#new';
  const draft = isNew ? (position.begun ?? firstDraft(kit)) : position.draft;

  useLayoutEffect(() => {
    const follow = () => show(() => setPosition((position) => ({ ...position, place: readPlace() })));
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  }, []);

  useEffect(() => {
    logo?.watch((saved) => {
      const newer = readLogo(saved);
      if (newer) setPosition(({ place }) => ({ ...newer, place }));
    });
  }, [logo]);

  const save = ({ place, draft, begun }: Position, isChanged: boolean) => {
    // New logos are started from the last step, so that is where the user continues.
    const saved = { ...draft, begun, place: place === '#new' ? '/premium' : place };
    if (parseDesign(draft.design)) logo?.save(saved, isChanged);
  };

  const changed = (answers?: Partial<Draft>, design?: Partial<LogoDesign>): Draft => ({
    ...draft,
    ...answers,
    design: { ...draft.design, ...design },
  });
  return {
    place,
    draft,
    change(...changes) {
      const next = { ...position, [isNew ? 'begun' : 'draft']: changed(...changes) };
      setPosition(next);
      save(next, true);
    },
    go(step, ...changes) {
      const next = step === '#new' ? { ...position, place: step } : { place: step, draft: changed(...changes) };
      // From now on, the new logo is the only one.
      if (isNew) history.replaceState(null, '', urlOf(''));
      history.pushState(null, '', urlOf(step));
      save(next, changes.length > 0 || isNew);
      show(() => setPosition(next));
      window.scrollTo(0, 0);
    },
  };
}
