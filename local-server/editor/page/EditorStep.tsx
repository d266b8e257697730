/*
 * The editor's main screen: the logo on top, and below it tabs whose panels each change one aspect
 * of the design. The panels hold no design of their own. They read it from `draft` and hand
 * changes to `change`, whose second argument takes the changed parts of the design, and the logo
 * is drawn again from the new draft. Cards for fonts and layouts show the user's own logo with
 * just that choice applied.
 */
import { type KeyboardEvent, type ReactNode, useState } from 'react';
import { iconIn, type Layout, type LogoDesign, layoutFor, layouts } from '../design.ts';
import { keysOf } from '../keysOf.ts';
import { Choices } from './Choices.tsx';
import { colorParts, fontsFor, iconsFor, matchingColorSets } from './draft.ts';
import { canContinueWith, useDrawnName, useLettering } from './drawnName.ts';
import { useKit } from './kit.ts';
import { Icon, Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { NameField } from './questions.tsx';
import { text } from './texts/index.ts';
import type { StepProps } from './useSteps.ts';

function IconPanel({ draft, change }: StepProps) {
  const none = <span aria-hidden="true">{text('icon-none')}</span>;
  // The empty string is the value for "no icon", in the choices as in the design.
  const choices = [
    { value: '' as const, label: text('icon-none-label'), picture: none },
    ...iconsFor(draft).map((icon) => ({ value: icon, label: text(`icon-${icon}`), picture: <Icon name={icon} /> })),
  ];
  // Icon and layout change together, because a layout may not suit a logo that gains or loses its
  // icon. `layoutFor` gets the current layout and whether there is an icon now.
  return (
    <Choices
      className="icons"
      legend={text('tab-icon')}
      choices={choices}
      chosen={[draft.design.icon]}
      onChoose={(icon) => change({}, { icon, layout: layoutFor(icon !== '', draft.design.layout) })}
      labels={false}
    />
  );
}

function FontPanel({ draft, change }: StepProps) {
  const { design } = draft;
  const lettering = useLettering();
  const choices = keysOf(lettering.looks).map((font) => ({
    value: font,
    label: text(`font-${font}`),
    picture: <Logo design={{ ...design, font }} />,
  }));
  // `lookOf` leads from the design's font to the card that stands for it, as that font needn't
  // have a card of its own.
  return (
    <Choices
      className="logos"
      legend={text('tab-font')}
      choices={choices}
      chosen={[lettering.lookOf[design.font]]}
      onChoose={(font) => change({}, { font })}
    />
  );
}

const Swatch = ({ colors: { ink, accent, paper } }: Pick<LogoDesign, 'colors'>) => (
  <span className="swatch" style={{ background: paper, color: ink }} aria-hidden="true">
    Aa
    <i style={{ background: accent }} />
  </span>
);

function ColorPanel({ draft: { design }, change }: StepProps) {
  const kit = useKit();
  const { colorSets } = kit;
  const { colors } = design;
  const choices = keysOf(colorSets).map((key) => ({
    value: key,
    label: text(`color-set-${key}`),
    picture: <Swatch colors={colorSets[key]!} />,
  }));
  // A click on a swatch replaces all three colors, an input only one. The other two are copied,
  // because `colors` is handed over as a whole: after "Clay", the accent `#123456` leaves the ink
  // `#36231a` and the paper `#f9eee1`.
  return (
    <>
      <Choices
        className="swatches"
        legend={text('color-sets-label')}
        choices={choices}
        chosen={matchingColorSets(colors, kit)}
        onChoose={(key) => change({}, { colors: colorSets[key] })}
        labels={false}
      />
      <div className="colors">
        {colorParts.map((part) => (
          <label key={part}>
            <input
              type="color"
              value={colors[part]}
              onChange={({ target }) => change({}, { colors: { ...colors, [part]: target.value } })}
            />
            {text(`color-${part}`)}
          </label>
        ))}
      </div>
    </>
  );
}

function LayoutPanel({ draft, change }: StepProps) {
  const { design } = draft;
  // Used for the picture and for the choice, so that a click gives exactly the logo on the card.
  // An icon in the design is kept. If there is none, a layout that needs one gets the first of
  // `iconsFor`, and the others stay without.
  const inLayout = (layout: Layout): LogoDesign => ({
    ...design,
    layout,
    icon: design.icon || (iconIn[layout] === 'needed' ? iconsFor(draft)[0]! : ''),
  });
  const choices = layouts.map((layout) => ({
    value: layout,
    label: text(`layout-${layout}`),
    picture: <Logo design={inLayout(layout)} />,
  }));
  return (
    <Choices
      className="logos"
      legend={text('tab-layout')}
      choices={choices}
      chosen={[design.layout]}
      onChoose={(layout) => change({}, inLayout(layout))}
    />
  );
}

/**
 * The keys also name the tabs' texts and element ids, and their order is that of the tabs.
 */
const panels = {
  name: NameField,
  icon: IconPanel,
  font: FontPanel,
  colors: ColorPanel,
  layout: LayoutPanel,
} satisfies Record<string, (props: StepProps) => ReactNode>;

type Tab = keyof typeof panels;

export function EditorStep(props: StepProps) {
  const { draft, go } = props;
  // Only the first render decides which tab is open. A name that becomes impossible to draw later
  // doesn't switch the tab.
  const [opened, setOpened] = useState<Tab>(useDrawnName().missing ? 'name' : 'icon');
  const hasFonts = fontsFor(draft, useLettering()).length > 1;
  // With a single font there is nothing to choose, so its tab is left out.
  const tabs = keysOf(panels).filter((tab) => tab !== 'font' || hasFonts);
  const Panel = panels[opened];

  const moveByKey = (event: KeyboardEvent<HTMLDivElement>) => {
    const offset = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!offset) return;
    // In a page written from right to left the next tab is on the left, so the arrows swap their
    // meaning.
    const forward = document.dir === 'rtl' ? -offset : offset;
    // Adding the length keeps the sum from being negative. With five tabs, going back from the
    // first gives (0 - 1 + 5) % 5 = 4, the last, and going on from the last gives (4 + 1 + 5) % 5
    // = 0.
    const next = (tabs.indexOf(opened) + forward + tabs.length) % tabs.length;
    setOpened(tabs[next]!);
    // The buttons are the only children of the tab list and in the order of `tabs`, so the index
    // fits both. Focus works although the button still has the `tabIndex` -1 at this moment.
    (event.currentTarget.children[next] as HTMLElement).focus();
  };

  // Only the open tab can be reached with the Tab key, the others with the arrows.
  return (
    <Page
      step="/lumo-editor"
      title={text('editor-title')}
      className="editor"
      next={text('preview-button')}
      onNext={() => go('/prepremium')}
      canContinue={canContinueWith(useDrawnName(), draft.design.name)}
    >
      <Logo design={draft.design} label={text('logo-label', { name: draft.design.name })} />
      <div className="tabs" role="tablist" aria-label={text('editor-tabs-label')} onKeyDown={moveByKey}>
        {tabs.map((tab) => (
          <button
            key={tab}
            type="button"
            role="tab"
            id={`tab-${tab}`}
            aria-selected={tab === opened}
            aria-controls="panel"
            tabIndex={tab === opened ? 0 : -1}
            onClick={() => setOpened(tab)}
          >
            {text(`tab-${tab}`)}
          </button>
        ))}
      </div>
      <div className="panel" id="panel" role="tabpanel" aria-labelledby={`tab-${opened}`}>
        <Panel {...props} />
      </div>
    </Page>
  );
}
