/*
 * Checks the expandable calendar in a real browser: opening it by dragging, moving through its
 * days with the keys, and staying in step with an agenda. Days are found by their full accessible
 * names, and the pressed state tells which one is selected.
 */
import { phone } from '@vop/platform';
import { afterEach, expect, test, vi } from 'vitest';
import { userEvent } from 'vitest/browser';
import { render } from 'vitest-browser-react';
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { Agenda } from './Agenda.tsx';
import { addDays } from './days.ts';
import { ExpandableCalendar } from './ExpandableCalendar.tsx';

// The reading direction belongs to the shared phone object and would leak into the next test.
afterEach(() => phone?.set({ isRTL: undefined }));

const current = '2027-01-15';
const pressed = { pressed: true };

test('shows a week, and the whole month when pulled down', async () => {
  const { getByRole } = await render(<ExpandableCalendar current={current} />);
  // Lies in the week before, 3 to 9 January. The pager has that page ready, but inaccessible, so
  // the role query finds the day only once the month is shown.
  const otherWeek = getByRole('button', { name: 'Monday, 4 January 2027' });
  // Without exact, the name would also match the days, whose labels end in "January 2027".
  const knob = getByRole('button', { name: 'January 2027', exact: true });
  await expect.element(getByRole('button', { name: 'Friday, 15 January 2027', ...pressed })).toBeVisible();
  await expect.element(otherWeek).not.toBeInTheDocument();

  const { x, y } = knob.element().getBoundingClientRect();
  const drag = (type: string, clientY: number) =>
    document
      .elementFromPoint(x, y)!
      .dispatchEvent(
        new MouseEvent(type, { bubbles: true, cancelable: true, button: 0, buttons: 1, clientX: x, clientY }),
      );
  drag('mousedown', y);
  // The first step passes the 5 pixels that start the pan. The last is well past half of the
  // fold's way, which is 5 × 44 = 220 pixels for the six weeks of January 2027.
  for (const distance of [10, 60, 120, 180]) drag('mousemove', y + distance);
  drag('mouseup', y + 180);
  await expect.element(otherWeek).toBeVisible();

  await knob.click();
  await expect.element(otherWeek).not.toBeInTheDocument();
});

// Three weeks down from 15 January cross into February. Home goes to Sunday the 10th, from where
// the left arrow reaches the previous week. PageUp lands on the 1st, because adding months returns
// the first day of a month.
test.each([
  [false, '{ArrowRight}', 'Saturday, 16 January 2027'],
  [true, '{ArrowRight}', 'Thursday, 14 January 2027'],
  [false, '{ArrowDown}{ArrowDown}{ArrowDown}', 'Friday, 5 February 2027'],
  [false, '{Home}{ArrowLeft}', 'Saturday, 9 January 2027'],
  [false, '{PageUp}', 'Tuesday, 1 December 2026'],
])('RTL %s: the keys %s move the focus to %s', async (isRTL, keys, name) => {
  // Has to come before rendering, since the arrow directions are chosen during render.
  phone?.set({ isRTL });
  const onDayPress = vi.fn();
  const { getByRole } = await render(
    <ExpandableCalendar current={current} initialPosition="open" onDayPress={onDayPress} />,
  );
  const start = getByRole('button', { name: 'Friday, 15 January 2027' });
  (start.element() as HTMLElement).focus();
  await userEvent.keyboard(keys);
  const target = getByRole('button', { name });
  // Waits for the focus, because Enter presses whichever day has it.
  await expect.element(target).toHaveFocus();
  await userEvent.keyboard('{Enter}');
  await expect.element(getByRole('button', { name, ...pressed })).toBeVisible();
  // Moving with the keys reports nothing. Only Enter counts as a press.
  expect(onDayPress).toHaveBeenCalledOnce();
});

test('keeps the calendar and the agenda in sync', async () => {
  const onDateChange = vi.fn();
  const sections = Array.from({ length: 60 }, (_, index) => {
    const title = addDays('2027-01-01', index);
    return { title, data: [`Meeting of ${title}`, `Dinner of ${title}`] };
  });
  const { getByRole, getByText } = await render(
    <View style={{ height: 500 }}>
      <Agenda
        current={current}
        onDateChange={onDateChange}
        sections={sections}
        renderItem={({ item }) => <Text>{item}</Text>}
      />
    </View>,
  );
  await expect.element(getByText('Meeting of 2027-01-15')).toBeInViewport();

  await getByRole('button', { name: 'Sunday, 10 January 2027' }).click();
  await expect.element(getByText('Meeting of 2027-01-10')).toBeInViewport();
  // Exactly one call: the scrolling that follows the press must not report further dates.
  expect(onDateChange.mock.calls).toEqual([['2027-01-10']]);

  // Scrolls like a user, in several steps.
  const meetings = ['Meeting of 2027-01-20', 'Meeting of 2027-01-21'];
  // Each attempt scrolls to the other meeting, so that there is a new scroll even if the previous
  // one had no effect. Days compare correctly as strings.
  await vi.waitFor(() => {
    meetings.reverse();
    getByText(meetings[0]!).element().scrollIntoView({ block: 'start' });
    expect(onDateChange.mock.lastCall?.[0] > '2027-01-17').toBe(true);
  });
  // Either meeting can be the last one reached, so the pattern accepts any day of January.
  await expect.element(getByRole('button', { name: /January 2027/, ...pressed })).toBeVisible();
});
