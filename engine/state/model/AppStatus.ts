export class AppStatus {
  /** Undefined until the first document has been applied. */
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
