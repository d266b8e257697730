/*
 * Signs users in through emailed links and opens the screens that belong to them. A link's
 * `passportId` is exchanged on the server, and after a success `invokePostLogin` opens the app.
 * Screens are opened through `inBackground`, so callers don't wait for them.
 */
import { pushScreen, showModal } from '@vop/platform';
import {
  consumeMagicLink as consume,
  inBackground,
  type LoginMagicLink,
  type MagicLinkResult,
  moduleBridge,
} from '@vop/sign-in-kit';
import { BiLogger } from '../bi.ts';
import { setWelcomeScreenRoot } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { loginService } from './loginService.ts';
import { usersServerApi } from './usersServer.ts';

const INVITE_SCREEN_DELAY = 1_000;
const MAIL_SENT_DELAY = 5_000;

export const consumeMagicLink = (passportId: string, signal?: AbortSignal) =>
  consume(usersServerApi, passportId, signal);

/** Returns the server's errors. Only rejects if the app can't open after the sign-in. */
export async function loginWithMagicLink(passportId: string, signal?: AbortSignal): Promise<MagicLinkResult> {
  const result = await consumeMagicLink(passportId, signal);
  if (result.success) {
    BiLogger.logMagicLinkLoginSuccess();
    // The server has already accepted the link here. An abort only keeps the app from opening.
    if (!signal?.aborted) await loginService.invokePostLogin('magicLink');
  }
  return result;
}

export async function handleMagicLink(componentId: string, { passportId, encryptedToken }: LoginMagicLink) {
  // Without a passport there is nothing to exchange, so no screen opens.
  if (!passportId) return;
  inBackground(() => pushScreen(componentId, ScreenNames.MAGIC_LINK_LOGIN_SCREEN, { passportId, encryptedToken }));
}

export async function handleMagicLinkInvite(componentId: string) {
  const topBar = {
    noBorder: true,
    elevation: 0,
    drawBehind: true,
    background: { translucent: true, color: 'transparent' },
  };
  // The caller's promise resolves at once, and the screen follows after the delay.
  setTimeout(
    () => inBackground(() => pushScreen(componentId, ScreenNames.MAGIC_LINK_INVITE_SCREEN, undefined, { topBar })),
    INVITE_SCREEN_DELAY,
  );
}

/** Called when the user has joined a business through an emailed link. */
export async function onMagicLinkFlowSuccess(joined: { businessId: string; profilePrivacyStatus?: string }) {
  // Awaited first: if the app can't open, this rejects and the business isn't opened either.
  await loginService.invokePostLogin('magicLink');
  await moduleBridge.openMagicLinkPlace(joined.businessId, joined.profilePrivacyStatus);
}

/**
 * Call it once to get the handler, which logs the error and returns to the welcome screen.
 */
export const onMagicLinkFlowError =
  () =>
  ({ magicLinkError }: { magicLinkError: unknown }) => {
    console.log('login', 'magicLinkError', magicLinkError);
    inBackground(() => setWelcomeScreenRoot());
  };

export async function showMagicLinkMailSentScreen() {
  setTimeout(() => inBackground(() => showModal(ScreenNames.MAGIC_LINK_SWITCH_USER_SUCCESS_SCREEN)), MAIL_SENT_DELAY);
}
