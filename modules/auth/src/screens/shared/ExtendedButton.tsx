import { Button, type ButtonProps, Colors, Constants, FloatingButton, Loader } from '@vop/ui-lib';

export type ExtendedButtonProps = ButtonProps & {
  /** Slides in when there is something to press it for. */
  floating?: boolean;
  visible?: boolean;
  /** Can show that it is at work. */
  loader?: boolean;
  showSpinner?: boolean;
};

/** The button of the sign-in screens. */
export function ExtendedButton(props: ExtendedButtonProps) {
  const { floating, visible, loader, showSpinner, label, link, outline, color, ...others } = props;
  const button: ButtonProps = { ...others, label };
  if (!floating) button.color = color;
  if (!floating || !loader) button.link = link;
  if (!floating && !loader) button.outline = outline;
  if (loader) button.animateLayout = Constants.isIOS;
  if (loader && showSpinner) {
    Object.assign(button, {
      label: undefined,
      accessibilityLabel: label,
      'aria-busy': true,
      round: true,
      children: <Loader size={Loader.sizes.SMALL} color={Colors.white} />,
    });
  }
  return floating ? <FloatingButton visible={visible} button={button} /> : <Button {...button} />;
}
