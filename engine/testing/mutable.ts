/** Writable versions of the engine's state objects, for developer tools and tests. */
import type { AppKind } from '../base/appKind.ts';
import type {
  HubKitState,
  PreferencesRecord,
  ProductionRuleData,
  ProductionRuleRecord,
} from '../state/document/HubKitState.ts';
import { AppStatus } from '../state/model/AppStatus.ts';
import { Business } from '../state/model/Business.ts';
import { Businesses, type ObservableFn } from '../state/model/Businesses.ts';
import { Experiments } from '../state/model/Experiments.ts';
import { ProductionRule, ProductionRules } from '../state/model/ProductionRules.ts';
import { Service } from '../state/model/Service.ts';
import { Services } from '../state/model/Services.ts';
import { State, type StateOptions, type StateParts } from '../state/model/State.ts';
import { runningApp, System } from '../state/model/System.ts';
import { User, UserPreferences } from '../state/model/User.ts';
import { Website } from '../state/model/Website.ts';

/**
 * The intersection adds a writable version of each property to the original type, so an instance
 * can still be passed wherever `T` is expected.
 */
type Mutable<T> = T & { -readonly [Name in keyof T]: T[Name] } & { assign(fields: Partial<T>): void };

interface MutableClass<T, Args extends unknown[]> {
  new (...args: Args): Mutable<T>;
  /**
   * The type of `this` makes `create` return the subclass on which it is called, so
   * `MutableWebsite.create` gives a `MutableWebsite`.
   */
  create<MutableVersion>(this: new (...args: any[]) => MutableVersion, fields: Partial<T>): MutableVersion;
}

/** The fields are plain properties. Only their types make them read-only. */
function makeMutable<T extends object, Args extends unknown[]>(Base: new (...args: Args) => T) {
  // The casts are needed because TypeScript accepts a type parameter as a base class only if its
  // constructor takes `any[]`. The real argument types come back with the cast at the end.
  class MutableVersion extends (Base as new (...args: any[]) => object) {
    static create(fields: object) {
      // `this` is the class on which `create` is called, so the subclass's own fields are set up
      // first and the given fields then overwrite them.
      const instance = new this('');
      instance.assign(fields);
      return instance;
    }

    assign(fields: object) {
      Object.assign(this, fields);
    }
  }
  return MutableVersion as unknown as MutableClass<T, Args>;
}

export class MutableWebsite extends makeMutable(Website) {}

export class MutableService extends makeMutable(Service) {}

export class MutableServices extends Services {
  static create(services: Record<string, Service> = {}) {
    const instance = new MutableServices();
    instance.assign(services);
    return instance;
  }

  /**
   * An accessor defined here hides the inherited one completely. With only the setter, reading
   * `map` would give undefined, so the getter has to be repeated.
   */
  override get map() {
    return super.map;
  }

  override set map(services) {
    // Replaces the whole collection, unlike `assign`, which merges. The copy keeps a later
    // `addService` from changing the caller's object.
    this.services = { ...services };
  }

  assign(services: Record<string, Service>) {
    Object.assign(this.services, services);
  }

  addService(name: string, service: Service) {
    this.services[name] = service;
  }
}

export class MutableBusiness extends makeMutable(Business) {
  /**
   * Field initialisers run after the base constructor, so these replace what it set, and each
   * business gets its own writable objects.
   */
  override website = new MutableWebsite();
  override services = new MutableServices();
}

export class MutableBusinesses extends Businesses {
  /**
   * Only declares the type. A real field could be initialised after the base constructor and lose
   * the value set there.
   */
  declare hasHiddenBusinesses: boolean;

  /**
   * The default is looked up at each call: the published engine's `observable`, or undefined if
   * there is no engine yet.
   */
  static create(
    businesses: Record<string, Business> = {},
    hasHiddenBusinesses = false,
    observableFn: ObservableFn | undefined = globalThis.engine?.observable,
  ) {
    const instance = new MutableBusinesses(observableFn);
    instance.assign(businesses);
    instance.hasHiddenBusinesses = hasHiddenBusinesses;
    return instance;
  }

  override get map() {
    return super.map;
  }

  override set map(businesses) {
    // Copies the record for the same reason as in `MutableServices`: later additions must not
    // reach the caller's object.
    this.businesses = { ...businesses };
  }

  assign(businesses: Record<string, Business>) {
    Object.assign(this.businesses, businesses);
  }

  addBusiness(id: string, business: Business) {
    this.businesses[id] = business;
  }
}

export class MutableProductionRules extends ProductionRules {
  static create(records: ProductionRuleRecord[]) {
    const instance = new MutableProductionRules();
    instance.__update(records);
    return instance;
  }

  /** Doesn't call the listeners. */
  addProductionRule(ruleType: string, ruleData: ProductionRuleData) {
    this.rules = [...this.rules, new ProductionRule({ ruleType, ruleData })];
    // The memoised fields are derived from `rules`, so without this call they would still describe
    // the old list.
    this.__updateMemoisedFields();
  }
}

export class MutableExperiments extends Experiments {
  setEnabled(name: string, isEnabled: boolean) {
    // Stores the text 'true' or 'false', the form that feature values have in documents.
    this.values = { ...this.values, [name]: String(isEnabled) };
  }
}

export class MutableUserPreferences extends makeMutable(UserPreferences) {}

interface UserFields {
  id?: string;
  username?: string;
  email?: string;
  preferences?: PreferencesRecord;
}

/**
 * The cast leaves a constructor without arguments, so `create` can call `new MutableUser()`.
 */
export class MutableUser extends (makeMutable(User) as new () => Mutable<User>) {
  static create({ preferences, ...fields }: UserFields) {
    const user = new MutableUser();
    user.assign(fields);
    // The preferences are kept out of `assign`, which would put the plain record in place of the
    // `MutableUserPreferences` object. Instead, that object takes over the record's values.
    user.preferences.__update(preferences);
    return user;
  }

  override preferences = new MutableUserPreferences();
}

export class MutableSystem extends (makeMutable(System) as new (app: AppKind) => Mutable<System>) {
  /**
   * `app` is separate because the constructor needs it. The remaining facts are assigned
   * afterwards and overwrite what the constructor set.
   */
  static create({ app, ...facts }: Partial<Omit<System, 'app'>> & { app: AppKind }) {
    const system = new MutableSystem(app);
    system.assign(facts);
    return system;
  }

  setApp(app: AppKind) {
    // `system.app` holds the result of `runningApp`, not the bare kind, so assigning the kind
    // directly would store the wrong type.
    this.app = runningApp(app);
  }
}

export class MutableAppStatus extends makeMutable(AppStatus) {}

interface MutableParts extends StateParts {
  system: MutableSystem;
  appStatus: MutableAppStatus;
  user: MutableUser;
  experiments: MutableExperiments;
  businesses: MutableBusinesses;
  productionRules: MutableProductionRules;
}

/** Replaces the published state. The engine must not apply documents to it. */
export class MutableState extends State<MutableParts> {
  override __onAppStateChange(_document?: HubKitState) {
    throw new Error('The state was updated in the engine while engine.state is in mockMode');
  }

  /**
   * Supplies writable parts in place of the usual ones. Only the system and the businesses need
   * something from the options.
   */
  protected override createParts({ app, observableFn }: StateOptions): MutableParts {
    return {
      system: new MutableSystem(app),
      appStatus: new MutableAppStatus(),
      user: new MutableUser(),
      experiments: new MutableExperiments(),
      businesses: new MutableBusinesses(observableFn),
      productionRules: new MutableProductionRules(),
    };
  }
}
