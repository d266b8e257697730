/*
 * Answers whether a named feature is on, using a set of strings that an update replaces as a
 * whole.
 */
import type { FeatureConfig } from '../document/HubKitState.ts';

/** Feature toggles from the last applied document. */
export class Experiments {
  protected values: FeatureConfig = {};

  /**
   * Only the string 'true' turns a feature on. A listed 'false' wins over a default of true.
   */
  isEnabled(name: string, defaultValue = false): boolean {
    return Object.hasOwn(this.values, name) ? this.values[name] === 'true' : defaultValue;
  }

  __update(featureConfig: FeatureConfig) {
    this.values = featureConfig;
  }
}
