/*
 * Chooses what to show when a screen can't be opened: the offline message, the lack of permission,
 * or a general failure with a refresh button. `withConnectionState` supplies `isConnected`, so the
 * choice is made again when the connection changes. Apart from the display, each mounted screen
 * reports itself once to a callback shared by the whole module.
 */
import { Assets, asBaseComponent, Colors, Typography } from '@vop/controls';
import { useEffect, useEffectEvent } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { StateScreen, type StateScreenProps } from '../StateScreen/StateScreen.tsx';
import { errorTexts } from './errorTexts.ts';

const errorTypes = { DEFAULT: 'default', NO_PERMISSION: 'no_permission' } as const;

export type ErrorScreenProps = Pick<StateScreenProps, 'contentView' | 'alignTop' | 'style' | 'testID'> & {
  /** Replaces the built-in text, like `subtitle`. */
  text?: string;
  subtitle?: string;
  ctaText?: string;
  onCTA?: () => void;
  errorType?: (typeof errorTypes)[keyof typeof errorTypes];
  /** Passed to the `registerGlobalOnError` callback, like `module`. */
  reason?: string;
  module?: string;
};

type GlobalOnError = (text: string | undefined, reason: string, module: string) => void;
/**
 * Shared by all error screens. Until a callback is registered, reports are dropped.
 */
let globalOnError: GlobalOnError | undefined;

function ErrorScreenView(props: ErrorScreenProps & ConnectionProps) {
  // An empty `text` falls back to the built-in title, but an empty `ctaText` is kept as the label,
  // because that one is only replaced when null or undefined.
  const { isConnected, errorType = errorTypes.DEFAULT, text, subtitle, ctaText, onCTA } = props;
  const { reason = 'unknown', module = 'unknown', contentView, alignTop, style, testID } = props;

  // An effect event reads the current props without being a dependency, so the effect runs on
  // mount and not again when the text or connection changes. `text` is the caller's own, and stays
  // undefined when a built-in title is shown.
  const report = useEffectEvent(() => globalOnError?.(text, reason, module));
  useEffect(() => report(), []);

  const texts = errorTexts();
  const page = { contentView, alignTop, style, testID };
  const quietTitle = { ...Typography.body, color: Colors.grey20 };
  // Comes before the check of `errorType`, so an offline user sees the offline message even on a
  // screen with `no_permission`. There is no button in this state.
  if (!isConnected) {
    return (
      <StateScreen
        {...page}
        imageSource={Assets.illustrations.cloud}
        imageTintColor={Colors.getColorTint(ThemeService.getPrimaryColor({}), 30)}
        title={text || texts.offline}
        titleStyle={quietTitle}
        subtitle={subtitle}
      />
    );
  }
  if (errorType === errorTypes.NO_PERMISSION) {
    return <StateScreen {...page} title={text || texts.noPermission} subtitle={subtitle || texts.noPermissionAdvice} />;
  }
  // The button's test ID derives from the screen's: "error" gives "error.cta", and without a
  // `testID` the button has none.
  return (
    <StateScreen
      {...page}
      title={text || `${texts.failureSentence}\n${texts.failureAdvice}`}
      titleStyle={errorType === errorTypes.DEFAULT && quietTitle}
      subtitle={subtitle}
      mainCta={{
        useCustomTheme: true,
        outline: true,
        size: 'small',
        label: ctaText ?? texts.refresh,
        onPress: onCTA,
        testID: testID && `${testID}.cta`,
      }}
    />
  );
}
ErrorScreenView.displayName = 'ErrorScreen';
ErrorScreenView.errorTypes = errorTypes;
/** Sets the function that is called for every error screen. Replaces the previous one. */
ErrorScreenView.registerGlobalOnError = (onError: GlobalOnError) => {
  globalOnError = onError;
};

/** Shown in place of a screen that couldn't be opened. Its text depends on the connection. */
export const ErrorScreen = asBaseComponent(withConnectionState(ErrorScreenView));
