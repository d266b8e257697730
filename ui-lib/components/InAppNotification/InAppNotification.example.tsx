/*
 * Shows the notification card with different contents, and a button that brings it back after it
 * was closed.
 */
import { Assets, Button, Colors, View } from '@vop/controls';
import { useState } from 'react';
import { InAppNotification, type InAppNotificationProps } from './InAppNotification.tsx';

const title = 'New order';
const message = 'Olive ordered three loaves of rye bread and a box of almond biscuits for tomorrow morning.';

/**
 * A closed card can't be opened again, so a new key replaces it with a fresh one. The props come
 * last, so that `title={undefined}` removes the default title.
 */
function Example(props: InAppNotificationProps) {
  const [count, setCount] = useState(0);
  return (
    <View style={{ height: 170, justifyContent: 'flex-end', backgroundColor: Colors.grey70 }}>
      <Button size="small" label="Show again" onPress={() => setCount(count + 1)} />
      <InAppNotification key={count} title={title} message={message} {...props} />
    </View>
  );
}

export const Plain = () => <Example />;
/**
 * Without a title, the message may take two lines instead of one.
 */
export const MessageOnly = () => <Example title={undefined} />;
export const WithAvatar = () => <Example avatarProps={{ name: 'Olive Baker' }} />;
export const WithPicture = () => <Example imageProps={{ source: Assets.illustrations.newOrder }} />;
export const WithPlace = () => <Example placeName="Olive's Bakery" avatarProps={{ name: 'Olive Baker' }} />;
export const AutoDismiss = () => <Example autoDismiss={3000} />;
