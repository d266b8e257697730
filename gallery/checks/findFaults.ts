/*
 * Collects layout faults and accessibility violations below a root element and turns them into
 * readable messages. The checks yield elements paired with a fault, and the last step adds the
 * example's name and a description of the element. Nothing is thrown for a fault, so callers have
 * to look at the returned list, which is empty if all is well.
 */
import { device } from '@vop/platform';
import axe from 'axe-core';
import { findCovered, findCutTexts, findLostTexts, findOverflow } from './layout.ts';

interface Found {
  element: Element;
  fault: string;
  detail?: string;
}

/** Finds accessibility problems. */
async function findBarriers(root: Element): Promise<Found[]> {
  // `elementRef` makes axe return the DOM element with each node. Without it, there would be
  // nothing to describe.
  const { violations } = await axe.run(root, {
    resultTypes: ['violations'],
    elementRef: true,
    preload: false,
    // This rule joins words of adjacent lines without a space, and then doesn't find them in the element's name.
    rules: { 'label-content-name-mismatch': { enabled: false } },
  });
  return violations
    .filter(({ impact }) => impact === 'serious' || impact === 'critical')
    .flatMap(({ id, nodes }) =>
      nodes.map(({ element, failureSummary }) => ({ element: element!, fault: id, detail: failureSummary })),
    );
}

/**
 * Strictly below 16px: 14px is a fault, 16px isn't.
 */
const hasSmallFont = (field: Element) => Number.parseFloat(getComputedStyle(field).fontSize) < 16;

/** Describes an element for people: 'button "Save"'. */
function describe(element: Element) {
  // An empty `aria-label` still wins over the text, as `??` skips only null. The description is
  // then just the role or tag.
  const text = element.getAttribute('aria-label') ?? element.textContent?.trim();
  return [element.getAttribute('role') ?? element.localName, text && JSON.stringify(text.slice(0, 40))]
    .filter(Boolean)
    .join(' ');
}

/** Finds problems in all visible examples or in a dialog: 'OnDark: button "Save" is wider than its frame'. */
export async function findFaults(root: Element) {
  // Text measured before the fonts have loaded would have other widths.
  await document.fonts.ready;
  // `querySelectorAll` finds only descendants, so a dialog has to stand in as its own screen and
  // frame.
  const screens = root.matches('[role=dialog]') ? [root] : [...root.querySelectorAll('[data-testid=screen]')];
  const frames = root.matches('[role=dialog]') ? [root] : [...root.querySelectorAll('.frame')];
  const found: Found[] = [
    ...[...root.querySelectorAll('.broken')].map((element) => ({ element, fault: 'replaces a broken example' })),
    ...frames.flatMap(findOverflow).map((element) => ({ element, fault: 'is wider than its frame' })),
    ...screens
      .flatMap((screen) => findCovered(screen, device.insets))
      .map((element) => ({ element, fault: 'lies under the notch or the home indicator' })),
    ...frames.flatMap(findCutTexts).map((element) => ({ element, fault: 'is cut without an ellipsis' })),
    ...frames.flatMap(findLostTexts).map((element) => ({ element, fault: 'is cut to nothing' })),
    ...[...root.querySelectorAll(':read-write')]
      .filter(hasSmallFont)
      .map((element) => ({ element, fault: 'has a font so small that iPhones zoom in' })),
    ...(await findBarriers(root)),
  ];
  return found.map(({ element, fault, detail }) => ({
    fault: `${element.closest('section')?.id ?? 'Dialog'}: ${describe(element)} ${fault}`,
    detail,
  }));
}
