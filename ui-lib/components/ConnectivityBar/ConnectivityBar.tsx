/*
 * Tells the user that the phone is offline, and shows a loader for a moment once the connection
 * returns. The wrapper supplies `isConnected`; a hook compares it with the previous value,
 * announces the change and keeps a reconnecting flag on for a fixed time. The bar is open while
 * either the flag is set or the phone is offline.
 */
import { Assets, Colors, Image, Spacings, Text, Typography, useInsets, View } from '@vop/controls';
import { AccessibilityInfo } from '@vop/platform';
import { once } from 'es-toolkit';
import { type ReactNode, useEffectEvent, useLayoutEffect, useRef, useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { uiI18n } from '../../strings/index.ts';
import { Fold } from '../Fold/Fold.tsx';
import { Loader } from '../Loader/Loader.tsx';

const RECONNECTING_TIME = 1500;

/**
 * Looks the strings up on first use instead of on import, then reuses the same object.
 */
const texts = once(() => ({
  offline: uiI18n.i18n('ConnectivityBar.NO_CONNECTION_MAIN_TEXT'),
  connecting: uiI18n.i18n('ConnectivityBar.CONNECTING_MAIN_TEXT'),
  backOnline: uiI18n.i18n('ConnectivityBar.REGAIN_CONNECTION_MAIN_TEXT'),
}));

export interface ConnectivityBarProps {
  /** Shown while offline. */
  message?: string;
  useLightTheme?: boolean;
  containerStyle?: StyleProp<ViewStyle>;
}

/** Announces every change of the connection. Returns true for a moment after it is back. */
function useReconnecting(isConnected: boolean, offlineMessage: string) {
  const [isReconnecting, setIsReconnecting] = useState(false);
  // Starts equal to the current state, so the first render announces nothing, even when offline.
  const wasConnected = useRef(isConnected);

  // An effect event reads the latest message without being a dependency, so a new message alone is
  // not announced.
  const announce = useEffectEvent(() =>
    AccessibilityInfo.announceForAccessibility(isConnected ? texts().backOnline : offlineMessage),
  );
  // Runs before the browser paints. Otherwise the bar would briefly close and open again.
  useLayoutEffect(() => {
    if (wasConnected.current === isConnected) return;
    wasConnected.current = isConnected;
    announce();
    if (!isConnected) return;
    setIsReconnecting(true);
    const timer = setTimeout(() => setIsReconnecting(false), RECONNECTING_TIME);
    // Runs on the next change and on unmount, so an old timer can't cut a later reconnecting
    // period short.
    return () => clearTimeout(timer);
  }, [isConnected]);

  return isReconnecting;
}

function Bar(props: ConnectivityBarProps & ConnectionProps) {
  const { isConnected, message = texts().offline, useLightTheme, containerStyle } = props;
  const isReconnecting = useReconnecting(isConnected, message);
  // The bottom inset becomes an empty strip inside the bar, so the background reaches the screen
  // edge while the text stays above it.
  const { bottom } = useInsets();
  const [background, color] = useLightTheme ? [Colors.grey60, Colors.grey10] : [Colors.grey20, Colors.white];

  const line = (icon: ReactNode, text: string) => (
    <>
      {icon}
      <Text color={color} style={{ ...Typography.subtextBold, textAlign: 'center', flexShrink: 1 }}>
        {text}
      </Text>
    </>
  );
  // Once the timer ends, `isReconnecting` is false but `isConnected` is true. Checking both keeps
  // the connecting text in place while the bar closes, instead of switching back to the offline
  // message.
  return (
    <Fold isOpen={isReconnecting || !isConnected} style={[{ backgroundColor: background }, containerStyle]}>
      <View
        row
        center
        style={{ minHeight: Spacings.s6, gap: Spacings.s2, paddingVertical: 4, paddingHorizontal: Spacings.s4 }}
      >
        {isConnected || isReconnecting
          ? line(<Loader size={Loader.sizes.XSMALL} color={color} />, texts().connecting)
          : line(<Image source={Assets.icons.general.offline} tintColor={color} width={16} height={16} />, message)}
      </View>
      <View style={{ height: bottom }} />
    </Fold>
  );
}
Bar.displayName = 'ConnectivityBar';

/** A bar that slides open while the phone is offline. */
export const ConnectivityBar = withConnectionState(Bar);
