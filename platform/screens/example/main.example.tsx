/**
 * A demo of stacks, tabs, modals and overlays:
 * `npx vite --config platform/screens/example/vite.config.ts`, then open `/`, `/?os=ios` or `/?os=ios&rtl`.
 */

import { type ReactNode, useState } from 'react';
import { Pressable, ScrollView, StyleSheet, Text, TextInput, View } from 'react-native';
import house from '../../../ui-lib/assets/lucide/house.svg';
import search from '../../../ui-lib/assets/lucide/search.svg';
import settings from '../../../ui-lib/assets/lucide/settings.svg';
import x from '../../../ui-lib/assets/lucide/x.svg';
import { phone } from '../../phone.ts';
import { WebView } from '../../views/WebView.tsx';
import { layout, lazyScreen, type ScreenComponent, screens } from '../index.ts';

/** Vite's types say that an imported picture is a URL. Here it is a number, as in React Native. */
const picture = (imported: unknown) => imported as number;

interface ScreenProps {
  componentId: string;
  /**
   * Screens opened without `passProps`, such as the first one of each tab, don't have it and count
   * as level 1.
   */
  level?: number;
}

const Row = ({ title, note, onPress }: { title: string; note?: string; onPress(): void }) => (
  <Pressable role="button" onPress={onPress} style={({ pressed }) => [styles.row, pressed && styles.pressed]}>
    <Text style={styles.rowTitle}>{title}</Text>
    {note && <Text style={styles.note}>{note}</Text>}
  </Pressable>
);

const Page = ({ children }: { children: ReactNode }) => <ScrollView style={styles.page}>{children}</ScrollView>;

function Home({ componentId, level = 1 }: ScreenProps) {
  // Passes the level on, so each screen knows its depth without asking the stack: from level 1,
  // the next screen gets `level: 2`.
  const push = (name: string, title: string) =>
    screens.push(
      componentId,
      layout.screen(name, { passProps: { level: level + 1 }, options: { topBar: { title: { text: title } } } }),
    );
  // The rows cover the cases that are hard to see in a real app: a title that has to be cut off,
  // code that arrives late, a name without a component. The screen without tabs gets no level, so
  // it starts at 1 again. The other root has two screens from the beginning, so Home opens with a
  // back button that leads to Form.
  return (
    <Page>
      <Row title="Next screen" note={`You are on level ${level}`} onPress={() => push('Home', `Level ${level + 1}`)} />
      <Row
        title="Slow screen"
        note="Its code takes a second"
        onPress={() => push('Slow', 'A title that is far too long for the top bar of a phone')}
      />
      <Row title="Missing screen" note="It isn't registered" onPress={() => push('Missing', 'Missing')} />
      <Row
        title="Screen without tabs"
        onPress={() =>
          screens.push(componentId, layout.screen('Home', { options: { bottomTabs: { visible: false } } }))
        }
      />
      <Row title="Web pages" onPress={() => push('Web', 'Web pages')} />
      <Row title="Modal" onPress={() => screens.showModal(layout.stack([layout.screen('Form')]))} />
      <Row title="Overlay" note="For two seconds" onPress={showNote} />
      <Row
        title="Another root"
        onPress={() => screens.setRoot(layout.stack([layout.screen('Form'), layout.screen('Home')]))}
      />
    </Page>
  );
}
Home.options = { topBar: { title: { text: 'Home' }, rightButtons: [{ id: 'search', icon: picture(search) }] } };

const Web = () => <WebView source={{ uri: 'page.html' }} style={{ flex: 1 }} />;

function Form({ componentId }: ScreenProps) {
  const [name, setName] = useState('');
  return (
    <Page>
      <TextInput autoFocus placeholder="Name" value={name} onChangeText={setName} style={styles.field} />
      <Row title="Next screen" onPress={() => screens.push(componentId, layout.screen('Home'))} />
      <Row title="Overlay" note="For two seconds" onPress={showNote} />
    </Page>
  );
}
// Nothing here handles `dismiss`. In a modal, pressButton then closes it, as it does for any left
// button without a handler. In the stack of a root, the button has no such effect.
Form.options = { topBar: { title: { text: 'New business' }, leftButtons: [{ id: 'dismiss', icon: picture(x) }] } };

/**
 * The id is known only once the overlay call has resolved, so the two seconds start then. Each
 * call keeps its own id, so a second note doesn't remove the first one early.
 */
async function showNote() {
  // Without this, the overlay would catch all touches on the screen, not just those on the card,
  // for as long as it is shown.
  const id = await screens.showOverlay(
    layout.screen('Note', { options: { overlay: { interceptTouchOutside: false } } }),
  );
  setTimeout(() => screens.dismissOverlay(id), 2000);
}

const Note = () => (
  <View style={styles.card}>
    <Text style={styles.rowTitle}>Your logo is ready</Text>
    <Text style={styles.note}>Tap to have a look</Text>
  </View>
);

const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: '#f4f5f7' },
  row: { backgroundColor: '#ffffff', paddingHorizontal: 16, paddingVertical: 14, marginBottom: 1 },
  pressed: { backgroundColor: '#eef1f5' },
  rowTitle: { fontSize: 16, color: '#1d2129', textAlign: 'start' as 'auto' },
  note: { fontSize: 13, color: '#667085', marginTop: 2, textAlign: 'start' as 'auto' },
  field: { backgroundColor: '#ffffff', fontSize: 16, padding: 16, marginVertical: 16 },
  card: {
    margin: 12,
    padding: 16,
    borderRadius: 12,
    backgroundColor: '#ffffff',
    boxShadow: '0 4px 16px rgb(0 0 0 / 20%)',
  },
});

/**
 * The delay starts when lazyScreen calls the loader, and the promise then resolves to the
 * component itself.
 */
const later = (component: ScreenComponent) =>
  lazyScreen(() => new Promise((done) => setTimeout(() => done(component), 1000)));

// The keys are the names that layout.screen refers to. `Slow` is Home behind a delay, so it shows
// the same rows and continues the count of levels. `Missing` must stay out of this list, or its
// row would no longer show what happens to an unknown name.
for (const [name, component] of Object.entries({ Home, Web, Form, Note, Slow: later(Home) })) {
  screens.register(name, () => component);
}

const params = new URLSearchParams(location.search);
// Any `os` other than exactly `ios` means Android, and `rtl` needs no value. The insets imitate a
// phone's status bar and bottom edge, which a browser window on a desktop doesn't have. They are
// set before the start, so that the first drawing already uses them.
phone?.set({
  os: params.get('os') === 'ios' ? 'ios' : 'android',
  isRTL: params.has('rtl'),
  insets: { top: 24, bottom: 16, left: 0, right: 0 },
});

// Added before `start`, so that the listener is in place whenever the launch is reported.
screens.onLaunched(() => {
  // Each call makes a new stack with its own Home, so the tabs keep separate histories. TabBar
  // uses the color for both the icon and the text of the selected tab.
  const tab = (text: string, icon: number) =>
    layout.stack([layout.screen('Home')], { options: { bottomTab: { text, icon, selectedIconColor: '#1f6feb' } } });
  screens.setRoot(layout.tabs([tab('Home', picture(house)), tab('Settings', picture(settings))])).catch(console.error);
});
screens.start('root');
