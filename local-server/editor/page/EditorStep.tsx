import { type KeyboardEvent, type ReactNode, useState } from 'react';
import { icons, type Layout, type LogoDesign, layouts, parseDesign } from '../design.ts';
import type { Font } from '../fonts.ts';
import { Choices } from './Choices.tsx';
import { colorsOf, iconsFor } from './draft.ts';
import { useKit } from './kit.ts';
import { Icon, Logo } from './Logo.tsx';
import { Page } from './Page.tsx';
import { NameField } from './questions.tsx';
import type { StepProps } from './useSteps.ts';

/** A chosen icon must be seen, and none must leave no gap. */
function layoutFor(icon: string, layout: Layout): Layout {
  if (layout === 'badge') return layout;
  if (!icon) return 'text';
  return layout === 'text' ? 'stack' : layout;
}

function IconPanel({ draft, change }: StepProps) {
  const kit = useKit();
  const choices = [
    { value: '', label: 'No icon', picture: <span aria-hidden="true">None</span> },
    ...iconsFor(draft, kit).map((icon) => ({ value: icon, label: icons[icon], picture: <Icon name={icon} /> })),
  ];
  return (
    <Choices
      className="icons"
      legend="Icon"
      choices={choices}
      chosen={[draft.design.icon]}
      onChoose={(icon) => change({}, { icon, layout: layoutFor(icon, draft.design.layout) })}
      labels={false}
    />
  );
}

function FontPanel({ draft: { design }, change }: StepProps) {
  const { fonts } = useKit();
  const choices = Object.entries(fonts).map(([font, label]) => ({
    value: font as Font,
    label,
    picture: <Logo design={{ ...design, font: font as Font }} />,
  }));
  return (
    <Choices
      className="logos"
      legend="Font"
      choices={choices}
      chosen={[design.font]}
      onChoose={(font) => change({}, { font })}
    />
  );
}

const colorNames = { ink: 'Name', accent: 'Accent', paper: 'Background' };

function ColorPanel({ draft: { design }, change }: StepProps) {
  const { colorSets } = useKit();
  const { colors } = design;
  const parts = Object.keys(colorNames) as (keyof typeof colorNames)[];
  const choices = Object.entries(colorSets).map(([value, set]) => ({
    value,
    label: set.title,
    picture: (
      <span className="swatch" style={{ background: set.paper, color: set.ink }} aria-hidden="true">
        Aa
        <i style={{ background: set.accent }} />
      </span>
    ),
  }));
  const chosen = Object.keys(colorSets).filter((key) => parts.every((part) => colorSets[key]![part] === colors[part]));
  return (
    <>
      <Choices
        className="swatches"
        legend="Color set"
        choices={choices}
        chosen={chosen}
        onChoose={(key) => change({}, { colors: colorsOf(colorSets[key]!) })}
        labels={false}
      />
      <div className="colors">
        {parts.map((part) => (
          <label key={part}>
            <input
              type="color"
              value={colors[part]}
              onChange={({ target }) => change({}, { colors: { ...colors, [part]: target.value } })}
            />
            {colorNames[part]}
          </label>
        ))}
      </div>
    </>
  );
}

function LayoutPanel({ draft, change }: StepProps) {
  const kit = useKit();
  const { design } = draft;
  const inLayout = (layout: Layout): LogoDesign => {
    const needsIcon = layout === 'row' || layout === 'stack';
    return { ...design, layout, icon: design.icon || (needsIcon ? iconsFor(draft, kit)[0]! : '') };
  };
  const choices = Object.entries(layouts).map(([layout, label]) => ({
    value: layout as Layout,
    label,
    picture: <Logo design={inLayout(layout as Layout)} />,
  }));
  return (
    <Choices
      className="logos"
      legend="Layout"
      choices={choices}
      chosen={[design.layout]}
      onChoose={(layout) => change({}, inLayout(layout))}
    />
  );
}

const panels: [title: string, Panel: (props: StepProps) => ReactNode][] = [
  ['Name', NameField],
  ['Icon', IconPanel],
  ['Font', FontPanel],
  ['Colors', ColorPanel],
  ['Layout', LayoutPanel],
];

export function EditorStep(props: StepProps) {
  const { draft, go } = props;
  const [opened, setOpened] = useState(1);
  const [title, Panel] = panels[opened]!;

  const moveByKey = (event: KeyboardEvent<HTMLDivElement>) => {
    const by = { ArrowLeft: -1, ArrowRight: 1 }[event.key];
    if (!by) return;
    const next = (opened + by + panels.length) % panels.length;
    setOpened(next);
    (event.currentTarget.children[next] as HTMLElement).focus();
  };

  return (
    <Page
      step="/lumo-editor"
      title="Make it yours"
      className="editor"
      next="Preview"
      onNext={() => go('/prepremium')}
      canGoOn={parseDesign(draft.design) !== undefined}
    >
      <Logo design={draft.design} label={`Logo: ${draft.design.name}`} />
      <div className="tabs" role="tablist" aria-label="What to change" onKeyDown={moveByKey}>
        {panels.map(([name], index) => (
          <button
            key={name}
            type="button"
            role="tab"
            id={`tab-${name}`}
            aria-selected={index === opened}
            aria-controls="panel"
            tabIndex={index === opened ? 0 : -1}
            onClick={() => setOpened(index)}
          >
            {name}
          </button>
        ))}
      </div>
      <div className="panel" id="panel" role="tabpanel" aria-labelledby={`tab-${title}`}>
        <Panel {...props} />
      </div>
    </Page>
  );
}
