import { Assets, Text } from '@vop/controls';
import { phone } from '@vop/platform';
import { useState } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { StateScreen, type StateScreenProps } from './StateScreen.tsx';

afterEach(async () => {
  vi.restoreAllMocks();
  await phone!.reset();
});

const contentView = <Text>[view]</Text>;
const actionItem = <Text>[item]</Text>;
const terms = <Text>[terms]</Text>;
const mainCta = { label: '[main]' };

it.each<[StateScreenProps, string]>([
  [{ title: 'Title', contentView }, 'Title[view]'],
  [{ title: 'Title', subtitle: '', contentView }, 'Title[view]'],
  [{ title: 'Title', subtitle: 'Subtitle', contentView }, 'TitleSubtitle'],
  [{ title: 'Title', actionItem, contentView }, 'Title[item]'],
  [{ title: 'Title', customContent: actionItem, mainCta }, '[item][main]'],
  [{ title: 'Title', mainCta, secondaryCta: { label: '[second]' }, disclaimer: terms }, 'Title[main][second][terms]'],
  [{ title: 'Title', mainCta, customAction: contentView, children: actionItem }, 'Title[view][item]'],
])('%o shows %s', async (props, text) => {
  const { container } = await render(<StateScreen {...props} />);
  expect(container.textContent).toBe(text);
});

function Steps() {
  const [step, setStep] = useState(1);
  return <StateScreen mainCta={{ label: `Step ${step}`, onPress: () => setStep(step + 1) }} />;
}

it('a button that replaces the pressed one can be pressed immediately', async () => {
  // Makes both presses happen at the same time.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  const { getByText } = await render(<Steps />);
  await getByText('Step 1').click();
  await getByText('Step 2').click();
  await expect.element(getByText('Step 3')).toBeVisible();
});

it('limits a remote picture to the width of the screen', async () => {
  const canvas = Object.assign(document.createElement('canvas'), { width: 780, height: 400 });
  const { container } = await render(<StateScreen imageSource={{ uri: canvas.toDataURL() }} />);
  const size = () => container.querySelector('img')?.parentElement?.getBoundingClientRect();
  await expect.poll(size).toMatchObject({ width: 390, height: 200 });
});

it.each([false, true])('scrolls on phones in landscape, without covering the buttons (cover: %s)', async (isCover) => {
  const { getByTestId, getByRole, getByText } = await render(
    <div style={{ display: 'flex', height: 120 }}>
      <StateScreen
        testID="page"
        withCoverImage={isCover}
        imageSource={isCover ? Assets.illustrations.coverPlaceholder : undefined}
        title="Title"
        mainCta={mainCta}
        disclaimer={terms}
      />
    </div>,
  );
  const overflow = () => getComputedStyle(getByTestId('page').element()).overflowY;
  expect(overflow()).toBe('visible');
  phone!.set({ isTablet: false, window: { width: 844, height: 390 } });
  await expect.poll(overflow).toBe('auto');
  const button = getByRole('button').element().getBoundingClientRect();
  expect(getByText('[terms]').element().getBoundingClientRect().top).toBeGreaterThanOrEqual(button.bottom);
});
