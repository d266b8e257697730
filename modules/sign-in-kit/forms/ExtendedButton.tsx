import { Button, type ButtonProps, Colors, Constants, FloatingButton, Loader, type LoaderProps } from '@vop/ui-lib';

export type ExtendedButtonProps = ButtonProps & {
  /** Makes the button slide in and out depending on `visible`. */
  floating?: boolean;
  visible?: boolean;
  /** Allows the button to show a spinner. */
  loader?: boolean;
  showSpinner?: boolean;
};

/** Replaces the label with a spinner. Screen readers still read the label. */
export function withSpinner({ label, ...button }: ButtonProps, spinner?: LoaderProps): ButtonProps {
  const { link, testID } = button;
  return {
    ...button,
    accessibilityLabel: label,
    'aria-busy': true,
    children: (
      <Loader
        size={Loader.sizes.SMALL}
        color={link ? undefined : Colors.white}
        testID={testID && `${testID}_Loader`}
        {...spinner}
      />
    ),
  };
}

export function ExtendedButton(props: ExtendedButtonProps) {
  const { floating, visible, loader, showSpinner, link, outline, color, ...others } = props;
  const button: ButtonProps = { ...others };
  if (!floating) button.color = color;
  if (!floating || !loader) button.link = link;
  if (!floating && !loader) button.outline = outline;
  if (loader) button.animateLayout = Constants.isIOS;
  const buttonProps = loader && showSpinner ? { ...withSpinner(button), round: !link } : button;
  return floating ? <FloatingButton visible={visible} button={buttonProps} /> : <Button {...buttonProps} />;
}
