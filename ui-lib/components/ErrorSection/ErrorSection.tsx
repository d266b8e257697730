/*
 * Shows a short error message inside a page, with a refresh button while there is a connection.
 * Without one, the button gives way to a small cloud image and the offline text. The wording comes
 * from the same `errorTexts` as the full error screen, but here the sentence and the advice share
 * a line.
 */
import { Assets, Button, Colors, Spacings, Text, ThemeContext, Typography, View } from '@vop/controls';
import { useContext } from 'react';
import { ThemeService } from '../../services/ThemeService.ts';
import { type ConnectionProps, withConnectionState } from '../../services/withConnectionState.tsx';
import { errorTexts } from '../ErrorScreen/errorTexts.ts';
import { Image } from '../Image/Image.tsx';

export interface ErrorSectionProps {
  /** Called by the refresh button. */
  onPress?: () => void;
  testID?: string;
}

function ErrorSectionView({ isConnected, onPress, testID }: ErrorSectionProps & ConnectionProps) {
  // Always asks for the custom theme, as the refresh button does, so the tint of the cloud is
  // resolved the same way.
  const theme = ThemeService.getThemeColor({ useCustomTheme: true }, useContext(ThemeContext));
  // Call this while rendering, not when the module loads: the texts are built on the first call
  // and then kept, so the language must be set by then.
  const { failureSentence, failureAdvice, offline, refresh } = errorTexts();
  return (
    <View row centerV testID={testID} style={{ gap: Spacings.s4 }}>
      {!isConnected && <Image source={Assets.illustrations.cloudSmall} tintColor={Colors.getColorTint(theme, 30)} />}
      <View flex style={{ gap: Spacings.s2 }}>
        <Text style={{ ...Typography.bodySmall, color: Colors.grey20 }}>
          {isConnected ? `${failureSentence} ${failureAdvice}` : offline}
        </Text>
        {isConnected && (
          <View row>
            <Button
              useCustomTheme
              outline
              size="small"
              label={refresh}
              onPress={onPress}
              testID={testID && `${testID}.cta`}
            />
          </View>
        )}
      </View>
    </View>
  );
}
ErrorSectionView.displayName = 'ErrorSection';

/** Says that a part of the page couldn't be loaded. */
export const ErrorSection = withConnectionState(ErrorSectionView);
