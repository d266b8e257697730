/*
 * Runs findFaults on small HTML snippets and compares the full list of faults, including their
 * order. Each snippet goes into a frame that is 200px wide, and those about the notch add a screen
 * that is 100px high. Rows that hold only a snippet expect no fault, which guards against false
 * alarms.
 */
import { phone } from '@vop/platform';
import { expect, it } from 'vitest';
import { findFaults } from './findFaults.ts';

// On the 100px high screen below, content is clear of both insets between 20px and 70px from the
// top.
phone!.set({ insets: { top: 20, bottom: 30, left: 0, right: 0 } });
const screen = (content: string) =>
  `<div data-testid="screen" style="height: 100px; display: grid; line-height: 20px">${content}</div>`;
/**
 * The paragraph's margin of 200px makes the list scroll. Without padding, "Last" still ends 30px
 * too low when scrolled to the end. A bottom padding of 30px lifts it just clear of the inset.
 */
const list = (padding: string) =>
  screen(
    `<div tabindex="0" style="overflow: auto">
       <div style="padding: ${padding}"><p style="margin: 0 0 200px">First</p><span>Last</span></div>
     </div>`,
  );

const long = 'A text longer than its box';
const small = 'overflow: hidden; white-space: nowrap; width: 60px';

it.for([
  ['<div style="width: 210px; height: 9px; background: red"></div>', 'div is wider than its frame'],
  [`<div style="white-space: nowrap; text-indent: 90px">${long}</div>`, `div "${long}" is wider than its frame`],
  ['<div style="width: 300px; height: 9px"></div>'],
  [`<div style="${small}">${long}</div>`, `div "${long}" is cut without an ellipsis`],
  [
    `<div style="overflow: hidden; width: 60px; height: 30px">${long}</div>`,
    `div "${long}" is cut without an ellipsis`,
  ],
  [
    `<input aria-label="Name" value="${long}" style="width: 60px; font-size: 16px">`,
    'input "Name" is cut without an ellipsis',
  ],
  [`<div style="${small}; text-overflow: ellipsis">${long}</div>`],
  [`<div style="${small}; text-overflow: ellipsis; width: 20px">${long}</div>`, `div "${long}" is cut to nothing`],
  [`<div style="${small}; overflow: auto" tabindex="0">${long}</div>`],
  ['<div style="color: #ccc">Pale</div>', 'div "Pale" color-contrast'],
  ['<input aria-label="Name" style="font-size: 14px">', 'input "Name" has a font so small that iPhones zoom in'],
  ['<button></button>', 'button button-name'],
  [screen('<span>Top</span>'), 'span "Top" lies under the notch or the home indicator'],
  [screen('<span style="align-self: end">Bottom</span>'), 'span "Bottom" lies under the notch or the home indicator'],
  [screen('<span style="align-self: center">Middle</span>')],
  [
    list('0'),
    'p "First" lies under the notch or the home indicator',
    'span "Last" lies under the notch or the home indicator',
  ],
  [list('20px 0 30px')],
  ['<p class="broken">Error</p>', 'p "Error" replaces a broken example'],
])('%s: %s', async ([example, ...faults]) => {
  // The section's id becomes the prefix "Plain: " of each fault.
  document.body.innerHTML = `<section id="Plain"><div class="frame" style="width: 200px">${example}</div></section>`;
  const found = await findFaults(document.body);
  expect(found.map(({ fault }) => fault)).toEqual(faults.map((fault) => `Plain: ${fault}`));
});
