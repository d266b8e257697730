import { type ReactNode, useEffect, useState } from 'react';
import { type Step, steps } from '../steps.ts';
import { type canContinueWith, useDrawnName } from './drawnName.ts';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

/** The layout of a step: title, content and buttons. */
export function Page({
  step,
  title,
  hint,
  className = '',
  children,
  next = text('next-button'),
  onNext,
  canContinue = true,
  onSkip,
  actions,
}: {
  step: Step;
  title: string;
  hint?: ReactNode;
  className?: string;
  children: ReactNode;
  next?: string;
  /** Without it, there is no button, because choosing an answer opens the next step. */
  onNext?(): void;
  /** If the user presses the button while this is "soon", the next step opens once it is true. */
  canContinue?: ReturnType<typeof canContinueWith>;
  onSkip?: StepProps['go'];
  /** Shown instead of the button. */
  actions?: ReactNode;
}) {
  /** Whether the user has pressed the button and is waiting for the next step. */
  const [isPressed, setIsPressed] = useState(false);
  const { retry } = useDrawnName();
  const hasFailed = canContinue === 'failed';
  if (isPressed && (!canContinue || hasFailed)) setIsPressed(false);

  useEffect(() => {
    if (!isPressed || canContinue === 'soon') return;
    // Delayed, because `onNext` calls `flushSync`, which doesn't work inside an effect.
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
          if (hasFailed) retry();
          if (hasFailed || canContinue === 'soon') setIsPressed(true);
          else if (canContinue) onNext?.();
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
                disabled={!canContinue || isPressed}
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
