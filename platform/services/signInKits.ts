/*
 * Signs users in with Facebook, Google or Apple by means of web requests and a dialog instead of
 * native SDKs. Each sign-in fetches the provider's accounts, lets the user choose one, and then
 * posts its id to get a token. The Google and Apple kits hand the result to the caller and keep
 * nothing. The Facebook kit keeps account and token in a module variable, so its token and its
 * graph requests depend on an earlier successful login.
 */
import { View } from 'react-native';
import { appFacts } from '../device/appFacts.ts';
import { device } from '../device/device.ts';
import { browserFetch } from '../device/networking.ts';
import { systemText } from '../device/systemTexts.ts';
import { showDialog } from './dialog.ts';

type Provider = 'facebook' | 'google' | 'apple';

interface Account {
  id: string;
  name: string;
  email?: string;
}

/**
 * The request manager below reads only `callback`, and passes either an error or a result, not
 * both.
 */
export interface GraphRequest {
  path: '/me';
  fields: string;
  accessToken?: string;
  callback(error?: Error, result?: Account): void;
}

const titles: Record<Provider, string> = { facebook: 'Facebook', google: 'Google', apple: 'Apple' };

/**
 * Requests `<providers>/google/accounts` for ('google', 'accounts'). An error status doesn't
 * reject a fetch by itself, so it is turned into an error here. The JSON isn't checked against the
 * types that callers give it.
 */
async function ask(provider: Provider, path: string, init?: RequestInit) {
  const response = await browserFetch(`${appFacts.providers}/${provider}/${path}`, init);
  if (!response.ok) throw new Error(`${titles[provider]} responded with ${response.status}`);
  return response.json();
}

/** Lets the user choose one of the provider's accounts. Resolves with undefined if the user cancels. */
async function chooseAccount(provider: Provider): Promise<Account | undefined> {
  const accounts: Account[] = await ask(provider, 'accounts');
  // The promise settles when a button is pressed: an account or "cancel" resolves it, "Fail"
  // rejects it.
  return new Promise((resolve, reject) => {
    // Offered outside production only, to try out how the app handles a failed sign-in.
    const fail = { text: 'Fail', onPress: () => reject(new Error(`${titles[provider]} sign-in failed`)) };
    showDialog(titles[provider], undefined, [
      ...accounts.map((account) => ({ text: account.email ?? account.name, onPress: () => resolve(account) })),
      { text: systemText('cancel'), style: 'cancel', onPress: () => resolve(undefined) },
      ...(import.meta.env.MODE === 'production' ? [] : [fail]),
    ]);
  });
}

async function fetchToken(provider: Provider, { id }: Account): Promise<string> {
  const { token } = await ask(provider, 'token', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ id }),
  });
  return token;
}

/**
 * Turns a cancellation into an error, unlike `facebookKit.logIn`, which reports it in its result.
 */
async function signIn(provider: Provider) {
  const account = await chooseAccount(provider);
  if (!account) throw new Error(`${titles[provider]} sign-in was canceled`);
  return { account, token: await fetchToken(provider, account) };
}

/**
 * Undefined while nobody is signed in. It is gone after a reload.
 */
let facebookUser: { account: Account; token: string } | undefined;

export const facebookKit = {
  async logIn(_permissions: string[]) {
    const account = await chooseAccount('facebook');
    // The assignment happens only once the token has arrived. If the user cancels or the token
    // request fails, an earlier user stays signed in.
    if (account) facebookUser = { account, token: await fetchToken('facebook', account) };
    return { isCancelled: !account };
  },
  async currentAccessToken() {
    if (!facebookUser) throw new Error('No user is signed in to Facebook');
    return facebookUser.token;
  },
  async logOut() {
    facebookUser = undefined;
  },
  createRequestManager() {
    const waiting: GraphRequest[] = [];
    return {
      addRequest: (request: GraphRequest) => void waiting.push(request),
      start() {
        // Empties the queue before the first callback runs. A second start therefore repeats
        // nothing, and a request added by a callback waits for the next start.
        for (const { callback } of waiting.splice(0)) {
          // Passes on a copy, so that a callback can't change the stored account.
          if (facebookUser) callback(undefined, { ...facebookUser.account });
          else callback(new Error('No user is signed in to Facebook'));
        }
      },
    };
  },
};

export const googleKit = {
  // Read on each access, not once at import, so it follows the current app facts and device.
  get clientId() {
    return appFacts.googleClientId[device.os];
  },
  async configure(_options: { webClientId: string }) {},
  async hasPlayServices() {},
  async signOut() {},
  async signIn() {
    const { account, token } = await signIn('google');
    // An account may lack an email address, but callers get a string in any case.
    const { id, name, email = '' } = account;
    return { user: { id, name, email }, idToken: token, serverAuthCode: token };
  },
};

/** A native view for social sign-in on phones. Empty in browsers. */
export const RNSocial = View;

export const appleKit = {
  async authenticate() {
    const { account, token } = await signIn('apple');
    // "Ada Mary Lee" becomes "Ada" and "Mary Lee". For a single word, the joined rest is empty and
    // `lastName` is undefined.
    const [firstName, ...others] = account.name.split(' ');
    return {
      email: account.email,
      user: account.id,
      firstName,
      lastName: others.join(' ') || undefined,
      identityToken: token,
      authorizationCode: token,
    };
  },
};
