/** Facts about the app, passed in by its entry point. */
export interface AppFacts {
  /** Which of the family's apps this is. Also names its area of the storage that they share. */
  kind: string;
  bundleId: string;
  version: string;
  buildNumber: string;
  /** The base URL of the sign-in providers. */
  providers: string;
  /** The URL of the page that acts as the user's mail app. */
  mailApp: string;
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
