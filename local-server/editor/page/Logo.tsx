/*
 * Draws a design with the lettering that the drawn-name context shares, on the design's paper
 * color, and draws single icons for use next to text. Until there is lettering, a blank 1200 by
 * 800 drawing stands in for the logo.
 */
import type { LogoDesign } from '../design.ts';
import { type Icon as IconName, icons } from '../icons.ts';
import { iconShapes, logoElement, portraitElement, tileElement } from '../logo.ts';
import { useDrawnName } from './drawnName.ts';

const forms = { whole: logoElement, portrait: portraitElement, tile: tileElement };

/** Draws a logo. Screen readers ignore it if it has no label. */
export function Logo({
  design,
  label,
  form = 'whole',
}: {
  design: LogoDesign;
  label?: string;
  form?: keyof typeof forms;
}) {
  // The letters come from the context, not from `design.name`. While a new name is being drawn, or
  // if that fails, they are still the previous name.
  const { lettering } = useDrawnName();
  return (
    <div
      className="logo"
      style={{ background: design.colors.paper }}
      {...(label ? { role: 'img', 'aria-label': label } : { 'aria-hidden': true })}
    >
      {lettering ? (
        forms[form]({ design, lettering, icon: design.icon ? icons[design.icon] : [] })
      ) : (
        <svg viewBox="0 0 1200 800" aria-hidden="true" />
      )}
    </div>
  );
}

/** An icon in the color of the text. */
export function Icon({ name }: { name: IconName }) {
  return (
    <svg className="icon" viewBox="0 0 24 24" aria-hidden="true">
      {iconShapes(icons[name])}
    </svg>
  );
}
