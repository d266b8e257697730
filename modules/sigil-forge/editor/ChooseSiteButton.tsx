/*
 * Renders the button that opens the list of businesses, or nothing if `visible` is false. Callers
 * can override its defaults.
 */
import { Button, type ButtonProps } from '@vop/ui-lib';
import { sigilForgeI18n } from '../strings/index.ts';

export function ChooseSiteButton({ visible = true, ...props }: ButtonProps & { visible?: boolean }) {
  if (!visible) return null;
  return <Button fullWidth useSafeArea enableShadow label={sigilForgeI18n.i18n('logo-for-site-button')} {...props} />;
}
