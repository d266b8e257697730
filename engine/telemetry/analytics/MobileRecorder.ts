/*
 * Starts and stops the platform's session recorder to match the engine state, and forwards events
 * to it in between. The running flag and the last identified user belong to the module, so callers
 * share one recording. `updateRecordingState` has to be called again after a change of the state,
 * since nothing here subscribes to it.
 */
import { sessionRecorder } from '@vop/platform';
import type { ReportedState } from '../ReportedState.ts';

type EngineState = Pick<ReportedState, 'system' | 'experiments' | 'user'>;

const none = () => undefined;

let isRecording = false;
let reportedUserId: string | undefined;

/**
 * An app without an experiment never qualifies, and neither do simulators or internal users.
 */
function isEnabled(engineState: EngineState): boolean {
  const { isSimulator, isInternal } = engineState.system;
  const experiment = MobileRecorder.experimentSpec(engineState);
  return !isSimulator && !isInternal && experiment !== undefined && engineState.experiments.isEnabled(experiment);
}

/** Records sessions in those of the family's apps that enable it. */
export const MobileRecorder = {
  experimentSpec: ({ system }: Pick<ReportedState, 'system'>) =>
    system.app.exhaustiveSelect<string | undefined>({
      commons: none,
      steward: () => 'specs.vhk.UseVopMobileRecorder',
      workout: none,
      eateries: none,
      tailored: none,
      sigilforge: none,
    }),

  // Acts only on a change, so repeated calls don't restart a running session.
  updateRecordingState(engineState: EngineState) {
    const isWanted = isEnabled(engineState);
    if (isWanted && !isRecording) MobileRecorder.startRecording(engineState);
    if (!isWanted && isRecording) MobileRecorder.stopRecording();
  },

  startRecording(engineState: Pick<ReportedState, 'user'>) {
    sessionRecorder.restart();
    isRecording = true;
    MobileRecorder.reportUserIDEvent(engineState);
  },

  stopRecording() {
    sessionRecorder.shutdown();
    isRecording = false;
  },

  reportUserIDEvent({ user: { id = '' } }: Pick<ReportedState, 'user'>) {
    // Starts as undefined, so even a missing id, read as '', is identified once.
    if (id === reportedUserId) return;
    sessionRecorder.identify(id, {});
    reportedUserId = id;
  },

  startScreen: (screenName: string) => MobileRecorder.event('Start_Screen', { screenName }),

  event(name: string, properties: object = {}) {
    if (isRecording) sessionRecorder.event(name, properties);
  },
};
