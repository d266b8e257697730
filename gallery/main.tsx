/*
 * Shows the gallery's outer page: a searchable list of components, a switch for each setting, and
 * an iframe with the phone. The URL's hash is the single source of truth. Links and switches only
 * change the hash, the `hashchange` event makes Gallery read it into its state, and an effect then
 * passes the component and settings on to the iframe's URL. That way, the back button and shared
 * links work without further code.
 */
import { createI18n } from '@vop/localization';
import { useEffect, useRef, useState } from 'react';
import { createRoot } from 'react-dom/client';
import { addressOf, readAddress } from './address.ts';
import { examples } from './examples.ts';
import './fonts.ts';
import { type Choice, switches } from './switches.ts';

interface SwitchProps {
  name: string;
  options: Readonly<Record<string, { label: string }>>;
  chosen?: string;
  onChoose(option: string): void;
}

/**
 * Without a choice in the URL, the first option appears as chosen, which matches the default in
 * `phoneSettings`.
 */
const Switch = ({ name, options, chosen = Object.keys(options)[0], onChoose }: SwitchProps) => (
  <label>
    {name}
    <select value={chosen} onChange={({ target }) => onChoose(target.value)}>
      {Object.entries(options).map(([option, { label }]) => (
        <option key={option} value={option}>
          {label}
        </option>
      ))}
    </select>
  </label>
);

const languages = Object.fromEntries(
  Object.entries(createI18n().getLanguagesList()).map(([code, { source }]) => [code, { label: source }]),
);

function ComponentList({ chosen, choice }: { chosen: string; choice: Choice }) {
  const [search, setSearch] = useState('');
  // Matches the folder too: "controls/r" finds "controls/RadioButton". An empty search finds
  // everything.
  const found = Object.keys(examples).filter((name) => name.toLowerCase().includes(search.trim().toLowerCase()));
  return (
    <nav aria-label="Components">
      <input
        type="search"
        aria-label="Search components"
        placeholder="Search"
        value={search}
        onChange={({ target }) => setSearch(target.value)}
        onKeyDown={({ key }) => {
          // Opens the first match. Without any match, Enter does nothing.
          if (key === 'Enter' && found[0]) location.hash = addressOf(found[0], choice);
        }}
      />
      {[...new Set(found.map((name) => name.split('/')[0]))].map((folder) => (
        <section key={folder} aria-label={folder}>
          <h2>{folder}</h2>
          <ul>
            {found
              .filter((name) => name.startsWith(`${folder}/`))
              .map((name) => (
                <li key={name}>
                  <a href={addressOf(name, choice)} aria-current={name === chosen ? 'page' : undefined}>
                    {name.split('/')[1]}
                  </a>
                </li>
              ))}
          </ul>
        </section>
      ))}
      <p role="status">{found.length === 0 && 'No component has this name.'}</p>
    </nav>
  );
}

function Gallery() {
  const [{ component, choice }, setAddress] = useState(readAddress);
  // `readAddress` returns a new `choice` object each time. As a string, equal settings compare as
  // equal, so they neither rerun the effect below nor replace the iframe.
  const settings = String(new URLSearchParams(choice));
  const phone = useRef<HTMLIFrameElement>(null);

  useEffect(() => {
    const follow = () => setAddress(readAddress());
    window.addEventListener('hashchange', follow);
    return () => window.removeEventListener('hashchange', follow);
  }, []);

  // If only the component changes, the iframe's URL differs just in its hash, so the phone page
  // doesn't reload but gets a `hashchange` event. If the settings change, React has already
  // mounted the new iframe and updated the ref when this runs.
  useEffect(() => {
    document.title = `${component} – Gallery`;
    // `replace` avoids a history entry for the iframe, so that the back button goes to the previous component.
    phone.current?.contentWindow?.location.replace(`phone.html?${settings}#${component}`);
  }, [component, settings]);

  // Keeps the other choices: with "direction=rtl" in place, choosing a tablet gives
  // "direction=rtl&size=tablet".
  const choose = (name: string) => (option: string) => {
    location.hash = addressOf(component, { ...choice, [name]: option });
  };

  return (
    <>
      <ComponentList chosen={component} choice={choice} />
      <main>
        <header>
          <h1>{component.split('/')[1]}</h1>
          {Object.entries({ ...switches, language: languages }).map(([name, options]) => (
            <Switch key={name} name={name} options={options} chosen={choice[name]} onChoose={choose(name)} />
          ))}
        </header>
        {/* New settings need a new iframe. One that is still loading would keep the old settings. */}
        <iframe key={settings} ref={phone} title="Phone" className={choice.size} />
      </main>
    </>
  );
}

createRoot(document.getElementById('root')!).render(<Gallery />);
