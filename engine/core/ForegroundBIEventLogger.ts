import type { NotificationRegistrationService } from '../navigation/index.ts';
import { BI_EVENTS } from '../telemetry/index.ts';

type ForegroundEventAppState = 'dead_state' | 'background' | 'semi_dead_state';

interface Options {
  notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'>;
}

/** Reports that the app has come to the front, from which state and with which push permission. */
export class ForegroundBIEventLogger {
  constructor(private readonly options: Options) {}

  logForegroundEvent = async (appState: ForegroundEventAppState): Promise<void> => {
    const pushPermission = await this.options.notificationRegistrationService.isRegistered();
    engine.bi.log({ ...BI_EVENTS.FOREGROUND, app_state: appState, pushPermission });
  };
}
