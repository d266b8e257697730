import type { IncomingActivity } from '../../modules/links.ts';
import { APP_FOREGROUND_STATE, type AppForegroundState } from '../document/HubKitState.ts';

export class StateUpdateRequest {
  private _providedForegroundState: AppForegroundState = APP_FOREGROUND_STATE.ACTIVE;
  private _refreshServer = false;
  private overrideForceSetRoot = false;
  private _showsErrorScreenOnError = false;
  private _activity?: IncomingActivity;
  private _isSignIn = false;

  get providedForegroundState() {
    return this._providedForegroundState;
  }

  get refreshServer() {
    return this._refreshServer;
  }

  get isSetRoot() {
    return this.overrideForceSetRoot;
  }

  get shouldShowErrorScreenOnError() {
    return this._showsErrorScreenOnError;
  }

  get activity() {
    return this._activity;
  }

  get isSignIn() {
    return this._isSignIn;
  }

  /** Shows the error screen if the user's state can't be fetched. */
  showErrorScreenOnError(): this {
    this._showsErrorScreenOnError = true;
    return this;
  }

  /** Fetches the state of the user who has just signed in. */
  afterSignIn(): this {
    this._isSignIn = true;
    return this;
  }

  /** Adds the activity's screens when the root is set. */
  withActivity(activity?: IncomingActivity): this {
    this._activity = activity;
    return this;
  }

  withForegroundMode(state: AppForegroundState): this {
    if (!Object.values(APP_FOREGROUND_STATE).includes(state)) throw new Error('Invalid foregroundState');
    this._providedForegroundState = state;
    return this;
  }

  forceSetRoot(): this {
    this.overrideForceSetRoot = true;
    return this;
  }

  /** Fetches the user's state from the server, unless the user is signed out. */
  forceServerRefresh(): this {
    this._refreshServer = true;
    return this;
  }
}
