/*
 * Turns rule records into quick answers about blocked services, blocked screens and caches to
 * clear. An update rebuilds the rule objects, derives the sets and lists from them, and then
 * notifies listeners if the rules differ. Queries read the derived fields, so these must be
 * rebuilt whenever the rules change.
 */
import { createListeners } from '@vop/platform';
import { isEqual, uniq } from 'es-toolkit';
import type { ProductionRuleData, ProductionRuleRecord } from '../document/HubKitState.ts';

export const PRODUCTION_RULE_TYPE = {
  BLOCK_SERVICE: 'block_service_entirely',
  DISABLE_SCREEN: 'disable_screen',
  CLEAR_CACHE: 'clear_using_cache',
} as const;

export class ProductionRule {
  readonly type: string;
  readonly rule: { readonly ruleData?: ProductionRuleData };

  constructor({ ruleType, ruleData }: ProductionRuleRecord) {
    this.type = ruleType;
    this.rule = { ruleData };
  }

  __isEqual(other?: ProductionRule) {
    return other !== undefined && this.type === other.type && isEqual(this.rule, other.rule);
  }
}

/** Rules from the server that block services and screens or clear caches. */
export class ProductionRules {
  protected rules: ProductionRule[] = [];
  private readonly listeners = createListeners();
  private blockedServices = new Set<string>();
  private blockedScreens = new Set<string>();
  private cachesToClear: string[] = [];
  private clearsEverything = false;

  get list(): readonly ProductionRule[] {
    return this.rules;
  }

  /** Names of the modules whose stored data must be deleted. */
  get modulesCacheToClear(): readonly string[] {
    return this.cachesToClear;
  }

  get shouldClearAllCache() {
    return this.clearsEverything;
  }

  /**
   * Returns the wrappers around the data, so callers must expect ruleData to be undefined.
   */
  rulesByType(ruleType: string) {
    return this.rules.filter(({ type }) => type === ruleType).map(({ rule }) => rule);
  }

  isScreenBlocked(screenId: string) {
    return this.blockedScreens.has(screenId);
  }

  isServiceBlocked(serviceName: string) {
    return this.blockedServices.has(serviceName);
  }

  onProductionRulesChange(listener: () => void) {
    return this.listeners.add(listener).remove;
  }

  /**
   * Input that isn't an array leaves the current rules in place, whereas an empty array removes
   * them all.
   */
  __update(records: unknown) {
    if (!Array.isArray(records)) return;
    const before = this.rules;
    this.rules = (records as ProductionRuleRecord[]).map((record) => new ProductionRule(record));
    // Must run before the listeners are called, because they may ask which services or screens are
    // blocked.
    this.__updateMemoisedFields();
    if (!hasSameRules(this.rules, before)) this.listeners.emit();
  }

  /**
   * Compares the rules only, since the other fields are derived from them.
   */
  __isEqual(other?: ProductionRules) {
    return other !== undefined && hasSameRules(this.rules, other.rules);
  }

  /**
   * Needed after any direct change to the rules, because the query methods don't look at the rules
   * themselves.
   */
  __updateMemoisedFields() {
    this.blockedServices = new Set(
      this.__getAllRuleDataByType(PRODUCTION_RULE_TYPE.BLOCK_SERVICE, (data) => data.serviceName),
    );
    this.blockedScreens = new Set(
      this.__getAllRuleDataByType(PRODUCTION_RULE_TYPE.DISABLE_SCREEN, (data) => data.screenId),
    );
    this.cachesToClear = this.__getAllRuleDataByType(PRODUCTION_RULE_TYPE.CLEAR_CACHE, (data) => data.module);
    // One rule with a truthy clearAll is enough. Values of false and undefined are filtered out,
    // so false, true gives a list of length 1, and false alone gives an empty one.
    this.clearsEverything =
      this.__getAllRuleDataByType(PRODUCTION_RULE_TYPE.CLEAR_CACHE, (data) => data.clearAll).length > 0;
  }

  /** Returns unique values in the order of the rules. */
  __getAllRuleDataByType<T>(ruleType: string, pick: (data: ProductionRuleData) => T | undefined): T[] {
    // Rules without data yield undefined here, which the filter below drops along with empty
    // strings and false. The values chat, undefined, chat become just chat.
    const values = this.rulesByType(ruleType).map(({ ruleData }) => ruleData && pick(ruleData));
    return uniq(values.filter((value): value is T & {} => Boolean(value)));
  }
}

/** Ignores the order of the rules. */
const hasSameRules = (rules: readonly ProductionRule[], others: readonly ProductionRule[]) =>
  rules.length === others.length && rules.every((rule) => others.some((other) => rule.__isEqual(other)));
