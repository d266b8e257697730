import type { ReactNode } from 'react';

export interface Choice<Value extends string> {
  value: Value;
  label: string;
  /** Shown above the label, or instead of it. */
  picture?: ReactNode;
}

/** Cards to choose from. The user can choose up to `most` of them. */
export function Choices<Value extends string>({
  legend,
  choices,
  chosen,
  onChoose,
  most = 1,
  className = '',
  labels = true,
}: {
  legend: string;
  choices: Choice<Value>[];
  chosen: readonly (Value | undefined)[];
  onChoose(value: Value): void;
  most?: number;
  className?: string;
  /** Whether the labels are visible. Screen readers always read them. */
  labels?: boolean;
}) {
  const isFull = most > 1 && chosen.length >= most;
  return (
    <fieldset className={`choices ${className}`}>
      <legend className="heard">{legend}</legend>
      {choices.map(({ value, label, picture }) => (
        <label key={value}>
          <input
            type={most > 1 ? 'checkbox' : 'radio'}
            className="heard"
            name={legend}
            checked={chosen.includes(value)}
            disabled={isFull && !chosen.includes(value)}
            onChange={() => onChoose(value)}
          />
          {picture}
          <span className={labels ? 'label' : 'heard'}>{label}</span>
        </label>
      ))}
    </fieldset>
  );
}
