import type { LoginMagicLink, UsersServerPayload, UsersServerResponse } from '@vop/sign-in-kit';
import { pick } from 'es-toolkit';
import { pushScreen, setWelcomeScreenRoot, showModal } from '../navigation.ts';
import { ScreenNames } from '../screenNames.ts';
import { BiLogger } from './BiLogger.ts';
import { inBackground } from './inBackground.ts';
import { loginService } from './loginService.ts';
import { moduleBridge } from './moduleBridge.ts';
import { usersServerApi } from './usersServer.ts';

const INVITE_SCREEN_DELAY = 1_000;
const MAIL_SENT_DELAY = 5_000;

const PAYLOAD_FIELDS = ['guid', 'memberId', 'metaSiteId', 'twoFAToken', 'phoneHint'] as const;

export interface MagicLinkResult extends Pick<UsersServerResponse, 'success' | 'errorCode' | 'errorDescription'> {
  payload?: Pick<UsersServerPayload, (typeof PAYLOAD_FIELDS)[number]>;
}

/** Exchanges the id of a login link for a session. Never rejects. */
export async function consumeMagicLink(passportId: string): Promise<MagicLinkResult> {
  // biome-ignore lint/correctness/useHookAtTopLevel: a request to the server, no hook.
  const { success, errorCode, errorDescription, payload } = await usersServerApi.useMagicLink(passportId);
  return { success, errorCode, errorDescription, ...(payload && { payload: pick(payload, [...PAYLOAD_FIELDS]) }) };
}

/** Rejects only when a step after the users server's answer fails. */
export async function loginWithMagicLink(passportId: string): Promise<MagicLinkResult> {
  const result = await consumeMagicLink(passportId);
  if (result.success) {
    BiLogger.logMagicLinkLoginSuccess();
    await loginService.invokePostLogin('magicLink');
  }
  return result;
}

export async function handleMagicLink(componentId: string, { passportId, encryptedToken }: LoginMagicLink) {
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
  setTimeout(
    () => inBackground(() => pushScreen(componentId, ScreenNames.MAGIC_LINK_INVITE_SCREEN, undefined, { topBar })),
    INVITE_SCREEN_DELAY,
  );
}

/** After the invites module has let the user join with an invite link by mail. */
export async function onMagicLinkFlowSuccess(joined: { businessId: string; profilePrivacyStatus?: string }) {
  await loginService.invokePostLogin('magicLink');
  await moduleBridge.openMagicLinkPlace(joined.businessId, joined.profilePrivacyStatus);
}

export const onMagicLinkFlowError =
  () =>
  ({ magicLinkError }: { magicLinkError: unknown }) => {
    console.log('login', 'magicLinkError', magicLinkError);
    inBackground(() => setWelcomeScreenRoot());
  };

export async function showMagicLinkMailSentScreen() {
  setTimeout(() => inBackground(() => showModal(ScreenNames.MAGIC_LINK_SWITCH_USER_SUCCESS_SCREEN)), MAIL_SENT_DELAY);
}
