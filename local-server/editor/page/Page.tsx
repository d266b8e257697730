import { type ReactNode, useEffect, useState } from 'react';
import { type Step, steps } from '../steps.ts';
import { type canGoOnWith, useDrawnName } from './drawnName.ts';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

/** The frame of a step: a question, what to answer with, and one clear way on. */
export function Page({
  step,
  title,
  hint,
  className = '',
  children,
  next = text('next-button'),
  onNext,
  canGoOn = true,
  onSkip,
  actions,
}: {
  step: Step;
  title: string;
  hint?: ReactNode;
  className?: string;
  children: ReactNode;
  next?: string;
  /** Without it there is no button: choosing an answer opens the next step. */
  onNext?(): void;
  /** While it is "soon", a press waits. */
  canGoOn?: ReturnType<typeof canGoOnWith>;
  onSkip?: StepProps['go'];
  /** Shown in place of the button. */
  actions?: ReactNode;
}) {
  /** Somebody has pressed the button and waits for the next step. */
  const [isPressed, setIsPressed] = useState(false);
  const { drawAgain } = useDrawnName();
  const hasFailed = canGoOn === 'failed';
  if (isPressed && (!canGoOn || hasFailed)) setIsPressed(false);

  useEffect(() => {
    if (!isPressed || canGoOn === 'soon') return;
    // The next step draws itself at once, which React allows to no effect.
    const timer = setTimeout(() => onNext?.());
    return () => clearTimeout(timer);
  });

  return (
    <main>
      <progress value={steps.indexOf(step) + 1} max={steps.length} aria-label={text('progress-label')} />
      <form
        className={`page ${className}`}
        onSubmit={(event) => {
          event.preventDefault();
          if (hasFailed) drawAgain();
          if (hasFailed || canGoOn === 'soon') setIsPressed(true);
          else if (canGoOn) onNext?.();
        }}
        onInput={() => setIsPressed(false)}
      >
        <header>
          <h1 tabIndex={-1}>{title}</h1>
          {hint && <p>{hint}</p>}
        </header>
        {children}
        <footer>
          {onNext && (
            <div>
              <p className="problem" role="status">
                {hasFailed && text('name-not-drawn')}
              </p>
              <button
                type="submit"
                className="action"
                disabled={!canGoOn || isPressed}
                aria-busy={isPressed || undefined}
              >
                {hasFailed ? text('try-again-button') : next}
              </button>
            </div>
          )}
          {actions}
          {onSkip && (
            <button type="button" className="skip" onClick={() => onSkip('/lumo-editor')}>
              {text('skip-button')}
            </button>
          )}
        </footer>
      </form>
    </main>
  );
}
