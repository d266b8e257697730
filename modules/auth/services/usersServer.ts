/*
 * Creates the HTTP client for the users server and builds the server's API on that same client.
 */
import { getHosts } from '@vop/engine';
import { encodeFields, NativeComponents } from '@vop/platform';
import { createUsersServerApi, createUsersServerHttp } from '@vop/sign-in-kit';

export const usersServerHttp = createUsersServerHttp();

export const usersServerApi = createUsersServerApi({
  http: usersServerHttp,
  getHosts,
  // A function, so the engine's state is read when it is called, not when this module loads.
  loginLinkMail: () => ({
    fields: engine.state.system.isInternal ? { mediaId: 1 } : undefined,
    query: engine.state.system.app.select({
      tailored: () => `?${encodeFields({ metaSiteId: NativeComponents.TailoredApps.getMsid() })}`,
    }),
  }),
});
