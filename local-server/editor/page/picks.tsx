import { type LogoDesign, layouts } from '../design.ts';
import { colorsFor, fontsFor, proposals } from './draft.ts';
import { useKit } from './kit.ts';
import { Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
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
  const { fonts } = useKit();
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
          <span className="heard">{`Logo ${index + 1}: ${fonts[design.font]}, ${layouts[design.layout]}`}</span>
        </button>
      ))}
    </div>
  );
}

/** First two fonts, then two sets of colors. */
export function FilterStep({ draft, go }: StepProps) {
  const kit = useKit();
  const { design } = draft;
  const isFirst = draft.compared === 0;
  const designs = isFirst
    ? fontsFor(draft, kit).map((font) => ({ ...design, font }))
    : colorsFor(draft, kit).map((colors) => ({ ...design, colors }));
  return (
    <Page
      step="/filter"
      title={isFirst ? 'Which one do you like?' : 'And which colors?'}
      hint="Tap the one you like more."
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
  const kit = useKit();
  return (
    <Page step="/lumo-templates" title="Pick your favorite" hint="You can still change everything.">
      <Picks designs={proposals(draft, kit)} onPick={(design) => go('/lumo-editor', {}, design)} />
    </Page>
  );
}
