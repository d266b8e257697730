/*
 * Shows the agenda without events and with 40 event days. `Month` starts on the section with index
 * 4, since 4 January plus 2 * 4 days is 12 January.
 */
import { Text } from '../Text.tsx';
import { View } from '../View.tsx';
import { Agenda } from './Agenda.tsx';
import { addDays } from './days.ts';

/**
 * The remainder drops 0, 1 or 2 entries, so the days have three, two and one events in turn.
 */
const sections = Array.from({ length: 40 }, (_, index) => ({
  title: addDays('2027-01-04', 2 * index),
  data: ['Photo shoot', 'Team lunch', 'Call with the printer'].slice(index % 3),
}));

export const Defaults = () => (
  <View style={{ height: 400 }}>
    <Agenda sections={[]} />
  </View>
);
export const Month = () => (
  <View style={{ height: 600 }}>
    <Agenda
      current="2027-01-12"
      sections={sections}
      renderItem={({ item }) => (
        <View style={{ paddingHorizontal: 20, paddingVertical: 12 }}>
          <Text>{item}</Text>
        </View>
      )}
    />
  </View>
);
