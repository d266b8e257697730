import { ErrorCodes, type LoginType } from '../constants.ts';
import type { UsersServerApi } from '../usersServer/api.ts';
import type { UsersServerResponse } from '../usersServer/types.ts';

/** What is left for the screen to do after the users server has let somebody in. */
export interface UnfinishedSignIn {
  /** The user has gone on to something else. The engine does not hear of the sign-in, and nothing is to follow. */
  isLeft?: boolean;
  /** The account must first be connected to the invite's business. The engine does not know of the sign-in yet. */
  shouldConnectUser?: boolean;
  /** To be called once the account is connected: finishes the sign-in. */
  onVerifySuccess?(): Promise<void>;
  isUserVerified?: boolean;
}

export type SignInResult = UsersServerResponse & UnfinishedSignIn;

export interface SignInFlow {
  loginType: LoginType;
  /** The link of an invite. */
  link?: string;
  /** The business of an invite. */
  businessId?: string;
  /** What the members of the invite's business may see of the user. */
  profilePrivacyStatus?: string;
  /** Aborted when the user goes on to something else: the sign-in is then not finished. */
  signal?: AbortSignal;
}

const VERIFIED_STATUSES = ['VERIFIED_OPT_IN', 'VERIFIED_OPT_OUT'];

/** After the users server has let somebody in: finishes the sign-in, or says what is missing for that. */
export const createCompletion =
  (api: Pick<UsersServerApi, 'shouldConnectUser'>, finish: (flow: SignInFlow) => Promise<void>) =>
  async (flow: SignInFlow, { payload }: UsersServerResponse): Promise<UnfinishedSignIn> => {
    const isUserVerified = VERIFIED_STATUSES.includes(payload?.mailStatus ?? '');
    const connection = flow.businessId ? await api.shouldConnectUser(flow.businessId) : undefined;
    if (flow.signal?.aborted) return { isLeft: true };
    if (connection?.shouldConnectUser && !connection.errorCode) {
      return { shouldConnectUser: true, onVerifySuccess: () => finish(flow), isUserVerified };
    }
    await finish(flow);
    return { isUserVerified };
  };

/**
 * Whether the server has connected the account, which it only does once the address is confirmed. Throws if the answer
 * doesn't say.
 */
export function isConnected({ success, errorCode }: UsersServerResponse): boolean {
  if (success === undefined || errorCode === ErrorCodes.INTERNAL_SERVER_ERROR) {
    throw new Error(`The server didn't say whether the account is connected (${errorCode})`);
  }
  return success;
}

/**
 * For an account that the invite's business does not know yet. Connects it, if its address is confirmed, and finishes
 * the sign-in; else asks for the confirmation first. Gives the answer that the screen has to look at.
 */
export async function connectMember(
  answer: SignInResult,
  steps: Pick<SignInFlow, 'signal'> & {
    connect(): Promise<UsersServerResponse>;
    finish(): Promise<void>;
    askConfirmation(): unknown;
  },
): Promise<UsersServerResponse> {
  if (answer.isUserVerified) {
    const connection = await steps.connect();
    if (steps.signal?.aborted) return connection;
    if (connection.success) await steps.finish();
    if (connection.errorCode !== ErrorCodes.DUPLICATE_CONTACT_NEED_VERIFY) return connection;
  }
  await steps.askConfirmation();
  return answer;
}
