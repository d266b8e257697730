/*
 * Renders the theme and tablet views in a browser and checks what their children get to see. One
 * test follows the theme id through nested contexts, the other the side margins before and after
 * the phone turns into a tablet.
 */
import { Text, ThemeContext, ThemeManager } from '@vop/controls';
import { phone } from '@vop/platform';
import { useContext } from 'react';
import { afterEach, expect, it } from 'vitest';
import { render } from 'vitest-browser-react';
import '../preview.ts';
import { TabletView } from './TabletView.tsx';
import { ThemeView } from './ThemeView.tsx';

afterEach(() => phone?.reset());

/**
 * Makes the theme id of the surrounding context visible as text.
 */
const Scope = ({ testID }: { testID: string }) => (
  <Text testID={testID}>{useContext(ThemeContext).themeId ?? 'none'}</Text>
);

it('passes its business on to its children, and only changes it if the colors change', async () => {
  // b2 and b3 share a colour on purpose; the last step below relies on it.
  ThemeManager.setItem('themes', {
    b1: { primaryColor: 'red' },
    b2: { primaryColor: 'blue' },
    b3: { primaryColor: 'blue' },
  });
  const tree = (inner?: string) => (
    <>
      <Scope testID="outside" />
      <ThemeView themeId="b1">
        <ThemeView themeId={inner} useTabletView>
          <Scope testID="inside" />
        </ThemeView>
      </ThemeView>
    </>
  );
  // The inner view has no id of its own yet, so its child sees b1 from the outer one.
  const { getByTestId, rerender } = await render(tree());
  await expect.element(getByTestId('outside')).toHaveTextContent('none');
  const inside = getByTestId('inside');
  await expect.element(inside).toHaveTextContent('b1');
  await rerender(tree('b2'));
  await expect.element(inside).toHaveTextContent('b2');
  await rerender(tree('b3'));
  // Going from b2 to b3 leaves the colour blue, so the context keeps its old value and the
  // children needn't render again.
  await expect.element(inside).toHaveTextContent('b2');
});

it('handles the side margins of a tablet', async () => {
  // A function, because React skips an element that is identical to the one rendered before.
  const views = () => (
    <>
      <TabletView testID="full" />
      <TabletView testID="padded" fullWidth={false} />
    </>
  );
  const { getByTestId, rerender } = await render(views());
  await expect.element(getByTestId('padded')).toHaveStyle({ paddingLeft: '0px' });
  phone?.set({ isTablet: true, window: { width: 800, height: 1200 } });
  await rerender(views());
  // The full view cancels the margin of 60 to reach the screen's edge, while the padded one keeps
  // its content inside it.
  await expect.element(getByTestId('full')).toHaveStyle({ width: '800px', marginLeft: '-60px' });
  await expect.element(getByTestId('padded')).toHaveStyle({ paddingLeft: '60px', paddingRight: '60px' });
});
