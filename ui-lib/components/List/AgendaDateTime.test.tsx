/*
 * Renders the block in a browser and compares its whole text, day, month, time and duration run
 * together.
 */
import { expect, test } from 'vitest';
import { render } from 'vitest-browser-react';
import '../../preview.ts';
import { AgendaDateTime, type AgendaDateTimeProps } from './AgendaDateTime.tsx';

// Just before midnight in Berlin, but the next day in Tokyo.
const timestamp = Date.UTC(2027, 2, 5, 22, 30);

// 22:30 UTC is 23:30 on 5 March in Berlin and 7:30 on 6 March in Tokyo. 125 minutes are 2 × 60 +
// 5.
test.each<[AgendaDateTimeProps, string]>([
  [{ timestamp, timezone: 'Europe/Berlin' }, '5MAR'],
  [{ timestamp, timezone: 'Asia/Tokyo' }, '6MAR'],
  [{}, ''],
  [{ mainText: 'Now' }, 'Now'],
  [{ type: 'time', timestamp, timezone: 'Europe/Berlin' }, '11:30 PM'],
  [{ type: 'time', timestamp, timezone: 'Europe/Berlin', duration: 125 }, '11:30 PM(2hr 5min)'],
  [{ type: 'time', duration: 60, mainText: 'Today' }, 'Today(1hr)'],
])('%o shows "%s"', async (props, text) => {
  const { container } = await render(<AgendaDateTime {...props} />);
  // Time formats may put a narrow no-break space before "PM".
  expect(container.textContent?.replaceAll('\u202f', ' ')).toBe(text);
});
