import { createI18n, Formatters } from '@vop/localization';
import { device, InsetsContext, phone, startPhone } from '@vop/platform';
import { Constants, setupUiLibrary, ThemeManager } from '@vop/ui-lib';
import { Component, type ReactNode } from 'react';
import { createRoot } from 'react-dom/client';
import { View } from 'react-native';
import { examples } from './examples.ts';
import './fonts.ts';
import { type Choice, phoneSettings } from './switches.ts';

// The URL's query contains the phone's settings, and its hash the component to show.

const choice: Choice = Object.fromEntries(new URLSearchParams(location.search));
phone?.set(phoneSettings(choice));
document.body.className = choice.size ?? 'phone';
startPhone({
  kind: 'gallery',
  bundleId: 'com.vop.gallery',
  version: '1.0.0',
  buildNumber: '1',
  providers: '/providers',
  mailApp: 'https://mail.example/',
  googleClientId: { android: 'gallery', ios: 'gallery' },
});
setupUiLibrary();
ThemeManager.setItem('themes', {
  bakery: { primaryColor: '#bd317c' },
  yellow: { primaryColor: '#ffe066' },
  mint: { primaryColor: '#98f5c9' },
  orange: { primaryColor: '#ff8800' },
  night: { primaryColor: '#0b1a33' },
});
Formatters.setLocale(await createI18n().__init(device.locale));

/** "WithoutLabel" becomes "Without label". */
const words = (name: string) => name.replace(/(?<=.)[A-Z]/g, (letter) => ` ${letter.toLowerCase()}`);

/** An error boundary, so that one broken example doesn't affect the others. */
class Frame extends Component<{ children: ReactNode }, { error?: unknown }> {
  override state: { error?: unknown } = {};
  static getDerivedStateFromError = (error: unknown) => ({ error });

  override render() {
    const { error } = this.state;
    return <div className="frame">{error ? <p className="broken">{String(error)}</p> : this.props.children}</div>;
  }
}

/** An example is somewhere in the middle of the page. Only dialogs and whole screens reach the edges of the phone. */
const noInsets = { top: 0, bottom: 0, left: 0, right: 0 };

const root = createRoot(document.body);

async function show() {
  const component = location.hash.slice(1);
  const states = await examples[component]?.();
  if (component !== location.hash.slice(1)) return;
  const dir = device.isRTL ? 'rtl' : 'ltr';
  // A page's margins on a tablet. Some components extend over them.
  const paddingInline = Constants.isTablet ? Constants.getTabletMargins() : undefined;
  root.render(
    <View key={component + dir} {...{ dir }} style={{ display: 'contents' }}>
      <main aria-label={`${component} ${dir}`}>
        {Object.entries(states ?? {}).map(([name, State]) => (
          <section key={name} id={name} style={{ paddingInline }}>
            <h2 dir="ltr">{words(name)}</h2>
            <Frame>
              <InsetsContext value={noInsets}>
                <State />
              </InsetsContext>
            </Frame>
          </section>
        ))}
      </main>
    </View>,
  );
}

const update = () => void show().catch(console.error);
window.addEventListener('hashchange', update);
device.subscribe(update);
update();

// For the console and for the gallery's test.
Object.assign(window, {
  findFaults: async (root = document.body) => (await import('./checks/findFaults.ts')).findFaults(root),
});
