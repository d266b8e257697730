import { useBackKey } from '@vop/sign-in-kit';
import { Assets, Colors, createStyles, Image, Spacings, TouchableOpacity, View } from '@vop/ui-lib';
import { type ReactNode, useEffect, useState } from 'react';
import { Animated } from 'react-native';
import { loginI18n } from './strings/index.ts';
import { loginTestIds } from './testIDs.ts';

interface LoginScreenFrameProps {
  testID?: string;
  /** For the back button and Android's back key. Without it, the key leaves the app. */
  onBackPressed?(): void;
  hideChevron?: boolean;
  /** Shows a cross instead of the arrow. */
  showX?: boolean;
  /** The opacity of the white page. With 0, the root screen's color is visible. */
  alpha?: number;
  /** How long the view takes to fade in, in milliseconds. */
  showDuration?: number;
  children?: ReactNode;
}

/** The frame of most views of the root screen, with a back button. */
export function LoginScreenFrame(props: LoginScreenFrameProps) {
  const { testID, onBackPressed, hideChevron, showX, alpha = 1, showDuration = 200 } = props;
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    Animated.timing(opacity, { toValue: 1, duration: showDuration, useNativeDriver: false }).start();
  }, [opacity, showDuration]);
  useBackKey(onBackPressed);

  return (
    <Animated.View testID={testID} style={[styles.frame, { opacity }]}>
      <View flex useSafeArea style={{ backgroundColor: Colors.rgba(Colors.white, alpha) }}>
        {!hideChevron && (
          <TouchableOpacity
            testID={showX ? loginTestIds.CLOSE_BUTTON : loginTestIds.BACK_BUTTON}
            accessibilityRole="button"
            accessibilityLabel={loginI18n.i18n('ACCESSIBILITY_LOGIN_BACK_NAVIGATION_BUTTON')}
            style={styles.back}
            onPress={onBackPressed}
          >
            <Image
              source={showX ? Assets.icons.x : Assets.icons.navigation.back}
              supportRTL
              tintColor={Colors.grey10}
            />
          </TouchableOpacity>
        )}
        {props.children}
      </View>
    </Animated.View>
  );
}

const styles = createStyles(() => ({
  frame: { flex: 1, width: '100%' },
  back: { alignSelf: 'flex-start', padding: Spacings.s4 },
}));
