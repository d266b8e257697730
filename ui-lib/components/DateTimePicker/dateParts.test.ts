/*
 * Checks how a date is read and moved in a given time zone. The tests set the zone on the shared
 * `phone` first and then compare local text or the UTC instant.
 */
import { dayAt } from '@vop/controls';
import { phone } from '@vop/platform';
import { afterEach, expect, test } from 'vitest';
import { atTime, onDay, timeOf } from './dateParts.ts';

// Without this reset, the zone of one test would still hold in the next.
afterEach(() => phone?.set({ timeZone: undefined }));

/**
 * Numbers aren't padded, so five past one reads "1:5 AM".
 */
const read = (date: Date) => {
  const { hours, minutes, amPm } = timeOf(date);
  return `${dayAt(date)} ${hours}:${minutes} ${amPm}`;
};

test.each([
  ['Pacific/Honolulu', '2027-03-11T08:30:00Z', '2027-03-10 10:30 PM', '2027-03-12 10:30 PM'],
  ['Asia/Tokyo', '2027-03-10T16:05:00Z', '2027-03-11 1:5 AM', '2027-03-12 1:5 AM'],
  ['Europe/Berlin', '2027-03-27T11:30:00Z', '2027-03-27 12:30 PM', '2027-03-28 12:30 PM'],
  ['Europe/Berlin', '2027-10-31T11:30:00Z', '2027-10-31 12:30 PM', '2027-10-30 12:30 PM'],
  // Daylight saving time skips the hour from 2 AM that night, and in Beirut the one from midnight.
  ['Europe/Berlin', '2027-03-27T01:30:00Z', '2027-03-27 2:30 AM', '2027-03-28 3:30 AM'],
  ['Asia/Beirut', '2027-03-26T22:30:00Z', '2027-03-27 12:30 AM', '2027-03-28 1:30 AM'],
])('in %s, %s is %s and can be moved to %s', (timeZone, instant, before, after) => {
  phone?.set({ timeZone });
  const date = new Date(instant);
  expect(read(date)).toBe(before);
  expect(read(onDay(date, after.slice(0, 10)))).toBe(after);
});

test('changing the time keeps the day and the seconds', () => {
  phone?.set({ timeZone: 'Pacific/Honolulu' });
  const date = new Date('2027-03-11T08:30:15.250Z');
  // 10:30 PM becomes 10:30 AM, which is 12 hours earlier on the same local day, though the UTC
  // date changes.
  expect(atTime(date, { amPm: 'AM' }).toISOString()).toBe('2027-03-10T20:30:15.250Z');
  // From 22:30 back to the midnight that starts the day is 1350 minutes.
  expect(atTime(date, { hours: 12, minutes: 0, amPm: 'AM' }).toISOString()).toBe('2027-03-10T10:00:15.250Z');
});
