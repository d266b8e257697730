/*
 * Sample expandable calendars: one on its own, two that share a provider with an agenda, and a
 * plain week. In the shared ones, the provider is what connects the calendar with the list.
 */
import { Text, View } from '@vop/controls';
import { CalendarContextProvider } from './CalendarContextProvider.tsx';
import { ExpandableCalendar } from './ExpandableCalendar.tsx';
import { AgendaList } from './toolkitViews.tsx';
import { WeekCalendar } from './WeekCalendar.tsx';

/**
 * The title of each section is its date, in the same format as the provider's `date`.
 */
const sections = ['2027-01-12', '2027-01-14', '2027-01-15', '2027-01-21'].map((title) => ({
  title,
  data: ['Photo shoot', 'Team lunch'],
}));

/**
 * Both the provider and the calendar need `tabletLayout`: the first puts its children in a row,
 * the second limits itself to half the screen.
 */
const WithAgenda = ({ tabletLayout }: { tabletLayout?: boolean }) => (
  <View style={{ height: 520 }}>
    <CalendarContextProvider date="2027-01-14" tabletLayout={tabletLayout}>
      <ExpandableCalendar tabletLayout={tabletLayout} />
      <AgendaList
        sections={sections}
        renderItem={({ item }) => (
          <View style={{ paddingHorizontal: 20, paddingVertical: 12 }}>
            <Text>{item}</Text>
          </View>
        )}
      />
    </CalendarContextProvider>
  </View>
);

export const Defaults = () => <ExpandableCalendar />;
export const AboveAgenda = () => <WithAgenda />;
/** Only looks different on a tablet. */
export const NextToAgenda = () => <WithAgenda tabletLayout />;
export const Week = () => <WeekCalendar current="2027-01-14" />;
