/** What the entry point knows of the app that it starts. */
export interface AppFacts {
  /** The app's own area of the storage that the family's apps share. */
  kind: string;
  bundleId: string;
  version: string;
  buildNumber: string;
  /** Where the sign-in kits find accounts and tokens. */
  providers: string;
  /** The address of the page that opens as the user's mail app. */
  mailApp: string;
  /** The ids under which Google's sign-in knows the app. */
  googleClientId: Record<'android' | 'ios', string>;
  buildAgent?: boolean;
}

const unstarted: AppFacts = {
  kind: 'app',
  bundleId: 'com.example.app',
  version: '1.0.0',
  buildNumber: '1',
  providers: '/providers',
  mailApp: 'https://mail.example/',
  googleClientId: { android: 'app.example', ios: 'app-ios.example' },
};

export let appFacts = unstarted;

export function setAppFacts(facts = unstarted) {
  appFacts = facts;
}
