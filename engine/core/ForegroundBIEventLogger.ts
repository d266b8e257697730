import type { NotificationRegistrationService } from '../navigation/index.ts';
import { BI_EVENTS } from '../telemetry/index.ts';

export type ForegroundEventAppState = 'dead_state' | 'background' | 'semi_dead_state';

/** Reports that the app has come to the front, from which state and with which push permission. */
export class ForegroundBIEventLogger {
  private readonly notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'>;

  constructor(options: { notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'> }) {
    this.notificationRegistrationService = options.notificationRegistrationService;
  }

  logForegroundEvent = async (appState: ForegroundEventAppState): Promise<void> => {
    const pushPermission = await this.notificationRegistrationService.isRegistered();
    await engine.bi.log({ ...BI_EVENTS.FOREGROUND, app_state: appState, pushPermission });
  };
}
