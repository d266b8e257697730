/*
 * Wires the real state services, sessions and logout handler to a given server, and replaces
 * navigation, modules and telemetry with small fakes. Requests go through one local `fetch`, which
 * adds the current cookie and records the path. Shown roots and login hooks go into arrays that
 * the caller can check. The returned functions let a test sign in, update, press refresh, log out
 * or hold back a request.
 */
import { type AppWindows, appWindows as ownWindows, sealedStorage } from '@vop/platform';
import { createAppConfig } from '../base/appConfig.ts';
import type { AppKind } from '../base/appKind.ts';
import { LogoutLinkHandler } from '../navigation/links/LogoutLinkHandler.ts';
import { RootChooser } from '../navigation/RootChooser.ts';
import { createStateServices } from '../state/createStateServices.ts';
import { StateUpdateRequest } from '../state/manager/StateUpdateRequest.ts';
import { VisitorModeUtils } from '../state/server/VisitorModeUtils.ts';
import { eraseUserDataAtEnd } from '../state/session/eraseUserDataAtEnd.ts';
import { Sessions } from '../state/session/Sessions.ts';
import { JsonStore } from '../state/storage/JsonKeyValueStore.ts';
import { createTestServices } from './testServices.ts';

interface Server {
  app: { request(url: string, options?: RequestInit): Response | Promise<Response> };
  signIn(email: string): { name: string; value: string };
}

/** For tests: starts the engine's state services with a real server. Records the roots instead of showing screens. */
export async function startStateServices(
  server: Server,
  appWindows: AppWindows = ownWindows,
  app: AppKind = 'sigilforge',
) {
  let cookie = '';
  let refresh = async () => {};
  const requests: string[] = [];
  const roots: string[] = [];
  /** Records calls of the modules' hooks. */
  const hooks: string[] = [];
  const fetch = async (url: string, { headers, ...options }: RequestInit = {}) => {
    // Recorded before sending, so requests that fail are listed too. Only the path is kept,
    // without the query.
    requests.push(new URL(url).pathname);
    const response = await server.app.request(url, {
      ...options,
      headers: { ...(headers as object), Cookie: cookie },
    });
    // A real `fetch` rejects when the network fails, while a handler can only return
    // `Response.error()`. This turns one into the other, so the services see a rejected promise.
    if (response.type === 'error') throw new TypeError('Network request failed');
    return response;
  };
  // Callers go through this object at the time of each request, so `holdNext` can swap the
  // function after the services have been created.
  const network = { fetch };

  // Sessions that are still in the sealed storage are restored, so a test can prepare them before
  // this call.
  const sessions = await Sessions.restore({ storage: new JsonStore(sealedStorage), appWindows });
  const { bi, engineState } = createTestServices(app);
  const visitorModeUtils = new VisitorModeUtils({ engineState });
  const navigator = {
    rootIsSetOnce: false,
    setRootIsSetOnce() {
      navigator.rootIsSetOnce = true;
    },
    showLoadingScreen: async () => void roots.push('loading'),
    startTabbedApp: async () => void roots.push('tabs'),
    startLoginRoot: async () => void roots.push('login'),
    showErrorScreen: async (_reason: string, onRefresh: () => Promise<void>) => {
      roots.push('error');
      // Keeps the handler of the latest error screen for `pressRefresh`, which does nothing until
      // such a screen has been shown.
      refresh = onRefresh;
    },
  };
  const { showRoot } = new RootChooser({
    navigator,
    moduleManager: { getTabs: () => [{ id: 'home', screen: 'home' }] },
    moduleRegistry: { __notifyListeners() {} },
    tabSelectionListener: { register() {} },
    visitorModeUtils,
    resolveBusiness: async () => true,
  });
  const services = createStateServices({
    app,
    appConfig: createAppConfig(app),
    installationId: 'installation',
    sessions,
    engineState,
    fetch: (...request) => network.fetch(...request),
    bi,
    loadmon: { interactionStarted: () => ({}), interactionEnded() {} },
    errorHandler: { setAppUserInfo() {} },
    moduleManager: { onLogin: () => void hooks.push('login'), onLogout: () => void hooks.push('logout') },
    moduleRegistry: {
      hasMethod: () => false,
      // The only method that is called: signing out of the server.
      invoke: () =>
        network.fetch('http://localhost/m/signout').then(
          ({ ok }) => ok,
          () => false,
        ) as never,
      observable: () => undefined,
    },
    visitorModeUtils,
    navigator,
    showRoot,
    // The services need `logOut`, and the logout handler behind it needs the services. The arrow
    // function breaks this circle by looking up the constant only when called; a direct reference
    // here would throw, as it is declared further down.
    logOut: () => logOut(),
  });
  services.stateManager.register();
  eraseUserDataAtEnd({ ...services, sessions, persistentDbStorage: { clearDbTables: async () => {} } });
  const logoutLinkHandler = new LogoutLinkHandler({
    ...services,
    navigator,
    sessions,
    subscriptionService: { unsubscribe: async () => {} },
    notificationRegistrationService: { reset() {} },
  });
  const logOut = () => logoutLinkHandler.handle({ link: 'core/pre-login' });
  // Comes last, so that the manager is registered and the erasing of user data is set up before
  // any stored state takes effect.
  services.stateManager.applyStoredState();

  return {
    ...services,
    engineState,
    hooks,
    logOut,
    navigator,
    requests,
    roots,
    sessions,
    /** Delays the next request, or only its response, until the returned function is called. */
    holdNext(part: 'request' | 'answer') {
      let release = () => {};
      const released = new Promise<void>((resolve) => {
        release = resolve;
      });
      // Holds one request only: the first call puts the normal `fetch` back, so requests that
      // follow it pass at once, even while this one still waits.
      network.fetch = async (...request) => {
        network.fetch = fetch;
        // For 'request' the server hears nothing until the release. For 'answer' it has already
        // handled the request, and only its response waits at the second `await`. After a release,
        // that `await` no longer delays anything.
        if (part === 'request') await released;
        const answer = await fetch(...request);
        await released;
        return answer;
      };
      return release;
    },
    pressRefresh: () => refresh(),
    // Only changes the cookie for later requests. The engine learns of the user when a request,
    // such as one started by `update`, brings an answer.
    signIn(email: string) {
      const { name, value } = server.signIn(email);
      cookie = `${name}=${value}`;
    },
    update: (change: (request: StateUpdateRequest) => StateUpdateRequest) =>
      services.stateManager.updateState(change(new StateUpdateRequest())),
  };
}
