/*
 * Builds the fields of measurement events as small parts that can be merged into one item.
 * `createDataItems` binds the session id and the preset once, and its functions then add what
 * differs by event. Phase durations are measured up to the moment of the call, so a phase's part
 * has to be created when the phase ends. `analyzeNetwork` condenses a list of resources into
 * totals.
 */
import type { ResourceTiming } from '@vop/platform';
import { sumBy } from 'es-toolkit';
import type { Phase } from './LoadingPhases.ts';
import { PerfTiming } from './PerfTiming.ts';
import type { Preset } from './presets.ts';

/** Fields of a measurement. Those without a value aren't sent. */
export type Item = Record<string, unknown>;

export interface ArtifactData {
  id: string;
  version: string;
  isRollout: boolean;
}

interface AppContext {
  appId?: string;
  widgetId?: string;
  widgetArray?: unknown;
  isServerSide?: boolean;
}

/**
 * The start must come from the same `PerfTiming` clock. Fractions are cut off: from 100.2 to 350.9
 * gives 250.
 */
const calcPhaseDuration = (phaseStartTime: number) => Math.floor(PerfTiming.now() - phaseStartTime);

const loadingPhase = ({ name, phaseStartTime }: Phase): Item => ({ name, duration: calcPhaseDuration(phaseStartTime) });

/** Functions that create the parts of an event. */
export function createDataItems(sessionId: string, preset: Preset) {
  // The outer call fixes the event id, and the inner one runs per event so that `_` holds the
  // current time.
  const header = (evid: number) => (): Item => ({ src: preset.src, evid, session_id: sessionId, _: Date.now() });
  return {
    biAppLoadStart: header(preset.appLoadStart),
    biAppLoadFinish: header(preset.appLoadFinish),
    biInteractionStart: header(preset.interactionStart),
    biInteractionEnd: header(preset.interactionEnd),
    biLoadPhase: header(preset.loadPhase),
    biError: header(preset.error),
    resource: header(preset.resource),

    appName: (name: string, isServerSide?: boolean): Item => ({ appName: isServerSide ? `${name}_ssr` : name }),
    artifact: ({ id, version, isRollout }: ArtifactData): Item => ({
      artifactId: id,
      artifactVersion: version,
      isRollout,
    }),
    appContext: ({ appId, widgetId, widgetArray, isServerSide }: AppContext): Item => ({
      appId,
      widgetId,
      widgetArray: widgetArray && JSON.stringify(widgetArray),
      isServerSide,
    }),
    duration: (duration: number, firstRequestDuration: number): Item => ({ duration, firstRequestDuration }),
    customParams: (customParams: string): Item => ({ customParams }),
    loadingPhase,
    // The `name` after the spread wins: phase `fetch` with index 2 is sent as `2_fetch`.
    loadingPhasePrefixed: (phase: Phase): Item => ({ ...loadingPhase(phase), name: `${phase.index}_${phase.name}` }),
    loadingPhaseCollection: (phases: Record<string, Phase>[]): Item => ({ phases: JSON.stringify(phases) }),
  };
}

/** Summarizes what the host has loaded. */
export function analyzeNetwork(resources: ResourceTiming[]): Item | undefined {
  // Without this check, the minimum and maximum of nothing would be infinite.
  if (resources.length === 0) return undefined;
  const start = Math.min(...resources.map(({ startTime }) => startTime));
  // The span runs from the first start to the last end, so overlaps count once. Resources at 10
  // for 30 and at 20 for 50 give 70 - 10 = 60, not 80.
  const end = Math.max(...resources.map(({ startTime, duration }) => startTime + duration));
  return {
    resourceCount: resources.length,
    transferSize: sumBy(resources, ({ transferSize }) => transferSize),
    duration: Math.floor(end - start),
  };
}
