/*
 * Previews the loader that fills a screen, in its default large size and with a medium size and
 * message.
 */
import { PreviewScreen } from '../../screenShell/PreviewScreen.tsx';
import { LoaderScreen } from './LoaderScreen.tsx';

export const Plain = () => (
  <PreviewScreen height={240}>
    <LoaderScreen />
  </PreviewScreen>
);
export const WithMessage = () => (
  <PreviewScreen height={240}>
    <LoaderScreen size="medium" message="Signing you in" />
  </PreviewScreen>
);
