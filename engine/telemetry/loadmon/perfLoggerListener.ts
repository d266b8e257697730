/*
 * Turns native start times and screen appearances into interactions of the load monitor, with
 * explicit times in place of the current one. On Android, a native listener supplies the moment of
 * completion; elsewhere, the first screen to appear does. The returned settings change variables
 * that these handlers read when they run. The root screen's name must therefore be set before that
 * screen appears, or it isn't recognized as home.
 */
import { device, NativeComponents, NativeModules, screens } from '@vop/platform';
import { onTearDown } from '../../base/tearDown.ts';
import type { EngineBI } from '../analytics/EngineBI.ts';
import { engineEvents } from '../analytics/engineEvents.ts';
import type { ReportedState } from '../ReportedState.ts';
import type { LoadmonLogger } from './LoadmonLogger.ts';
import { PerfTiming } from './PerfTiming.ts';

type Interactions = Pick<LoadmonLogger, 'interactionStarted' | 'interactionEnded'>;

export interface PerfLoggerListenerSettings {
  /** Enables reports of the time to interactive. */
  setTTIReportOn(isOn: boolean): void;
  /** Sets the home screen. */
  setTTIReportRootScreenName(screen: string): void;
  /** Waits for the first screen of the tabbed app. */
  startTabbedAppListener(screen: string): void;
}

const HOME = 'init-total-home-screen';
const LOGIN = 'init-total-login';

const nativeIds: Record<string, string> = { tti_complete: HOME, tti_complete_login: LOGIN };

/** Per process, not per start, because a failed start is retried on the same screen. */
let isFirstAppearance = true;

interface Options {
  loadmon: Interactions;
  /** Returns undefined until the engine exists. */
  getServices: () => { engineState: Pick<ReportedState, 'experiments'>; bi: Pick<EngineBI, 'log'> } | undefined;
}

/** Reports the time from the native start until the first screen is usable. */
export function initPerfLoggerListener({ loadmon, getServices }: Options): PerfLoggerListenerSettings {
  let ttiReportOn = true;
  let rootScreenName: string | undefined;

  function report(interaction: string, start: number, end: number) {
    loadmon.interactionStarted(interaction, { timeOverride: start });
    loadmon.interactionEnded(interaction, { timeOverride: end });
  }

  async function onInteractive(nativeId: string, time: number | string) {
    const start = await NativeComponents.Utilities.getAppStartTime();
    const created = await NativeComponents.Utilities.getAppOnCreateCompletionTime();
    // Looked up after the awaits, and may still be undefined. In that case the analytics event is
    // skipped, the interactions are reported anyway, and the native timing is cleared.
    const { bi, engineState } = getServices() ?? {};
    if (bi) engineEvents.startMeasured(bi, 'androidMainApplicationDuration', created - start);
    report('init-android-onstart', start, created);
    const interaction = nativeIds[nativeId];
    // The time can arrive as a string: `'1234.9'` becomes 1234. An id that isn't in `nativeIds`
    // gets no report.
    if (ttiReportOn && interaction) report(interaction, start, Math.trunc(Number(time)));
    const isWanted = engineState?.experiments.isEnabled('specs.vhk.loadingPerformanceMeasurement');
    // Both branches stop the native timing. `reportNativeIntervals` does it itself, after it has
    // fetched the intervals.
    if (isWanted) await reportNativeIntervals(loadmon);
    else NativeModules.StartupTiming.stopAndClear();
  }

  async function onFirstAppearance(screen: string) {
    const interaction = screen === rootScreenName ? HOME : screen.endsWith('.LoginRoot') ? LOGIN : undefined;
    if (!interaction || !ttiReportOn) return;
    // Taken before the await, so that the native call doesn't lengthen the measurement.
    const now = Date.now();
    const start = await NativeComponents.Utilities.getAppStartTime();
    // Converts wall-clock times to the clock of `PerfTiming`. If the wall clock shows 10000 and
    // `PerfTiming` 400, the difference is 9600, so a start at 9700 becomes 100 and an appearance
    // at 9990 becomes 390. Where `PerfTiming` falls back to `Date.now`, the difference is about
    // zero.
    const clockDifference = Date.now() - PerfTiming.now();
    report(interaction, start - clockDifference, now - clockDifference);
  }

  if (device.os === 'android') {
    const { StartupTiming } = NativeModules;
    StartupTiming.registerTTINativeIds(Object.keys(nativeIds));
    StartupTiming.registerTTICompletedListener((nativeId, time) => {
      onInteractive(nativeId, time).catch(console.error);
    });
    onTearDown(StartupTiming.stopAndClear);
  } else {
    const subscription = screens.onAppeared(({ componentName }) => {
      // Whichever screen appears first uses up the flag, even if it is neither home nor login.
      // Later screens then aren't measured, as their times would include what the user did in
      // between.
      if (!isFirstAppearance) return;
      isFirstAppearance = false;
      onFirstAppearance(componentName).catch(console.error);
    });
    onTearDown(() => subscription.remove());
  }

  return {
    setTTIReportOn(isOn) {
      ttiReportOn = isOn;
    },
    setTTIReportRootScreenName(screen) {
      rootScreenName = screen;
    },
    startTabbedAppListener(screen) {
      const subscription = screens.onAppeared(({ componentName }) => {
        if (componentName !== screen) return;
        // Removed on the first match, so that returning to the screen doesn't end the interaction
        // again.
        subscription.remove();
        loadmon.interactionEnded('init-startTabbedApp');
      });
    },
  };
}

interface NativeInterval {
  name: string;
  start?: boolean;
  time: number;
}

async function reportNativeIntervals(loadmon: Interactions) {
  const { StartupTiming } = NativeModules;
  const bounds = await StartupTiming.getIntervalBounds();
  StartupTiming.stopAndClear();
  // Empty bounds, or a result without `data`, give an empty list and thus no reports.
  const { data = [] }: { data?: NativeInterval[] } = bounds ? JSON.parse(bounds) : {};
  for (const { name, start, time } of data) {
    // `load_bundle[1]` becomes `init-native-load-bundle-1`.
    const interaction = `init-native-${name.replace('_', '-').replace('[', '-').replace(']', '')}`;
    // An entry without a truthy `start` counts as an end. Start and end pair up through the
    // interaction name, so both entries need the same native name.
    if (start) loadmon.interactionStarted(interaction, { timeOverride: time });
    else loadmon.interactionEnded(interaction, { timeOverride: time });
  }
}
