/*
 * Puts an expandable calendar above a list of events and lets a provider hold the day they share.
 * A day chosen in either part goes through the provider, which reports it to `onDateChange` and
 * passes it to the other part. The remaining look props go to both parts, while the provider needs
 * only the words.
 */
import type { StyleProp, ViewStyle } from 'react-native';
import { asBaseComponent } from '../../foundation/asBaseComponent.tsx';
import { AgendaList, type AgendaListProps } from './AgendaList.tsx';
import { CalendarProvider } from './CalendarProvider.tsx';
import type { Day } from './days.ts';
import { ExpandableCalendar } from './ExpandableCalendar.tsx';
import type { CalendarLookProps } from './look.ts';

export interface AgendaProps extends CalendarLookProps, Pick<AgendaListProps, 'sections' | 'renderItem'> {
  /** The initially selected day. Defaults to today. */
  current?: Day;
  onDateChange?(day: Day): void;
  style?: StyleProp<ViewStyle>;
  testID?: string;
}

function AgendaView({ sections, renderItem, current, onDateChange, style, testID, ...look }: AgendaProps) {
  // Sections with the same title share one mark, and a section without events is marked, too.
  const markedDates = Object.fromEntries(sections.map(({ title }) => [title, { marked: true }]));
  return (
    <CalendarProvider date={current} onDateChange={onDateChange} words={look.words} style={style} testID={testID}>
      <ExpandableCalendar {...look} markedDates={markedDates} />
      <AgendaList {...look} sections={sections} renderItem={renderItem} />
    </CalendarProvider>
  );
}
AgendaView.displayName = 'Agenda';

/** A calendar with a list of events below it. */
export const Agenda = asBaseComponent(AgendaView);
