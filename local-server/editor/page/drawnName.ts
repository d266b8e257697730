import { createContext, use, useEffect, useState } from 'react';
import { isName, isSeen } from '../design.ts';
import type { Lettering, MissingLetters } from '../lettering/nameBlock.ts';
import { language, text } from './texts/index.ts';

const retryAfter = 2000;

async function fetchLettering(name: string): Promise<Lettering | MissingLetters> {
  const response = await fetch(`/sigil/forge/lettering?${new URLSearchParams({ name, language })}`);
  if (!response.ok && response.status !== 422) throw new Error(`The lettering was refused with ${response.status}`);
  return response.json();
}

export interface DrawnName {
  /** The name that was last to be drawn. */
  name?: string;
  /** How it is drawn. If it could not be, how the one before is. */
  lettering?: Lettering;
  /** Letters of the name that no font has. */
  missing?: string[];
  /** The server did not answer. It is asked again. */
  failed?: boolean;
}

/** Whether a logo with this name can be handed over. */
export const isDrawn = (drawn: DrawnName, name: string) => drawn.name === name && !drawn.missing && !drawn.failed;

/** Whether the next step can open with this name: "soon" while the name is being drawn. */
export function canGoOnWith(drawn: DrawnName, name: string): boolean | 'soon' {
  if (drawn.name === name || drawn.failed) return isDrawn(drawn, name);
  return isName(name) && 'soon';
}

/** Draws each new name, and tries again until it can. */
export function useDrawing(wanted: string): DrawnName {
  const [drawn, setDrawn] = useState<DrawnName>({});
  const name = isSeen(wanted) ? wanted : text('name-sample');
  const isDone = isDrawn(drawn, name);

  useEffect(() => {
    if (isDone || !isName(name)) return;
    let timer: ReturnType<typeof setTimeout>;
    let isWanted = true;
    const draw = async () => {
      const answer = await fetchLettering(name).catch(() => ({ failed: true }));
      if (!isWanted) return;
      setDrawn(({ lettering }) => ({ name, lettering, ...('looks' in answer ? { lettering: answer } : answer) }));
      if ('failed' in answer) timer = setTimeout(draw, retryAfter);
    };
    draw();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [name, isDone]);

  return drawn;
}

export const DrawnNameContext = createContext<DrawnName>({});
export const useDrawnName = () => use(DrawnNameContext);
/** For all steps but the first, which do not open without it. */
export const useLettering = () => useDrawnName().lettering!;
