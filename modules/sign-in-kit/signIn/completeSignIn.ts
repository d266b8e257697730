import { ErrorCodes, type LoginType } from '../constants.ts';
import type { UsersServerApi } from '../usersServer/api.ts';
import type { UsersServerResponse } from '../usersServer/types.ts';

/** What the screen still has to do after the users server has accepted a sign-in. */
export interface UnfinishedSignIn {
  /** The user has left the screen. The engine isn't told about the sign-in, and the screen must ignore it. */
  hasLeft?: boolean;
  /** The account must first be connected to the invite's business. The engine doesn't know about the sign-in yet. */
  shouldConnectUser?: boolean;
  /** Finishes the sign-in. Call it once the account is connected. */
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
  /** How much of the user's profile the other members of the invite's business can see. */
  profilePrivacyStatus?: string;
  /** Aborted when the user leaves the screen, which cancels the sign-in. */
  signal?: AbortSignal;
}

const VERIFIED_STATUSES = ['VERIFIED_OPT_IN', 'VERIFIED_OPT_OUT'];

/** Finishes a sign-in that the users server has accepted, or returns what is still missing. */
export const createCompletion =
  (api: Pick<UsersServerApi, 'shouldConnectUser'>, finish: (flow: SignInFlow) => Promise<void>) =>
  async (flow: SignInFlow, { payload }: UsersServerResponse): Promise<UnfinishedSignIn> => {
    const isUserVerified = VERIFIED_STATUSES.includes(payload?.mailStatus ?? '');
    const connection = flow.businessId ? await api.shouldConnectUser(flow.businessId) : undefined;
    if (flow.signal?.aborted) return { hasLeft: true };
    if (connection?.shouldConnectUser && !connection.errorCode) {
      return { shouldConnectUser: true, onVerifySuccess: () => finish(flow), isUserVerified };
    }
    await finish(flow);
    return { isUserVerified };
  };

/** Whether the server has connected the account, which requires a confirmed address. Throws if it didn't say. */
export function isConnected({ success, errorCode }: UsersServerResponse): boolean {
  if (success === undefined || errorCode === ErrorCodes.INTERNAL_SERVER_ERROR) {
    throw new Error(`The server didn't say whether the account is connected (${errorCode})`);
  }
  return success;
}

/**
 * Connects the account to the invite's business and finishes the sign-in. If the address isn't confirmed yet, asks the
 * user to confirm it instead. Returns the response that the screen has to handle.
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
