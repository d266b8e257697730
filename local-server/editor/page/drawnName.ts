import { createContext, use, useEffect, useState } from 'react';
import { isName, isVisible, type LogoDesign } from '../design.ts';
import type { Lettering, MissingLetters } from '../lettering/nameBlock.ts';
import { text } from './texts/index.ts';

const retryAfter = 2000;
/** How long to wait for the server, in milliseconds. */
const timeout = 10_000;

async function fetchLettering(name: string, language: string): Promise<Lettering | MissingLetters> {
  const address = `/sigil/forge/lettering?${new URLSearchParams({ name, language })}`;
  const response = await fetch(address, { signal: AbortSignal.timeout(timeout) });
  if (!response.ok && response.status !== 422)
    throw new Error(`The lettering request failed with status ${response.status}`);
  return response.json();
}

/** Keeps the previous lettering if the name can't be drawn. Without one, for example after a reload, draws the sample. */
async function draw(name: string, language: string, previous: Lettering | undefined): Promise<Drawing> {
  try {
    const answer = await fetchLettering(name, language);
    if ('looks' in answer) return { name, language, lettering: answer };
    const lettering = previous ?? ((await fetchLettering(text('name-sample'), language)) as Lettering);
    return { name, language, lettering, missing: answer.missing };
  } catch {
    return { name, language, lettering: previous, failed: true };
  }
}

interface Drawing {
  /** The name of the last request that finished. */
  name?: string;
  /** The language that it was drawn for. */
  language?: string;
  /** The drawn name. If it couldn't be drawn, the previous name or the sample. */
  lettering?: Lettering;
  /** Characters that no font supports. */
  missing?: string[];
  /** The request failed. It is repeated after a while. */
  failed?: boolean;
}

interface DrawnName extends Drawing {
  /** Repeats the request immediately. */
  retry(): void;
}

const isDrawn = (drawn: Drawing, name: string) => drawn.name === name && !drawn.missing && !drawn.failed;

/** The characters that keep this name from being drawn. Undefined if there are none, or if it hasn't been tried yet. */
export const missingLetters = (drawn: Drawing, name: string) => (drawn.name === name ? drawn.missing : undefined);

/** Whether the next step can open with this name. "soon" means that the name is still being drawn. */
export function canContinueWith(drawn: Drawing, name: string): boolean | 'soon' | 'failed' {
  if (isDrawn(drawn, name)) return true;
  if (!isName(name) || missingLetters(drawn, name)) return false;
  return drawn.failed ? 'failed' : 'soon';
}

/** Draws the name each time it changes, and retries if that fails. */
export function useDrawing({ name: wanted, language }: LogoDesign): DrawnName {
  const [drawn, setDrawn] = useState<Drawing>({});
  const name = isVisible(wanted) ? wanted : text('name-sample');

  useEffect(() => {
    const isAnswered = drawn.name === name && drawn.language === language;
    if (!isName(name) || (isAnswered && !drawn.failed)) return;
    let isWanted = true;
    const update = async () => {
      const next = await draw(name, language, drawn.lettering);
      if (isWanted) setDrawn(next);
    };
    const timer = isAnswered ? setTimeout(update, retryAfter) : void update();
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [name, language, drawn]);

  return { ...drawn, retry: () => setDrawn({ lettering: drawn.lettering }) };
}

export const DrawnNameContext = createContext<DrawnName>({ retry() {} });
export const useDrawnName = () => use(DrawnNameContext);
/** Only for steps after the first, which wait for the lettering. */
export const useLettering = () => useDrawnName().lettering!;
