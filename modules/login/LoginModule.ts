/*
 * Describes the older sign-in to the engine: its components, methods, listeners and one broadcast.
 * Most methods import `actions.ts` when called, while the shared state in `state.ts` is loaded at
 * once, because listeners can receive links before any action runs. Listeners store what a link
 * brought in `pendingLinks` and then notify whoever waits there.
 */
import type {
  BroadcastSender,
  ComponentDescriptor,
  EngineModule,
  ListenerDescriptor,
  MethodDescriptor,
} from '@vop/engine';
import { linkListeners, signOut } from '@vop/sign-in-kit';
import { components } from './components.ts';
import { forwarded } from './forwarding.ts';
import { APP_STARTED, loginBroadcasts, loginState, pendingLinks } from './state.ts';
import { usersServerApi } from './usersServer.ts';

/**
 * Imports the type alone, which leaves no trace at run time. An ordinary import would load the
 * actions together with this module and defeat `lazyMethod`.
 */
type Actions = typeof import('./actions.ts').loginActions;

/** Loads the code of most methods when one is first called. */
const lazyMethod =
  <Args extends unknown[]>(run: (actions: Actions, ...args: Args) => unknown) =>
  () =>
  async (...args: Args) =>
    run((await import('./actions.ts')).loginActions, ...args);

/** The family's older sign-in. */
export class LoginModule implements EngineModule {
  prefix(): string {
    return 'login';
  }

  components(): ComponentDescriptor[] {
    return components;
  }

  /**
   * Each `generator` returns the function that callers get. Lazy methods return a promise and take
   * one object, which is unpacked here into the separate arguments of the action. Logging out
   * passes a local sign-out along with the id of the newer method, for when the call is not
   * forwarded.
   */
  methods(): MethodDescriptor[] {
    return [
      { id: 'login.shouldConnectUser', generator: () => usersServerApi.shouldConnectUser },
      // Not lazy, because logging out must work offline.
      { id: 'login.logout', generator: () => forwarded('vop.auth.logout', () => signOut(usersServerApi)) },
      {
        id: 'login.showForgotSitePasswordModal',
        generator: lazyMethod((actions, member: { email: string; metaSiteId: string; siteMemberInstanceId: string }) =>
          actions.showForgotSitePasswordModal(member.email, member.metaSiteId, member.siteMemberInstanceId),
        ),
      },
      {
        id: 'login.sendEmailConfirmation',
        generator: lazyMethod((actions, { email }: { email: string }) => actions.sendConfirmationEmail(email)),
      },
      {
        id: 'login.useMagicLink',
        generator: lazyMethod((actions, { passportId }: { passportId: string }) =>
          actions.consumeMagicLink(passportId),
        ),
      },
      {
        id: 'login.showMagicLinkMailSentScreen',
        generator: lazyMethod((actions) => actions.showMagicLinkMailSentScreen()),
      },
      { id: 'login.isLoginV2Enabled', generator: () => () => true },
      {
        id: 'login.showAlreadySiteMemberWarningScreenIfNeeded',
        generator: lazyMethod((actions, check: Parameters<Actions['showAlreadySiteMemberWarningScreenIfNeeded']>[0]) =>
          actions.showAlreadySiteMemberWarningScreenIfNeeded(check),
        ),
      },
    ];
  }

  listeners(): ListenerDescriptor[] {
    return [
      {
        id: 'core.temp_startedTabbedApp',
        // Once the tabbed app has started, the login no longer has to wait for a link.
        callback() {
          loginState.shouldWaitForLink = false;
        },
      },
      ...linkListeners(pendingLinks),
      {
        id: 'vop.creation.segmentedCreationDeeplink',
        // The segment is saved before the callback runs, so that the callback finds it in
        // `pendingLinks`.
        callback({ segment }: { segment: string }) {
          console.log('login callback: vop.creation.segmentedCreationDeeplink', segment);
          pendingLinks.saveSegmentedCreationInfo(segment);
          pendingLinks.callConsumeLinkCallback();
        },
      },
    ];
  }

  /**
   * Links the sender to the shared `loginBroadcasts`, through which code outside this class can
   * announce the start of the app.
   */
  registerBroadcasts(createSender: (broadcastId: string) => BroadcastSender): void {
    loginBroadcasts.addBroadcast(APP_STARTED, createSender(APP_STARTED));
  }
}
