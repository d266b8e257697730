/*
 * Previews of the agenda block, alone and at the start of list items, all but one built from the
 * same moment.
 */
import { Colors, View } from '@vop/controls';
import { AgendaDateTime } from './AgendaDateTime.tsx';
import { List } from './List.ts';

/**
 * Months count from 0, so this is 5 March 2027, 9:30.
 */
const timestamp = Date.UTC(2027, 2, 5, 9, 30);
const moment = { timestamp, timezone: 'UTC' };

export const Day = () => <AgendaDateTime {...moment} />;
export const Time = () => <AgendaDateTime type="time" {...moment} />;
export const WithDuration = () => <AgendaDateTime type="time" {...moment} duration={90} />;
export const Disabled = () => <AgendaDateTime {...moment} disabled />;
/**
 * Without a timestamp both lines come from the props.
 */
export const CustomTexts = () => <AgendaDateTime mainText="?" subText="SOON" />;
/**
 * `agendaTimeBlock` takes the same props; 90 minutes read as "1hr 30min".
 */
export const InListItems = () => (
  <View style={{ borderWidth: 1, borderColor: Colors.grey60 }}>
    <List.Item itemSize="medium" agendaTimeBlock={moment} title="Opening" subtitle="Main Street 5" onPress={() => {}} />
    <List.Item
      itemSize="medium"
      agendaTimeBlock={{ ...moment, type: 'time', duration: 90 }}
      title="Tasting"
      subtitle="With Ann Lee"
    />
  </View>
);
