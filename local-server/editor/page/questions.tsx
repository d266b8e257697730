import { parseDesign } from '../design.ts';
import { fonts } from '../fonts.ts';
import { Choices } from './Choices.tsx';
import { colorsFor, fontsFor, shorten, showsFonts } from './draft.ts';
import { useKit } from './kit.ts';
import { Icon, Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import type { StepProps } from './useSteps.ts';

const mostStyles = 3;

export function NameField({ draft, change }: StepProps) {
  return (
    <label className="field">
      <span>Name of your business</span>
      <input
        value={draft.design.name}
        onChange={({ target }) => change({}, { name: shorten(target.value) })}
        placeholder="Harbor Street Bakery"
        autoComplete="organization"
        enterKeyHint="done"
      />
    </label>
  );
}

export function NameStep(props: StepProps) {
  const { draft, go } = props;
  const { businessRefused } = useKit();
  return (
    <Page
      step=""
      title="Let’s make your logo"
      hint="It takes two minutes. Start with the name."
      onNext={() => go('/industry')}
      canGoOn={parseDesign(draft.design) !== undefined}
    >
      {businessRefused && (
        <p className="note" role="status">
          Choose your business again to use its colors. You can also go on without it.
        </p>
      )}
      <NameField {...props} />
      <div className="sample">
        <Logo design={{ ...draft.design, layout: 'text' }} />
      </div>
    </Page>
  );
}

export function IndustryStep({ draft, change, go }: StepProps) {
  const { trades } = useKit();
  const choices = Object.entries(trades).map(([value, { title, icons }]) => ({
    value,
    label: title,
    picture: <Icon name={icons[0]} />,
  }));
  return (
    <Page
      step="/industry"
      title="What do you do?"
      hint="So we can suggest an icon."
      onNext={() => go('/tags')}
      onSkip={go}
    >
      <Choices
        className="trades"
        legend="What you do"
        choices={choices}
        chosen={[draft.trade ?? '']}
        onChoose={(trade) => change({ trade }, { icon: trades[trade]!.icons[0] })}
      />
    </Page>
  );
}

export function TagsStep({ draft, change, go }: StepProps) {
  const kit = useKit();
  const choices = Object.entries(kit.styles).map(([value, style]) => ({
    value,
    label: style.title,
    picture: (
      <span aria-hidden="true" style={{ fontFamily: fonts[style.fonts[0]!].family }}>
        {style.title}
      </span>
    ),
  }));
  const toggle = (style: string) => {
    const { styles } = draft;
    const answers = { styles: styles.includes(style) ? styles.filter((other) => other !== style) : [...styles, style] };
    const next = { ...draft, ...answers };
    change(answers, { font: fontsFor(next, kit)[0], colors: colorsFor(next, kit)[0] });
  };
  return (
    <Page
      step="/tags"
      title="How should it feel?"
      hint={`Choose up to ${mostStyles} words.`}
      onNext={() => go('/filter', { compared: showsFonts(draft) ? 0 : 1 })}
      onSkip={go}
    >
      <Choices
        className="styles"
        legend="Words for your logo"
        choices={choices}
        chosen={draft.styles}
        onChoose={toggle}
        most={mostStyles}
        labels={false}
      />
    </Page>
  );
}

export function PurposeStep({ draft, change, go }: StepProps) {
  const { purposes } = useKit();
  const choices = Object.entries(purposes).map(([value, { title, layout }]) => ({
    value,
    label: title,
    picture: <Logo design={{ ...draft.design, layout }} />,
  }));
  return (
    <Page
      step="/purpose"
      title="Where will you use it?"
      hint="Each place has a layout that suits it."
      onNext={() => go('/lumo-templates')}
      onSkip={go}
    >
      <Choices
        className="logos"
        legend="Where you use it"
        choices={choices}
        chosen={[draft.purpose ?? '']}
        onChoose={(purpose) => change({ purpose }, { layout: purposes[purpose]!.layout })}
      />
    </Page>
  );
}
