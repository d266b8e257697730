/** What the entry point knows of the app that it starts. */
export interface AppFacts {
  /** The app's own area of the storage that the family's apps share. */
  kind: string;
  bundleId: string;
  version: string;
  buildNumber: string;
  /** Where the sign-in kits find accounts and tokens. */
  providers: string;
  /** What opens as the user's mail app. */
  mailApp: string;
  buildAgent?: boolean;
}

const unstarted: AppFacts = {
  kind: 'app',
  bundleId: 'com.example.app',
  version: '1.0.0',
  buildNumber: '1',
  providers: '/providers',
  mailApp: 'https://mail.example/',
};

export let appFacts = unstarted;

export function setAppFacts(facts = unstarted) {
  appFacts = facts;
}
