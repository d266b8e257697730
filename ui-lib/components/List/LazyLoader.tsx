/*
 * Shows a spinner, or a notice once the connection has been lost for a while. `isConnected` comes
 * from `withConnectionState`; the view keeps a delayed copy of it and renders by that copy alone.
 */
import { Colors, Spacings, Text } from '@vop/controls';
import { useEffect, useState } from 'react';
import { View } from 'react-native';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Loader } from '../Loader/Loader.tsx';

/** How long to wait before mentioning a lost connection, in milliseconds. */
const NOTICE_DELAY = 2000;

function LazyLoaderView({ isConnected }: ConnectionProps) {
  // Starts with the current state, so a loader mounted while offline shows the notice without any
  // delay.
  const [isOnline, setOnline] = useState(isConnected);
  // Reconnecting takes effect at once, losing the connection only after `NOTICE_DELAY`. The
  // cleanup cancels the timer on a change or unmount, so a gap of 1900 ms goes unnoticed.
  useEffect(() => {
    if (isConnected) {
      setOnline(true);
      return;
    }
    const timer = setTimeout(() => setOnline(false), NOTICE_DELAY);
    return () => clearTimeout(timer);
  }, [isConnected]);

  return isOnline ? (
    <View style={styles.loader}>
      <Loader useCustomTheme size="small" />
    </View>
  ) : (
    <View style={styles.notice}>
      <Text text80 style={styles.text}>
        {uiI18n.i18n('LazyLoader.NO_CONNECTION_TEXT')}
      </Text>
    </View>
  );
}
LazyLoaderView.displayName = 'List.LazyLoader';

/** The last row of a list that loads more rows. */
export const LazyLoader = withConnectionState(LazyLoaderView);

const styles = createStyles(() => ({
  loader: { alignItems: 'center', paddingVertical: Spacings.s5 },
  notice: { alignItems: 'center', paddingVertical: Spacings.s3 },
  text: { textAlign: 'center', color: Colors.grey30 },
}));
