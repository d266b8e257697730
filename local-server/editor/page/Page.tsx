import type { ReactNode } from 'react';
import { type Step, steps } from '../steps.ts';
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
  canGoOn?: boolean;
  onSkip?: StepProps['go'];
  /** Shown in place of the button. */
  actions?: ReactNode;
}) {
  return (
    <main>
      <progress value={steps.indexOf(step) + 1} max={steps.length} aria-label={text('progress-label')} />
      <form
        className={`page ${className}`}
        onSubmit={(event) => {
          event.preventDefault();
          if (canGoOn) onNext?.();
        }}
      >
        <header>
          <h1 tabIndex={-1}>{title}</h1>
          {hint && <p>{hint}</p>}
        </header>
        {children}
        <footer>
          {onNext && (
            <button type="submit" className="action" disabled={!canGoOn}>
              {next}
            </button>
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
