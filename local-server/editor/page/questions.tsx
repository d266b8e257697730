/*
 * Asks for the name, trade, styles and purpose. Each answer goes to `change` at once, together
 * with the design fields that follow from it, so the logo already fits when `go` opens the next
 * step. The name step waits until the name is drawn, because the later steps read the lettering
 * without checking that it exists.
 */
import { useLayoutEffect, useRef } from 'react';
import { isName, isVisible } from '../design.ts';
import { fonts } from '../fonts.ts';
import { keysOf } from '../keysOf.ts';
import { purposes, styles, trades } from '../options.ts';
import { Choices } from './Choices.tsx';
import { colorsFor, fontsFor, type Style } from './draft.ts';
import { canContinueWith, missingLetters, useDrawnName, useLettering } from './drawnName.ts';
import { useKit } from './kit.ts';
import { Icon, Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { language, text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

/** The text "style-hint" mentions this number. */
const maxStyles = 3;

/** Returns a message if the name can't be used in a logo. */
function useNameProblem(name: string): string | undefined {
  const drawn = useDrawnName();
  // A name with nothing visible gets no message, because the user may not have typed yet. Missing
  // letters are only reported if the last answer was for exactly this name, so an old message
  // disappears as soon as the name changes.
  if (!isVisible(name)) return undefined;
  if (!isName(name)) return text('name-too-long');
  const missing = missingLetters(drawn, name);
  return missing && text('name-letters-missing', { letters: missing.join(' ') });
}

export function NameField({ draft, change }: StepProps) {
  const { name } = draft.design;
  const problem = useNameProblem(name);
  const field = useRef<HTMLInputElement>(null);
  // A pasted tab becomes a space. The language is saved with each name, because `useDrawing` sends
  // both to the server.
  const setName = (typed: string) => change({}, { name: typed.replaceAll('\t', ' '), language });

  // The user may have typed into the prerendered field before React took over.
  useLayoutEffect(() => {
    // Runs after every render, but usually finds the field equal to `name` and does nothing. That
    // check also keeps `change` from causing endless renders.
    const typed = field.current!.value;
    if (typed !== name) setName(typed);
  });

  return (
    <div>
      <label className="field">
        <span>{text('name-field-label')}</span>
        <input
          ref={field}
          value={name}
          onChange={({ target }) => setName(target.value)}
          placeholder={text('name-field-example')}
          autoComplete="organization"
          enterKeyHint="done"
          dir="auto"
          aria-describedby="name-problem"
          aria-invalid={problem !== undefined}
        />
      </label>
      <p className="problem" id="name-problem" role="status">
        {problem}
      </p>
    </div>
  );
}

export function NameStep(props: StepProps) {
  const { draft, go } = props;
  // `canContinueWith` can return "soon", so the user may press the button early, and the page
  // opens the next step once the name is drawn.
  return (
    <Page
      step=""
      title={text('name-title')}
      hint={text('name-hint')}
      className="naming"
      onNext={() => go('/industry')}
      canContinue={canContinueWith(useDrawnName(), draft.design.name)}
    >
      <NameField {...props} />
      <div className="sample">
        <Logo design={{ ...draft.design, layout: 'text' }} />
      </div>
    </Page>
  );
}

export function IndustryStep({ draft, change, go }: StepProps) {
  // The first icon of a trade is its picture here, and choosing the trade puts the same icon into
  // the logo.
  const choices = keysOf(trades).map((trade) => ({
    value: trade,
    label: text(`trade-${trade}`),
    picture: <Icon name={trades[trade][0]!} />,
  }));
  return (
    <Page step="/industry" title={text('trade-title')} hint={text('trade-hint')} onNext={() => go('/tags')} onSkip={go}>
      <Choices
        className="trades"
        legend={text('trade-title')}
        choices={choices}
        chosen={[draft.trade]}
        onChoose={(trade) => change({ trade }, { icon: trades[trade][0] })}
      />
    </Page>
  );
}

export function TagsStep({ draft, change, go }: StepProps) {
  const kit = useKit();
  const lettering = useLettering();
  // Each style is shown as its own name, written in the first font of its list.
  const choices = keysOf(styles).map((style) => ({
    value: style,
    label: text(`style-${style}`),
    picture: (
      <span
        aria-hidden="true"
        style={{ fontFamily: `${fonts[styles[style].fonts[0]!].family}, Manrope Variable, sans-serif` }}
      >
        {text(`style-${style}`)}
      </span>
    ),
  }));
  const toggle = (style: Style) => {
    const chosen = draft.styles.includes(style)
      ? draft.styles.filter((other) => other !== style)
      : [...draft.styles, style];
    // `draft` still has the old styles until the next render, so the font and colors are chosen
    // from a copy with the new ones.
    const next = { ...draft, styles: chosen };
    // Takes the best match of each list. If two chosen styles list three fonts each, a font that
    // is first in one and last in the other gets 3 + 1 = 4 points, and one that is only second in
    // one list gets 2. The business's own colors come first whatever the styles are.
    change({ styles: chosen }, { font: fontsFor(next, lettering)[0], colors: colorsFor(next, kit)[0] });
  };
  // Several fonts can look the same for a name. If just one look remains, there is nothing to
  // compare, and the next step starts with the colors.
  const fontsDiffer = fontsFor(draft, lettering).length > 1;
  return (
    <Page
      step="/tags"
      title={text('style-title')}
      hint={text('style-hint')}
      onNext={() => go(fontsDiffer ? '/filter' : '/filter#colors')}
      onSkip={go}
    >
      <Choices
        className="styles"
        legend={text('style-title')}
        choices={choices}
        chosen={draft.styles}
        onChoose={toggle}
        max={maxStyles}
        labels={false}
      />
    </Page>
  );
}

export function PurposeStep({ draft, change, go }: StepProps) {
  // Each picture is the user's current logo in the layout that the purpose stands for. Choosing
  // the purpose saves that same layout.
  const choices = keysOf(purposes).map((purpose) => ({
    value: purpose,
    label: text(`purpose-${purpose}`),
    picture: <Logo design={{ ...draft.design, layout: purposes[purpose] }} />,
  }));
  return (
    <Page
      step="/purpose"
      title={text('purpose-title')}
      hint={text('purpose-hint')}
      onNext={() => go('/lumo-templates')}
      onSkip={go}
    >
      <Choices
        className="logos"
        legend={text('purpose-title')}
        choices={choices}
        chosen={[draft.purpose]}
        onChoose={(purpose) => change({ purpose }, { layout: purposes[purpose] })}
      />
    </Page>
  );
}
