import { Assets, Button, Colors, Constants, Spacings, type ThemeProps, Toast, usePresence } from '@vop/controls';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { ActivityIndicator, Animated, type StyleProp, View, type ViewStyle } from 'react-native';
import { uiI18n } from '../../strings/index.ts';
import { createStyles } from '../../style/tokens.ts';
import { Loader } from '../Loader/Loader.tsx';

const loaderTypes = { DEFAULT: 'default', TOAST: 'toast' } as const;
const positions = { TOP: 0, BOTTOM: 1 } as const;

export interface DataSyncerProps extends ThemeProps {
  /** Whether the data is being updated. */
  visible?: boolean;
  /** A spinner, or a toast with a button. */
  loaderType?: (typeof loaderTypes)[keyof typeof loaderTypes];
  toastPosition?: (typeof positions)[keyof typeof positions];
  toastButtonTopMargin?: number;
  toastButtonBottomMargin?: number;
  hideToastArrow?: boolean;
  /** The label of the toast's button. */
  title?: string;
  onToastButtonPress?(): void;
  /** Calls `onEndLoading` this many milliseconds after `visible` became true, even if it is false again by then. */
  duration?: number;
  onEndLoading?(): void;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** Doesn't start a timer if `visible` is true on the first render. */
function useLoadingPeriod({ visible = false, duration, onEndLoading }: DataSyncerProps) {
  const endLoading = useEffectEvent(() => onEndLoading?.());
  const wasVisible = useRef(visible);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    const hasAppeared = visible && !wasVisible.current;
    wasVisible.current = visible;
    if (!hasAppeared || duration === undefined) return;
    clearTimeout(timer.current);
    timer.current = setTimeout(() => endLoading(), duration);
  }, [visible, duration]);
  useEffect(() => () => clearTimeout(timer.current), []);
}

/** The size of the small spinner on iOS. */
const SPINNER_SIZE = 20;

/** Covers the content on Android, and pushes it down on iOS. */
function Spinner({ visible = false }: Pick<DataSyncerProps, 'visible'>) {
  const { isPresent, shown } = usePresence(visible, { duration: 200 });
  if (!isPresent) return null;
  return (
    <Animated.View
      pointerEvents="none"
      style={[
        Constants.isIOS
          ? [styles.above, { height: Animated.multiply(shown, SPINNER_SIZE + 2 * Spacings.s5) }]
          : styles.floating,
        { opacity: shown },
      ]}
    >
      {Constants.isIOS ? (
        <ActivityIndicator
          size="small"
          color={Colors.grey30}
          accessibilityLabel={uiI18n.i18n('Loader.ACCESSIBILITY_LABEL')}
        />
      ) : (
        <Loader size="small" color={[Colors.grey30, Colors.grey70]} showBackground />
      )}
    </Animated.View>
  );
}

function ButtonToast(props: DataSyncerProps) {
  const isBelow = props.toastPosition === positions.BOTTOM;
  const { arrowDown, arrowUp } = Assets.icons.general;
  return (
    <Toast
      position={isBelow ? 'bottom' : 'top'}
      visible={props.visible}
      style={{ marginTop: props.toastButtonTopMargin, marginBottom: props.toastButtonBottomMargin }}
    >
      <Button
        size="medium"
        label={props.title}
        iconSource={props.hideToastArrow ? undefined : isBelow ? arrowDown : arrowUp}
        useCustomTheme={props.useCustomTheme}
        onPress={() => props.onToastButtonPress?.()}
        style={styles.button}
      />
    </Toast>
  );
}

/** Shows an indicator above its children while their data is being updated. */
export function DataSyncer(props: DataSyncerProps) {
  useLoadingPeriod(props);
  return (
    <View style={[styles.container, props.style]}>
      {props.loaderType === loaderTypes.TOAST ? <ButtonToast {...props} /> : <Spinner visible={props.visible} />}
      {props.children}
    </View>
  );
}
DataSyncer.displayName = 'DataSyncer';
DataSyncer.loaderTypes = loaderTypes;
DataSyncer.positions = positions;

const styles = createStyles(() => ({
  container: { flex: 1 },
  above: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  floating: { position: 'absolute', top: Spacings.s4, start: 0, end: 0, zIndex: 1 },
  button: { alignSelf: 'center', marginVertical: Spacings.s4 },
}));
