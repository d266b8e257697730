/*
 * Plugs the sign-in code into the engine through one object that describes screens, callable
 * methods, listeners, deep links and broadcasts. The descriptors mostly point at functions from
 * the services and navigation code, so behaviour changes belong there. Magic links arrive through
 * the deep link below, and pendingLinks is shared between that link and the listeners. Logging out
 * leaves a mark in staticState before the single sign-on data is cleared.
 */
import type {
  BroadcastSender,
  ComponentDescriptor,
  DeepLinkDefinition,
  EngineModule,
  ListenerDescriptor,
  MethodDescriptor,
} from '@vop/engine';
import { inBackground, isNewAuthModuleEnabled, linkListeners } from '@vop/sign-in-kit';
import { BroadcastName, broadcastRegistry } from './broadcasts.ts';
import { components } from './components.ts';
import { staticState } from './constants.ts';
import { showEmailConfirmationSuccessScreen } from './navigation.ts';
import { handleDeeplink } from './services/invites.ts';
import { loginService } from './services/loginService.ts';
import { consumeMagicLink, loginWithMagicLink, showMagicLinkMailSentScreen } from './services/magicLinks.ts';
import { pendingLinks } from './services/pendingLinks.ts';
import { clearSSOData } from './services/sso.ts';
import { usersServerApi } from './services/usersServer.ts';

declare module '@vop/engine' {
  // Taking the types with typeof ties what callers see to the implementation: a parameter changed
  // in loginService shows up as a type error wherever the method is invoked.
  interface EngineMethods {
    'vop.auth.showConfirmationSuccess': typeof showEmailConfirmationSuccessScreen;
    'vop.auth.sendConfirmationEmail': typeof loginService.sendConfirmationEmail;
    'vop.auth.logout': typeof loginService.logout;
    'vop.auth.isUserEmailVerified': typeof usersServerApi.isUserEmailVerified;
    'vop.auth.reportRegistrationEventDelayed': typeof loginService.reportRegistrationEventDelayed;
    'vop.auth.showForgotSitePasswordModal': typeof loginService.showForgotSitePasswordModal;
    'vop.auth.showAlreadySiteMemberWarningScreenIfNeeded': typeof loginService.showAlreadySiteMemberWarningScreenIfNeeded;
    'vop.auth.useMagicLink': typeof consumeMagicLink;
    'vop.auth.showMagicLinkMailSentScreen': typeof showMagicLinkMailSentScreen;
  }
}

export class AuthModule implements EngineModule {
  components(): ComponentDescriptor[] {
    return components;
  }

  /**
   * Each generator returns the function itself without calling it. Functions such as
   * loginService.logout are handed over detached from their object, so they must not rely on being
   * called with it as `this`.
   */
  methods(): MethodDescriptor[] {
    return [
      {
        id: 'vop.auth.showConfirmationSuccess',
        generator: () => showEmailConfirmationSuccessScreen,
        description: 'Triggers the email confirmation flow',
      },
      {
        id: 'vop.auth.sendConfirmationEmail',
        generator: () => loginService.sendConfirmationEmail,
        description: 'Sends confirm account email',
      },
      { id: 'vop.auth.logout', generator: () => loginService.logout, description: 'Logout from the app' },
      {
        id: 'vop.auth.isUserEmailVerified',
        generator: () => usersServerApi.isUserEmailVerified,
        description: 'Returns whether email is verified',
      },
      {
        id: 'vop.auth.reportRegistrationEventDelayed',
        generator: () => loginService.reportRegistrationEventDelayed,
      },
      {
        id: 'vop.auth.showForgotSitePasswordModal',
        generator: () => loginService.showForgotSitePasswordModal,
        description: 'show forgot site password modal',
      },
      {
        id: 'vop.auth.showAlreadySiteMemberWarningScreenIfNeeded',
        generator: () => loginService.showAlreadySiteMemberWarningScreenIfNeeded,
      },
      { id: 'vop.auth.requestIDFA', generator: () => loginService.requestIDFA },
      { id: 'vop.auth.useMagicLink', generator: () => consumeMagicLink },
      { id: 'vop.auth.showMagicLinkMailSentScreen', generator: () => showMagicLinkMailSentScreen },
    ];
  }

  prefix(): string {
    return 'vop.auth';
  }

  listeners(): ListenerDescriptor[] {
    return [
      ...linkListeners(pendingLinks),
      {
        id: 'vop.creation.segmentedCreationDeeplink',
        callback: ({ segment }: { segment: string }) => {
          // The check runs for each event and not once at registration. While the new module is
          // disabled, the event is dropped here.
          if (isNewAuthModuleEnabled()) inBackground(() => handleDeeplink(segment));
        },
      },
    ];
  }

  deepLinks(): DeepLinkDefinition[] {
    return [
      {
        linkPattern: 'auth/loginMagicLink/:passportId',
        // The link opens no screens by itself; its work is done in shouldHandleNotification.
        screens: () => [],
        shouldHandleNotification: ({ payload }) => {
          // A numeric id such as 42 becomes '42', and a missing one becomes '' and not the text
          // 'undefined'. The login isn't awaited, so the callback and the return value below say
          // nothing about its outcome.
          inBackground(() => loginWithMagicLink(String(payload.passportId ?? '')));
          pendingLinks.callConsumeLinkCallback();
          return true;
        },
        mode: 'place',
        apps: ['tailored'],
      },
    ];
  }

  registerBroadcasts(createSender: (broadcastId: string, description?: string) => BroadcastSender): void {
    const { APP_STARTED } = BroadcastName;
    // The same string is the registry key and the broadcast id, so both sides have to take it from
    // BroadcastName.
    broadcastRegistry.addBroadcast(APP_STARTED, createSender(APP_STARTED, 'notify app started'));
  }

  async onLogout(): Promise<void> {
    // Set before the await, so that the flag already holds while the data is being cleared, and
    // also if clearing fails.
    staticState.didLogout = true;
    await clearSSOData();
  }
}
