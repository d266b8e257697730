import { expect, it } from 'vitest';
import { findFaults } from './findFaults.ts';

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
  [`<div style="${small}; overflow: auto" tabindex="0">${long}</div>`],
  ['<div style="color: #ccc">Pale</div>', 'div "Pale" color-contrast'],
  ['<input aria-label="Name" style="font-size: 14px">', 'input "Name" has letters at which an iPhone zooms in'],
  ['<button></button>', 'button button-name'],
  ['<p class="broken">Error</p>', 'p "Error" is drawn in place of the example'],
])('%s: %s', async ([example, ...faults]) => {
  document.body.innerHTML = `<section id="Plain"><div class="frame" style="width: 200px">${example}</div></section>`;
  const found = await findFaults(document.body);
  expect(found.map(({ fault }) => fault)).toEqual(faults.map((fault) => `Plain: ${fault}`));
});
