/*
 * Gives the toolkit's calendar list the library's theme, arrows and width, and the locale's first
 * day of the week. The theme and the width are worked out on the first render and then kept, while
 * the first day and the arrows follow the props.
 */
import {
  asBaseComponent,
  Colors,
  ThemeContext,
  CalendarList as ToolkitCalendarList,
  type CalendarListProps as ToolkitProps,
} from '@vop/controls';
import { useContext, useState } from 'react';
import { Image } from '../Image/Image.tsx';
import { arrowBack, arrowNext } from './arrows.ts';
import { type CalendarThemeProps, getCalendarTheme, getFirstDay } from './calendarThemes.ts';
import { getCalendarWidth } from './measures.ts';

export type CalendarListProps = Omit<ToolkitProps, 'style'> & CalendarThemeProps;

function CalendarListView(props: CalendarListProps) {
  const { horizontal, inverted } = props;
  const scope = useContext(ThemeContext);
  // Keeps the same objects across renders. A later change of `theme`, `inverted` or `horizontal`
  // therefore doesn't affect the colors or the width until the component is mounted again.
  const [initialProps] = useState(() => {
    const calendarWidth = getCalendarWidth(horizontal);
    return { theme: getCalendarTheme(props, scope), calendarWidth, style: horizontal && { width: calendarWidth } };
  });

  const renderArrow: ToolkitProps['renderArrow'] = (direction) => (
    <Image
      source={direction === 'right' ? arrowNext : arrowBack}
      supportRTL
      tintColor={inverted ? Colors.white : Colors.black}
    />
  );
  // The kept props come after the caller's because their theme already contains the caller's
  // `theme`, merged over the defaults.
  return (
    <ToolkitCalendarList
      {...props}
      {...initialProps}
      firstDay={getFirstDay(props)}
      renderArrow={typeof props.renderArrow === 'function' ? props.renderArrow : renderArrow}
    />
  );
}
CalendarListView.displayName = 'CalendarList';

/** Scrolls through months vertically or, with `horizontal`, one at a time. */
export const CalendarList = asBaseComponent(CalendarListView);
