/*
 * Tests `StateScreen` in a real browser: which content wins when several props compete, how
 * buttons react to being replaced or disabled, how remote pictures get their size, and how the
 * page shares out its height. Layout tests wrap the page in a flex container of fixed height,
 * which it has to fill. `phone` simulates the device, so that a test can change window, insets and
 * device type.
 */
import { Assets, Colors, Image, Text, View } from '@vop/controls';
import { phone } from '@vop/platform';
import { useState } from 'react';
import { afterEach, expect, it, vi } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { StateScreen, type StateScreenProps } from './StateScreen.tsx';

// A frozen clock, a mocked `getSize` or a landscape window would otherwise leak into the next
// test.
afterEach(async () => {
  vi.restoreAllMocks();
  await phone!.reset();
});

/**
 * The brackets keep the parts apart in the joined text that the first test compares.
 */
const contentView = <Text>[view]</Text>;
const actionItem = <Text>[item]</Text>;
const terms = <Text>[terms]</Text>;
const mainCta = { label: '[main]' };

// `textContent` joins all texts in document order, so each string checks what is shown, what is
// left out and the order. An empty subtitle counts as none, `customContent` leaves the buttons in
// place, and `children` follow them.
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

/**
 * Each press changes the label, which `StateActions` uses as the key, so every step gets a button
 * of its own.
 */
function Steps() {
  const [step, setStep] = useState(1);
  return <StateScreen mainCta={{ label: `Step ${step}`, onPress: () => setStep(step + 1) }} />;
}

it('a button that replaces the pressed one can be pressed immediately', async () => {
  // Makes both presses happen at the same time.
  vi.spyOn(Date, 'now').mockReturnValue(Date.now());
  const { getByText } = await render(<Steps />);
  await getByText('Step 1').click();
  // No time has passed since the first press, so a reused button would still ignore this one. It
  // only counts because the new label created a new button.
  await getByText('Step 2').click();
  await expect.element(getByText('Step 3')).toBeVisible();
});

it('a disabled main button keeps its readable label on a dark page', async () => {
  const { getByText } = await render(
    <StateScreen.Actions backgroundColor={Colors.primary} mainCta={{ ...mainCta, disabled: true }} />,
  );
  // On a dark page, an enabled main button turns white with a dark label. A disabled one must be
  // left out of that, and keep its white label on gray.
  expect(getComputedStyle(getByText('[main]').element()).color).toBe('rgb(255, 255, 255)');
});

it('limits a remote picture to the width of the screen', async () => {
  // Twice as wide as the screen of 390. The width is cut to 390, and the height follows as 390 *
  // 400 / 780 = 200.
  const canvas = Object.assign(document.createElement('canvas'), { width: 780, height: 400 });
  const { container } = await render(<StateScreen imageSource={{ uri: canvas.toDataURL() }} />);
  // Measures the element around the `img`. The size has to be polled, as it is only known after
  // the picture has loaded and been measured.
  const size = () => container.querySelector('img')?.parentElement?.getBoundingClientRect();
  await expect.poll(size).toMatchObject({ width: 390, height: 200 });
});

it('ignores the size of a picture that has been replaced', async () => {
  // Collects the callbacks instead of calling them, so that the test decides when and in which
  // order the sizes arrive.
  const answers: Parameters<typeof Image.getSize>[1][] = [];
  vi.spyOn(Image, 'getSize').mockImplementation((_uri, answer) => void answers.push(answer));
  const picture = (color: string) => {
    // The color makes the two URIs differ. They have to be loadable pictures, because the size is
    // only requested after `onLoad`.
    const svg = `<svg xmlns="http://www.w3.org/2000/svg" width="9" height="9"><rect width="9" height="9" fill="${color}"/></svg>`;
    return <StateScreen imageSource={{ uri: `data:image/svg+xml,${encodeURIComponent(svg)}` }} />;
  };
  const { container, rerender } = await render(picture('red'));
  // The first request must be under way before the picture is replaced, or there would be no
  // outdated answer to ignore.
  await expect.poll(() => answers).toHaveLength(1);
  await rerender(picture('blue'));
  await expect.poll(() => answers).toHaveLength(2);
  // The current picture is answered first and the replaced one last. If the late answer counted,
  // the size would end up as 90 by 90.
  answers[1]!(30, 20);
  answers[0]!(90, 90);
  const size = () => container.querySelector('img')?.parentElement?.getBoundingClientRect();
  await expect.poll(size).toMatchObject({ width: 30, height: 20 });
});

it.each<[string, StateScreenProps]>([
  ['a picture', { imageSource: Assets.illustrations.emptyStateGeneral }],
  ['a cover', { imageSource: Assets.illustrations.coverPlaceholder, withCoverImage: true }],
])('makes room for a long disclaimer below %s', async (_name, props) => {
  const { getByText, getByTestId } = await render(
    <div style={{ display: 'flex', width: 360, height: 480 }}>
      <StateScreen
        {...props}
        title="Title"
        subtitle="Subtitle"
        mainCta={mainCta}
        secondaryCta={{ label: '[second]' }}
        disclaimer={<View testID="terms" style={{ height: 100 }} />}
      />
    </div>,
  );
  const { top, bottom } = getByTestId('terms').element().getBoundingClientRect();
  // The disclaimer must end exactly at the container's height of 480, so it is neither pushed out
  // nor left floating above the end.
  expect(bottom).toBe(480);
  // The last button may touch the disclaimer but not overlap it, so the content above has to make
  // do with the remaining 380.
  expect(getByText('[second]').element().getBoundingClientRect().bottom).toBeLessThanOrEqual(top);
});

it('children can fill the page down to the disclaimer', async () => {
  const { getByTestId } = await render(
    <div style={{ display: 'flex', height: 480 }}>
      <StateScreen alignTop title="Title" disclaimer={<View testID="terms" style={{ height: 20 }} />}>
        <View testID="child" style={{ flex: 1 }} />
      </StateScreen>
    </div>,
  );
  // The disclaimer takes 20 of the 480, which leaves 460 as the lower edge of a child that fills
  // the rest.
  expect(getByTestId('child').element().getBoundingClientRect().bottom).toBe(460);
});

it.each([false, true])('scrolls on phones in landscape, clear of buttons and notch (cover: %s)', async (isCover) => {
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
  // Checked before the device changes, to show that the page doesn't scroll by default and that it
  // reacts to the change while mounted.
  expect(overflow()).toBe('visible');
  // Insets at the sides only, as on a phone with a notch that is held sideways.
  const insets = { top: 0, bottom: 0, left: 47, right: 47 };
  phone!.set({ isTablet: false, window: { width: 844, height: 390 }, insets });
  await expect.poll(overflow).toBe('auto');
  const button = getByRole('button').element().getBoundingClientRect();
  const { top, left } = getByText('[terms]').element().getBoundingClientRect();
  // The container of 120 is too low for the content. The disclaimer must follow the button in the
  // scrolled content instead of covering it.
  expect(top).toBeGreaterThanOrEqual(button.bottom);
  expect(left).toBe(insets.left);
});

it('a cover keeps its height on phones in landscape', async () => {
  // Set before rendering, so the page starts out in landscape.
  phone!.set({ isTablet: false, window: { width: 844, height: 390 } });
  const { getByText } = await render(
    <div style={{ display: 'flex', height: 300 }}>
      <StateScreen
        withCoverImage
        imageSource={Assets.illustrations.coverPlaceholder}
        title="Title"
        subtitle="Subtitle"
        mainCta={mainCta}
        secondaryCta={{ label: '[second]' }}
      />
    </div>,
  );
  // The title starts no higher than 150, half of the container's 300, so the cover above it wasn't
  // squeezed. `exact` is needed because "Subtitle" would match as well.
  expect(getByText('Title', { exact: true }).element().getBoundingClientRect().top).toBeGreaterThanOrEqual(150);
});
