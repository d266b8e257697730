import type { LogoDesign } from '../design.ts';
import { iconShapes, logoElement, portraitElement, tileElement } from '../logo.ts';
import { sampleName } from './draft.ts';
import { useKit } from './kit.ts';

const forms = { whole: logoElement, portrait: portraitElement, tile: tileElement };

/** The drawing. Without a label it only decorates what says the same in words. */
export function Logo({
  design,
  label,
  form = 'whole',
}: {
  design: LogoDesign;
  label?: string;
  form?: keyof typeof forms;
}) {
  const { icons } = useKit();
  const named = { ...design, name: design.name.trim() || sampleName };
  return (
    <div
      className="logo"
      style={{ background: design.colors.paper }}
      {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    >
      {forms[form](named, icons[design.icon] ?? [])}
    </div>
  );
}

/** An icon by itself, in the color of the text. */
export function Icon({ name }: { name: string }) {
  const { icons } = useKit();
  return (
    <svg className="icon" viewBox="0 0 24 24" aria-hidden="true">
      {iconShapes(icons[name]!)}
    </svg>
  );
}
