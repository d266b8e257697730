/*
 * Builds the users server client that the login views share; isInternal is read on each
 * loginLinkMail call.
 */
import { getHosts } from '@vop/engine';
import { createUsersServerApi, createUsersServerHttp } from '@vop/sign-in-kit';

export const usersServerApi = createUsersServerApi({
  http: createUsersServerHttp(),
  getHosts,
  loginLinkMail: () => ({ fields: engine.state.system.isInternal ? { mediaId: 1 } : undefined }),
});
