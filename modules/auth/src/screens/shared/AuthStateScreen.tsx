import { Assets, type ButtonProps, Colors, createStyles, Loader, Spacings, StateScreen, View } from '@vop/ui-lib';

type Cta = ButtonProps & {
  /** In place of the label. */
  showLoader?: boolean;
};

export interface AuthStateScreenProps {
  testID?: string;
  /** A picture, or else the letter that flies off once the mail is sent. */
  image?: number;
  isSent?: boolean;
  title: string;
  subtitle?: string;
  mainCta: Cta;
  secondaryCta?: Cta;
  /** Buttons in the colour of the business. */
  useCustomTheme?: boolean;
}

const withLoader = ({ showLoader, label, ...cta }: Cta, loader: ButtonProps): ButtonProps =>
  showLoader ? { ...cta, ...loader, accessibilityLabel: label, 'aria-busy': true } : { ...cta, label };

/** A page about a mail: what it is for, and then that it is on its way. */
export function AuthStateScreen(props: AuthStateScreenProps) {
  const { testID, image, isSent, title, subtitle, mainCta, secondaryCta, useCustomTheme } = props;
  return (
    <View flex center style={styles.page}>
      <StateScreen
        testID={testID}
        imageSource={image}
        animation={
          image === undefined
            ? { source: Assets.animations.emailSent, loop: false, progress: isSent ? 1 : 0 }
            : undefined
        }
        title={title}
        subtitle={subtitle}
        mainCta={withLoader(mainCta, {
          round: true,
          children: <Loader size={Loader.sizes.SMALL} color={Colors.white} />,
        })}
        secondaryCta={
          secondaryCta &&
          withLoader(secondaryCta, { children: <Loader size={Loader.sizes.SMALL} useCustomTheme={useCustomTheme} /> })
        }
        useCustomTheme={useCustomTheme}
      />
    </View>
  );
}

const styles = createStyles(() => ({ page: { backgroundColor: Colors.white, paddingBottom: Spacings.s6 } }));
