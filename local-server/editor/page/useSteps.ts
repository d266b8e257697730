import { isEqual, omit, pickBy } from 'es-toolkit';
import { useEffect, useEffectEvent, useLayoutEffect, useState } from 'react';
import { flushSync } from 'react-dom';
import { isName, type LogoDesign } from '../design.ts';
import { editorPath, steps } from '../steps.ts';
import { type Draft, fieldsOf, firstDraft, parseDraft } from './draft.ts';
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
  /** Opens a step, and applies changes like `change`. */
  go(place: Place, answers?: Partial<Draft>, design?: Partial<LogoDesign>): void;
}

const urlOf = (place: Place) => (editorPath + place).replace(/#|$/, (hash) => location.search + hash);

const readPlace = () => places.find((place) => location.pathname + location.hash === editorPath + place) ?? '';

function readLogo(kit: Kit, logo: OpenLogo): Position {
  const { place, begun, ...fields } = logo.read();
  return {
    place: places.find((known) => known === place) ?? '',
    draft: parseDraft(fields) ?? firstDraft(kit),
    begun: parseDraft(begun),
  };
}

/** An invalid name stays in its field, but isn't saved. */
const withoutInvalidName = <Fields extends { name?: string }>(fields: Fields) =>
  isName(fields.name) ? fields : omit(fields, ['name']);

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
  const saved = readLogo(kit, logo);
  if (!saved.place) history.replaceState(null, '', urlOf(''));
  // After a reload, the browser has already returned to the step.
  else if (!readPlace()) history.pushState(null, '', urlOf(saved.place));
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

  const update = useEffectEvent((saved: Position) => {
    setPosition({ ...saved, place });
    // A new logo would replace the changes, so show them first. Parsing puts the styles in the same order.
    if (isNew && !isEqual(saved.draft, parseDraft(fieldsOf(position.draft)))) history.back();
  });
  useEffect(() => logo?.watch(() => update(readLogo(kit, logo))), [kit, logo]);

  const changed = (answers?: Partial<Draft>, design?: Partial<LogoDesign>): Draft => ({
    ...draft,
    ...answers,
    design: { ...draft.design, ...design },
  });
  return {
    place,
    draft,
    change(answers, design) {
      const next = changed(answers, design);
      setPosition({ ...position, [isNew ? 'begun' : 'draft']: next });
      // Leaves out what stays the same, because another device may have changed it.
      const before: Record<string, unknown> = fieldsOf(draft);
      const changes = pickBy({ ...answers, ...design }, (value, field) => !isEqual(value, before[field]));
      logo?.save(isNew ? { begun: withoutInvalidName(fieldsOf(next)) } : withoutInvalidName(changes));
    },
    go(step, answers, design) {
      const next = changed(answers, design);
      if (isNew) {
        // From now on, the new logo is the only one. Its first step has a URL of its own, because an app that embeds the
        // page recognizes steps by their URL.
        history.replaceState(null, '', `${urlOf('')}#name`);
        logo?.save({ ...fieldsOf(next), begun: undefined });
      }
      // The user continues on the last step, which offers to start a new logo.
      if (step !== '#new') logo?.save(withoutInvalidName({ ...answers, ...design, place: step }));
      history.pushState(null, '', urlOf(step));
      show(() => setPosition({ place: step, draft: next, begun: isNew ? undefined : position.begun }));
      window.scrollTo(0, 0);
    },
  };
}
