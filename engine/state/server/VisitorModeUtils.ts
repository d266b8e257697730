/*
 * Answers three questions that build on each other: whether this app uses the visitor endpoint,
 * whether visitor mode is on, and whether the user is in it now. Only `tailored` can get a yes,
 * and only with the experiment on; visitor mode also needs businesses in the state, and being in
 * it needs a user who isn't logged in.
 */
import type { FeatureConfig } from '../document/HubKitState.ts';
import { Experiments } from '../model/Experiments.ts';
import type { State } from '../model/State.ts';

const VISITOR_EXPERIMENT = 'specs.vhk.visitorModeAllowTailoredWithoutLogin';

type ExperimentsSource = Experiments | FeatureConfig;

/**
 * In a plain `FeatureConfig` only the exact string `'true'` counts, so a missing key means off.
 */
export const isVisitorExperimentEnabled = (source: ExperimentsSource): boolean =>
  source instanceof Experiments ? source.isEnabled(VISITOR_EXPERIMENT) : source[VISITOR_EXPERIMENT] === 'true';

const never = () => false;

/** Whether the app can be used without signing in. */
export class VisitorModeUtils {
  constructor(
    private readonly services: { engineState: Pick<State, 'system' | 'user' | 'experiments' | 'businesses'> },
  ) {}

  shouldUseVisitorEndpoint = (experiments: ExperimentsSource = this.services.engineState.experiments): boolean =>
    this.services.engineState.system.app.exhaustiveSelect({
      commons: never,
      steward: never,
      eateries: never,
      workout: never,
      tailored: () => isVisitorExperimentEnabled(experiments),
      sigilforge: never,
    });

  isVisitorModeEnabled = (experiments?: ExperimentsSource): boolean =>
    this.shouldUseVisitorEndpoint(experiments) && !this.services.engineState.businesses.isEmpty;

  isInVisitorMode = (experiments?: ExperimentsSource): boolean =>
    this.isVisitorModeEnabled(experiments) && !this.services.engineState.user.isLoggedIn;
}
