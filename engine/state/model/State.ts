/*
 * Builds the parts of the app state once and passes the sections of a document on to them. The
 * parts stay the same objects for the life of the state, so their listeners survive new documents.
 * A section that is missing from a document resets its part instead of keeping old values. The
 * system part takes its facts at creation and no document touches it.
 */
import type { AppConfig } from '../../base/appConfig.ts';
import type { AppKind } from '../../base/appKind.ts';
import { APP_FOREGROUND_STATE, type HubKitState } from '../document/HubKitState.ts';
import { AppStatus } from './AppStatus.ts';
import { Businesses, type ObservableFn } from './Businesses.ts';
import { Experiments } from './Experiments.ts';
import { ProductionRules } from './ProductionRules.ts';
import { System } from './System.ts';
import { User } from './User.ts';

export interface StateOptions {
  app: AppKind;
  installationId: string;
  appConfig?: AppConfig;
  observableFn?: ObservableFn;
}

export interface StateParts {
  system: System;
  appStatus: AppStatus;
  user: User;
  experiments: Experiments;
  businesses: Businesses;
  productionRules: ProductionRules;
}

/** The object model of the app-state document. Read-only: it only changes when a new document is applied. */
export class State<Parts extends StateParts = StateParts> {
  /**
   * Partial, because an override of createParts may leave parts out. The getters then throw, while
   * applying a document skips the missing parts.
   */
  protected readonly parts: Partial<Parts>;

  constructor(options: StateOptions) {
    this.parts = this.createParts(options);
  }

  get system(): Parts['system'] {
    return required(this.parts.system, 'system is not initialized');
  }

  get appStatus(): Parts['appStatus'] {
    return required(this.parts.appStatus, 'appStatus is not initialized');
  }

  get user(): Parts['user'] {
    return required(this.parts.user, 'user is not initialized');
  }

  get experiments(): Parts['experiments'] {
    return required(this.parts.experiments, 'experiments is not initialized');
  }

  get businesses(): Parts['businesses'] {
    return required(this.parts.businesses, 'businesses is not initialized');
  }

  get productionRules(): Parts['productionRules'] {
    return required(this.parts.productionRules, 'production rules are not initialized');
  }

  /** No document means signed out. Updates the businesses last, because their listeners read the other parts. */
  __onAppStateChange(document: HubKitState = {}) {
    const { appStatus, user, experiments, businesses, productionRules } = this.parts;
    // Comes before the businesses, which ask these rules for blocked services as they update. The
    // rules' own listeners therefore run while the other parts still hold the previous document's
    // values.
    productionRules?.__update(document.productionRules ?? []);
    if (appStatus) {
      // Any other value, or none, counts as background.
      const isActive = document.appForegroundState === APP_FOREGROUND_STATE.ACTIVE;
      appStatus.__status = isActive ? 'foreground' : 'background';
    }
    user?.__update(document.userInfo ?? {});
    experiments?.__update(document.featureConfig ?? {});
    businesses?.__update(document.businesses?.businesses ?? [], Boolean(document.hasHiddenBusinesses), productionRules);
  }

  /**
   * Runs inside the constructor, so an override can't rely on fields that its subclass
   * initializes.
   */
  protected createParts({ app, installationId, appConfig, observableFn }: StateOptions): Partial<Parts> {
    const parts: StateParts = {
      system: new System(app).__setFacts(installationId, appConfig),
      appStatus: new AppStatus(),
      user: new User(),
      experiments: new Experiments(),
      businesses: new Businesses(observableFn),
      productionRules: new ProductionRules(),
    };
    // The compiler doesn't check this cast. A subclass with more specific parts has to create them
    // in its own override.
    return parts as Parts;
  }
}

/**
 * Turns a missing part into an error that names it, instead of a failure at some later property
 * access.
 */
function required<T>(part: T | undefined, message: string): T {
  if (!part) throw new Error(message);
  return part;
}
