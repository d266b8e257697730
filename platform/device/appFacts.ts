/** Facts about the app, passed in by its entry point. */
export interface AppFacts {
  /** The app's area of the storage that all apps of the family share. */
  kind: string;
  bundleId: string;
  version: string;
  buildNumber: string;
  /** The base URL of the sign-in providers. */
  providers: string;
  /** The URL of the page that acts as the user's mail app. */
  mailApp: string;
  /** The app's client ids for Google sign-in. */
  googleClientId: Record<'android' | 'ios', string>;
  buildAgent?: boolean;
}

const emptyFacts: AppFacts = {
  kind: 'app',
  bundleId: 'com.example.app',
  version: '1.0.0',
  buildNumber: '1',
  providers: '/providers',
  mailApp: 'https://mail.example/',
  googleClientId: { android: 'app.example', ios: 'app-ios.example' },
};

export let appFacts = emptyFacts;

export function setAppFacts(facts = emptyFacts) {
  appFacts = facts;
}
