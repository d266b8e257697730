/*
 * Lets the user choose by pressing one of several logos. The steps build the designs from the
 * draft, the kit and the lettering, and `Picks` returns the pressed design through `onPick`. The
 * step then passes only the fields that were up for choice to `go`, together with the next place.
 * Both steps need finished lettering, so they can't be the first to open.
 */
import { omit } from 'es-toolkit';
import type { LogoDesign } from '../design.ts';
import { colorsFor, fontsFor, matchingColorSets, proposals } from './draft.ts';
import { useLettering } from './drawnName.ts';
import { useKit } from './kit.ts';
import { Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

/** Logos to choose from. */
function Picks({
  designs,
  form,
  onPick,
}: {
  designs: LogoDesign[];
  /**
   * Left out for whole logos: `Logo` then receives undefined and uses its default.
   */
  form?: 'portrait';
  onPick(design: LogoDesign): void;
}) {
  const kit = useKit();
  return (
    <div className="picks">
      {designs.map((design, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: The number of buttons is fixed. Only their logos change.
          key={index}
          type="button"
          onClick={() => onPick(design)}
        >
          <Logo design={design} form={form} />
          <span className="visually-hidden">
            {text('logo-choice', {
              number: index + 1,
              font: text(`font-${design.font}`),
              layout: text(`layout-${design.layout}`),
              // Individually chosen colors are called "Your colors", too.
              colors: text(`color-set-${matchingColorSets(design.colors, kit)[0] ?? 'business'}`),
            })}
          </span>
        </button>
      ))}
    </div>
  );
}

/** Compares two fonts, then two color sets. The previous step skips the fonts if only one is available. */
export function FilterStep({ place, draft, go }: StepProps) {
  const kit = useKit();
  const lettering = useLettering();
  const { design } = draft;
  const fonts = fontsFor(draft, lettering);
  // This step has two places. "/filter" compares fonts, and "/filter#colors" compares colors with
  // the font already chosen.
  const isFirst = place === '/filter';
  // Both lists start with the best match for the chosen styles, and the first two are shown. If
  // the business has its own colors, they lead the second list, so they are compared with the best
  // other set.
  const designs = isFirst
    ? fonts.map((font) => ({ ...design, font }))
    : colorsFor(draft, kit).map((colors) => ({ ...design, colors }));
  // With a single font, the color comparison is the first one the user sees, so it gets the
  // general title.
  return (
    <Page
      step="/filter"
      title={text(isFirst || fonts.length === 1 ? 'compare-title' : 'compare-colors-title')}
      hint={text('compare-hint')}
      onSkip={go}
    >
      <Picks
        form="portrait"
        designs={designs.slice(0, 2)}
        onPick={({ font, colors }) => (isFirst ? go('/filter#colors', {}, { font }) : go('/purpose', {}, { colors }))}
      />
    </Page>
  );
}

export function TemplatesStep({ draft, go }: StepProps) {
  // Six complete designs, best first. They copy the name and language from the draft unchanged, so
  // `omit` removes both from what counts as the user's choice.
  const designs = proposals(draft, useKit(), useLettering());
  return (
    <Page step="/lumo-templates" title={text('proposals-title')} hint={text('proposals-hint')}>
      <Picks designs={designs} onPick={(design) => go('/lumo-editor', {}, omit(design, ['name', 'language']))} />
    </Page>
  );
}
