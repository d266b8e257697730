import type { LogoDesign } from '../design.ts';
import { colorSetsLike, colorsFor, fontsFor, proposals } from './draft.ts';
import { useLettering } from './drawnName.ts';
import { useKit } from './kit.ts';
import { Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

/** Logos to tap: the tapped one leads on. */
function Picks({
  designs,
  form,
  onPick,
}: {
  designs: LogoDesign[];
  form?: 'portrait';
  onPick(design: LogoDesign): void;
}) {
  const kit = useKit();
  return (
    <div className="picks">
      {designs.map((design, index) => (
        <button
          // biome-ignore lint/suspicious/noArrayIndexKey: The places stay, their logos change.
          key={index}
          type="button"
          onClick={() => onPick(design)}
        >
          <Logo design={design} form={form} />
          <span className="heard">
            {text('logo-choice', {
              number: index + 1,
              font: text(`font-${design.font}`),
              layout: text(`layout-${design.layout}`),
              // Colors that the user has chosen one by one are "Your colors", too.
              colors: text(`color-set-${colorSetsLike(design.colors, kit)[0] ?? 'business'}`),
            })}
          </span>
        </button>
      ))}
    </div>
  );
}

/** First two fonts, if there are as many, then two sets of colors. */
export function FilterStep({ draft, go }: StepProps) {
  const kit = useKit();
  const lettering = useLettering();
  const { design } = draft;
  const fonts = fontsFor(draft, lettering);
  const isFirst = draft.compared === 0;
  const designs = isFirst
    ? fonts.map((font) => ({ ...design, font }))
    : colorsFor(draft, kit).map((colors) => ({ ...design, colors }));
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
        onPick={({ font, colors }) =>
          isFirst ? go('/filter', { compared: 1 }, { font }) : go('/purpose', {}, { colors })
        }
      />
    </Page>
  );
}

export function TemplatesStep({ draft, go }: StepProps) {
  const designs = proposals(draft, useKit(), useLettering());
  return (
    <Page step="/lumo-templates" title={text('proposals-title')} hint={text('proposals-hint')}>
      <Picks designs={designs} onPick={(design) => go('/lumo-editor', {}, design)} />
    </Page>
  );
}
