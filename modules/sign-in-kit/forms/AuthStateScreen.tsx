import {
  Assets,
  type ButtonProps,
  Colors,
  Constants,
  createStyles,
  Spacings,
  StateScreen,
  Typography,
  useOrientation,
  View,
} from '@vop/ui-lib';
import { withSpinner } from './ExtendedButton.tsx';

type Cta = ButtonProps & {
  /** Replaces the label with a spinner. */
  showLoader?: boolean;
};

export interface AuthStateScreenProps {
  testID?: string;
  /** Replaces the animated letter. */
  image?: number;
  isSent?: boolean;
  title: string;
  subtitle?: string;
  mainCta: Cta;
  secondaryCta?: Cta;
  /** Uses the business's color for the buttons. */
  useCustomTheme?: boolean;
}

const buttonProps = ({ showLoader, ...cta }: Cta, addSpinner: (cta: ButtonProps) => ButtonProps) =>
  showLoader ? addSpinner(cta) : cta;

/** A page that offers to send an email, and then says that it was sent. */
export function AuthStateScreen(props: AuthStateScreenProps) {
  const { testID, image, isSent, title, subtitle, mainCta, secondaryCta, useCustomTheme } = props;
  // In landscape, phones have no space for a picture above the buttons.
  const hasPicture = useOrientation() === 'portrait' || Constants.isTablet;
  return (
    <View flex center style={styles.page}>
      <StateScreen
        testID={testID}
        imageSource={hasPicture ? image : undefined}
        animation={
          hasPicture && image === undefined
            ? { source: Assets.animations.emailSent, loop: false, progress: isSent ? 1 : 0 }
            : undefined
        }
        title={title}
        titleStyle={Typography.heading}
        subtitle={subtitle}
        mainCta={buttonProps(mainCta, (cta) => ({ ...withSpinner(cta), round: true }))}
        secondaryCta={
          secondaryCta && buttonProps(secondaryCta, (cta) => withSpinner({ ...cta, link: true }, { useCustomTheme }))
        }
        useCustomTheme={useCustomTheme}
      />
    </View>
  );
}

const styles = createStyles(() => ({ page: { backgroundColor: Colors.white, paddingBottom: Spacings.s6 } }));
