/*
 * Holds the signed-in user, with the id deciding whether there is one. An update overwrites the
 * id, name and email and passes the preferences on, so an empty record signs the user out.
 */
import { isEmployeeEmail } from '../document/documentReaders.ts';
import type { PreferencesRecord, UserInfo } from '../document/HubKitState.ts';

export class UserPreferences {
  /** Data that modules have stored for the user. */
  readonly userProps: PreferencesRecord['userProps'] = {};

  __update(preferences?: PreferencesRecord) {
    // Replaces the stored data as a whole. Keys that the new preferences lack are gone.
    Object.assign(this, { userProps: preferences?.userProps ?? {} });
  }
}

export class User {
  /** Empty while the user is signed out. */
  readonly id: string = '';
  readonly username?: string = '';
  readonly email?: string;
  readonly preferences: UserPreferences = new UserPreferences();

  get isLoggedIn() {
    return Boolean(this.id);
  }

  get isVopEmployee() {
    return isEmployeeEmail(this.email);
  }

  __update({ userId = '', userName, email, preferences }: UserInfo) {
    Object.assign(this, { id: userId, username: userName, email });
    // Updates the same preferences object, so references to it stay current.
    this.preferences.__update(preferences);
  }
}
