/*
 * Turns the current tab stop into pages of day rows. The tab stop is the only anchor: neighboring
 * pages are computed from it, and turning a page is reported to the owner, who has to move the tab
 * stop.
 */
import { DayRows, type DayRowsProps } from './DayRows.tsx';
import { addDays, addMonths, type Day, monthOf, startOfWeek, weeksOf } from './days.ts';
import { Pager } from './Pager.tsx';

export type PageUnit = 'week' | 'month';

/** The day to select after turning pages. */
export const turnPage = (day: Day, by: number, unit: PageUnit): Day =>
  unit === 'month' ? addMonths(day, by) : addDays(day, 7 * by);

interface DayPagerProps extends DayRowsProps {
  unit: PageUnit;
  onTurn(by: number): void;
}

/** Pages of months or weeks. Shows the one that contains the tab stop. */
export function DayPager({ unit, onTurn, ...rows }: DayPagerProps) {
  const { tabStop, look } = rows;

  // The key is the page's first day, so it stays the same while the tab stop moves within a page.
  // Example: from 2027-01-15, one week on is 2027-01-22, whose page starts at 2027-01-17 if weeks
  // start on Sunday.
  function renderPage(by: number) {
    const day = turnPage(tabStop, by, unit);
    const start = unit === 'month' ? monthOf(day) : startOfWeek(day, look.firstDay);
    return {
      key: start,
      content: (
        <DayRows
          {...rows}
          weeks={unit === 'month' ? weeksOf(start, look.firstDay) : [start]}
          month={unit === 'month' ? start : undefined}
        />
      ),
    };
  }
  return <Pager page={renderPage(0).key} onTurn={onTurn} renderPage={renderPage} />;
}
