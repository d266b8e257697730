import type { ReactNode } from 'react';

export interface Choice<Value extends string> {
  value: Value;
  label: string;
  /** Shown with the label, or instead of it. */
  picture?: ReactNode;
}

/** Cards to choose from, up to `max` at the same time. */
export function Choices<Value extends string>({
  legend,
  choices,
  chosen,
  onChoose,
  max = 1,
  className = '',
  labels = true,
}: {
  legend: string;
  choices: Choice<Value>[];
  chosen: readonly (Value | undefined)[];
  onChoose(value: Value): void;
  max?: number;
  className?: string;
  /** Whether the labels are visible. Screen readers always read them. */
  labels?: boolean;
}) {
  const isFull = max > 1 && chosen.length >= max;
  return (
    <fieldset className={`choices ${className}`}>
      <legend className="visually-hidden">{legend}</legend>
      {choices.map(({ value, label, picture }) => (
        <label key={value}>
          <input
            type={max > 1 ? 'checkbox' : 'radio'}
            className="visually-hidden"
            name={legend}
            checked={chosen.includes(value)}
            disabled={isFull && !chosen.includes(value)}
            onChange={() => onChoose(value)}
          />
          {picture}
          <span className={labels ? 'label' : 'visually-hidden'}>{label}</span>
        </label>
      ))}
    </fieldset>
  );
}
