import { useEffect, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { type LogoDesign, parseDesign } from '../design.ts';
import { editorPath, steps } from '../steps.ts';
import { type Draft, firstDraft, parseDraft } from './draft.ts';
import type { Kit } from './kit.ts';
import type { OpenLogo } from './savedLogo.ts';

/** All steps. Comparing colors and naming another logo have no path of their own. */
const places = [...steps, '/filter#colors', '#new'] as const;

export type Place = (typeof places)[number];

interface Position {
  place: Place;
  /** The saved logo. */
  draft: Draft;
  /** The finished logo while the user is naming a new one, and the new one after Back. */
  other?: Draft;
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

function readLogo(json: string): Position | undefined {
  const value = JSON.parse(json);
  const draft = parseDraft(value);
  return draft && { place: places.find((place) => place === value.place) ?? '', draft };
}

/** Continues the logo where it was left. Back then leads to the first question. */
export function findStart(kit: Kit, logo: OpenLogo): Position {
  const saved = logo.draft ? readLogo(logo.draft) : undefined;
  if (!saved) {
    history.replaceState(null, '', urlOf(''));
    return { place: '', draft: firstDraft(kit) };
  }
  // After a reload, the browser has already returned to the step.
  if (saved.place && !readPlace()) history.pushState(null, '', urlOf(saved.place));
  return { place: readPlace(), draft: saved.draft };
}

/** Each step has its own entry in the browser's history, but all show the same draft. So Back doesn't change the logo. */
export function useSteps(kit: Kit, start: Position, logo?: OpenLogo): StepProps {
  const [position, setPosition] = useState(start);
  const { place, other } = position;
  // A new logo only replaces the finished one when the user changes something.
  const draft = place === '#new' && !other ? firstDraft(kit) : position.draft;

  const show = (next: Position) => {
    flushSync(() => setPosition(next));
    // Tells screen readers about the new step.
    document.querySelector('h1')?.focus({ preventScroll: true });
    // Ignores taps at first, because the second one of a double tap was meant for the previous step.
    document.querySelector('form')?.animate({ pointerEvents: ['none', 'none'] }, 400);
  };

  const save = (next: Position, isChanged = true) => {
    const saved = { ...next.draft, place: next.place === '#new' ? '' : next.place };
    if (parseDesign(saved.design)) logo?.save(JSON.stringify(saved), isChanged);
  };

  useLayoutEffect(() => {
    const follow = () => {
      const next = { ...position, place: readPlace() };
      // Back returns from the new logo to the finished one, and Forward to the new one.
      if (other && (next.place === '#new') !== (place === '#new')) {
        [next.draft, next.other] = [other, draft];
        save(next);
      }
      show(next);
    };
    window.addEventListener('popstate', follow);
    return () => window.removeEventListener('popstate', follow);
  });

  useEffect(() => {
    logo?.watch((json) => {
      const newer = readLogo(json);
      if (newer) setPosition((position) => ({ ...position, draft: newer.draft }));
    });
  }, [logo]);

  const changed = (answers?: Partial<Draft>, design?: Partial<LogoDesign>): Draft => ({
    ...draft,
    ...answers,
    design: { ...draft.design, ...design },
  });
  return {
    place,
    draft,
    change(...changes) {
      const next = { ...position, draft: changed(...changes) };
      if (place === '#new') next.other ??= position.draft;
      setPosition(next);
      save(next);
    },
    go(step, ...changes) {
      const next = { place: step, draft: changed(...changes) };
      // From now on, the new logo is the only one.
      if (place === '#new') history.replaceState(null, '', urlOf(''));
      history.pushState(null, '', urlOf(step));
      if (step !== '#new') save(next, changes.length > 0 || place === '#new');
      show(next);
      window.scrollTo(0, 0);
    },
  };
}
