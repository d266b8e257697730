import type { NotificationRegistrationService } from '../navigation/push/NotificationRegistrationService.ts';
import type { EngineBI } from '../telemetry/analytics/EngineBI.ts';
import { engineEvents } from '../telemetry/analytics/engineEvents.ts';

type ForegroundEventAppState = 'dead_state' | 'background' | 'semi_dead_state';

interface Services {
  notificationRegistrationService: Pick<NotificationRegistrationService, 'isRegistered'>;
  bi: Pick<EngineBI, 'log'>;
}

/** Logs that the app has moved to the foreground, with its previous state and the push permission. */
export class ForegroundBIEventLogger {
  constructor(private readonly services: Services) {}

  logForegroundEvent = async (appState: ForegroundEventAppState): Promise<void> => {
    const pushPermission = await this.services.notificationRegistrationService.isRegistered();
    engineEvents.cameToForeground(this.services.bi, appState, pushPermission);
  };
}
