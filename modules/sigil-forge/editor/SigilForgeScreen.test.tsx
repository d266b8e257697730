/*
 * Checks that the editor drops a business that the user has lost. The test opens the screen with
 * one business, chooses it through a simple list screen, removes it from the engine's state and
 * chooses it again. The company name in the frame's URL shows what the editor was opened with.
 */
import { type Hosts, setHosts, startTestEngine } from '@vop/engine';
import { loadStrings } from '@vop/localization';
import { layout, screens } from '@vop/platform';
import { setupUiLibrary, Text } from '@vop/ui-lib';
import { useEffect } from 'react';
import { expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import { Maybe } from './Maybe.ts';
import { SigilForgeScreen } from './SigilForgeScreen.tsx';

it('opens the editor without the business if the user no longer has it', async () => {
  const { engineState } = startTestEngine({ methods: { 'core.getSignedInstance': async () => 'token' } });
  // The button that opens the list only appears if there is at least one business.
  engineState.__onAppStateChange({ businesses: { businesses: [{ businessId: 'shop', title: 'Cedar & Clay' }] } });
  // The browser only lets the test read the frame's URL if both have the same origin.
  setHosts({ web: location.origin } as Hosts);
  // There is no editor to load.
  vi.spyOn(globalThis, 'fetch').mockImplementation(async () => new Response());
  setupUiLibrary();
  await loadStrings();
  document.body.innerHTML = '<div id="phone" style="height: 100vh; display: flex"></div>';
  // Receives the screen's `onSelect` once the list is mounted, so the test can make a choice
  // without any list items.
  let choose = (_business: Maybe<string>) => {};
  screens.register('sigil-forge.SiteSwitcher', () => ({ onSelect }: { onSelect: typeof choose }) => {
    useEffect(() => {
      choose = onSelect;
    }, [onSelect]);
    return <Text>Your businesses</Text>;
  });
  screens.register('sigil-forge.SigilForge', () => SigilForgeScreen);
  screens.start('phone');
  await screens.setRoot(layout.screen('sigil-forge.SigilForge'));
  await page.getByRole('button', { name: 'Design for one of my businesses' }).click();
  await expect.element(page.getByText('Your businesses')).toBeVisible();

  const companyName = () => {
    // The result is undefined without a frame, but null if the frame's URL has no company name.
    // The last check therefore also proves that an editor is open.
    const editor = document.querySelector('iframe')?.contentWindow;
    return editor && new URLSearchParams(editor.location.search).get('companyName');
  };
  choose(Maybe.fromValue('shop'));
  await expect.poll(companyName).toBe('Cedar & Clay');
  engineState.__onAppStateChange({});
  // As the switcher does when it closes without a choice.
  choose(Maybe.fromValue('shop'));
  await expect.poll(companyName).toBeNull();
});
