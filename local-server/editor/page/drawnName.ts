import { createContext, use, useEffect, useState } from 'react';
import { isName, isSeen } from '../design.ts';
import type { Lettering, MissingLetters } from '../lettering/nameBlock.ts';
import { language, text } from './texts/index.ts';

const retryAfter = 2000;
/** How long to wait for the server, in milliseconds. */
const longestWait = 10_000;

async function fetchLettering(name: string): Promise<Lettering | MissingLetters> {
  const address = `/sigil/forge/lettering?${new URLSearchParams({ name, language })}`;
  const response = await fetch(address, { signal: AbortSignal.timeout(longestWait) });
  if (!response.ok && response.status !== 422) throw new Error(`The lettering was refused with ${response.status}`);
  return response.json();
}

interface Drawing {
  /** The name of the last request that finished. */
  name?: string;
  /** The drawn name, or the previous one if this one couldn't be drawn. */
  lettering?: Lettering;
  /** Characters that no font supports. */
  missing?: string[];
  /** The request failed. It is repeated after a while. */
  failed?: boolean;
}

export interface DrawnName extends Drawing {
  /** Repeats the request now. */
  drawAgain(): void;
}

/** Whether this name has been drawn. */
export const isDrawn = (drawn: Drawing, name: string) => drawn.name === name && !drawn.missing && !drawn.failed;

/** Whether the next step can open with this name. "soon" means that the name is being drawn. */
export function canGoOnWith(drawn: Drawing, name: string): boolean | 'soon' | 'failed' {
  if (isDrawn(drawn, name)) return true;
  if (!isName(name) || (drawn.name === name && drawn.missing)) return false;
  return drawn.failed ? 'failed' : 'soon';
}

/** Draws the name each time it changes, and retries if that fails. */
export function useDrawing(wanted: string): DrawnName {
  const [drawn, setDrawn] = useState<Drawing>({});
  const [attempt, setAttempt] = useState(0);
  const name = isSeen(wanted) ? wanted : text('name-sample');
  const isDone = isDrawn(drawn, name);

  // biome-ignore lint/correctness/useExhaustiveDependencies: `attempt` restarts the request.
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
  }, [name, isDone, attempt]);

  const drawAgain = () => {
    setDrawn(({ lettering }) => ({ lettering }));
    setAttempt(attempt + 1);
  };
  return { ...drawn, drawAgain };
}

export const DrawnNameContext = createContext<DrawnName>({ drawAgain() {} });
export const useDrawnName = () => use(DrawnNameContext);
/** Only for the steps after the first, which don't open without it. */
export const useLettering = () => useDrawnName().lettering!;
