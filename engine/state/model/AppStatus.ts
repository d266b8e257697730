export class AppStatus {
  /** None before the first document. */
  readonly status?: 'foreground' | 'background';

  get isForeground() {
    return this.status === 'foreground';
  }

  get isBackground() {
    return this.status === 'background';
  }

  set __status(status: 'foreground' | 'background') {
    Object.assign(this, { status });
  }
}
