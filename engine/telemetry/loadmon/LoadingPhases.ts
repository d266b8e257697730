import { getLoadStartTime } from './hostRecord.ts';
import { PerfTiming } from './PerfTiming.ts';

const CODE_PARSING_PHASE_NAME = 'codeParsingPhase';

export interface Phase {
  name: string;
  phaseStartTime: number;
  index: number;
  duration?: number;
  widgetArray?: unknown;
  widgetId?: string;
}

/** The app or widget that a phase belongs to. Most loggers have only one. */
export interface PhaseOwner {
  appId?: string;
  widgetId?: string;
}

interface Entry {
  owner: PhaseOwner;
  phase: Phase;
}

const isSame = (one: PhaseOwner, other: PhaseOwner) =>
  (one.appId ?? '') === (other.appId ?? '') && (one.widgetId ?? '') === (other.widgetId ?? '');

export class LoadingPhases {
  private readonly entries: Entry[] = [];

  constructor(private readonly appName: string) {}

  /** If a phase starts twice, keeps the first start. */
  saveLoadingPhase(name: string, owner: PhaseOwner, phaseStartTime = PerfTiming.now()) {
    if (this.getAppLoadingPhaseData(name, owner)) return;
    this.entries.push({ owner, phase: { name, phaseStartTime, index: this.ofOwner(owner).length } });
  }

  /** The time before the first phase counts as a phase of its own. */
  createCodeParsingPhaseIfNotExist(owner: PhaseOwner) {
    this.saveLoadingPhase(CODE_PARSING_PHASE_NAME, owner, getLoadStartTime(this.appName));
  }

  endLoadingPhase(name: string, owner: PhaseOwner, widgetArray?: unknown) {
    const phase = this.getAppLoadingPhaseData(name, owner);
    if (!phase || phase.duration !== undefined) return;
    phase.duration = PerfTiming.now() - phase.phaseStartTime;
    phase.widgetArray = widgetArray;
    phase.widgetId = owner.widgetId;
  }

  getAppLoadingPhaseData(name: string, owner: PhaseOwner): Phase | undefined {
    return this.ofOwner(owner).find((phase) => phase.name === name);
  }

  getPhasePreviousTo(name: string, owner: PhaseOwner): Phase | undefined {
    const phases = this.ofOwner(owner);
    return phases[phases.findIndex((phase) => phase.name === name) - 1];
  }

  /** Phases are reported when the next one starts. This returns the last one, which has no next. */
  getNextPhaseToReport(): Phase | undefined {
    const phase = this.entries.at(-1)?.phase;
    return phase?.name === CODE_PARSING_PHASE_NAME ? undefined : phase;
  }

  /** Returns all phases, or those of one app, each as a record with its name as key. */
  getPhases(appId?: string): Record<string, Phase>[] {
    return this.entries
      .filter(({ owner }) => !appId || owner.appId === appId)
      .map(({ phase }) => ({ [phase.name]: phase }));
  }

  private ofOwner(owner: PhaseOwner): Phase[] {
    return this.entries.filter((entry) => isSame(entry.owner, owner)).map(({ phase }) => phase);
  }
}
