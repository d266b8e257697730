import type { NotificationRegistrationService } from '../navigation/push/NotificationRegistrationService.ts';
import { BI_EVENTS } from '../telemetry/analytics/biEvents.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';

type ForegroundEventAppState = 'dead_state' | 'background' | 'semi_dead_state';

interface Options {
  notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Reports that the app has come to the front, from which state and with which push permission. */
export class ForegroundBIEventLogger {
  constructor(private readonly options: Options) {}

  logForegroundEvent = async (appState: ForegroundEventAppState): Promise<void> => {
    const pushPermission = await this.options.notificationRegistrationService.isRegistered();
    this.options.bi.log({ ...BI_EVENTS.FOREGROUND, app_state: appState, pushPermission });
  };
}
