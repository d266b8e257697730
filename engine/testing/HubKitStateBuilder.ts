/*
 * Builds an engine document step by step through chained calls, each of which changes the one
 * document that the builder holds. Simple values are written by path, while changes to a business
 * look up its record first, so `withBusiness` has to come before them. The finished document can
 * be taken with `build`, or applied to a new `State` that becomes the published `engine.state`.
 */
import { set } from 'es-toolkit/compat';
import type { AppConfig } from '../base/appConfig.ts';
import { getBusiness } from '../state/document/documentReaders.ts';
import {
  APP_FOREGROUND_STATE,
  type BusinessRecord,
  type HubKitState,
  type ProductionRuleData,
  type Props,
  SERVICE_STATUS,
  type WebsiteRecord,
} from '../state/document/HubKitState.ts';
import { State } from '../state/model/State.ts';
import { publishState } from './testEngine.ts';

export const DEFAULT_VERSION = 2;

const MANAGER_PERMISSIONS = ['hub-kit.manage', 'hub-kit.customize-place', 'hub-kit.invite-member'];

type BusinessArguments = [
  businessId: string,
  title?: string,
  isManager?: boolean,
  serviceKey?: string,
  unused?: unknown,
  memberCount?: number,
];

/** Builds documents for tests and demos. */
export class HubKitStateBuilder {
  /**
   * Calls change this object in place, so a document already taken from `build` also shows the
   * changes of later calls.
   */
  private readonly state: HubKitState = { version: DEFAULT_VERSION };

  /**
   * The fifth argument is skipped but keeps its position, so `memberCount` stays the sixth.
   * Without a count the record has no `members` at all, while a count of 0 gives `{ count: 0 }`. A
   * service key becomes one active service.
   */
  static getBusiness(...[businessId, title, isManager, serviceKey, , memberCount]: BusinessArguments): BusinessRecord {
    return {
      businessId,
      title,
      isManager,
      services: serviceKey ? { [serviceKey]: { status: SERVICE_STATUS.ACTIVE } } : {},
      clubProps: {},
      isPinned: false,
      ...(memberCount !== undefined && { members: { count: memberCount } }),
    };
  }

  withVersion = (version: number) => this.set('version', version);
  withAppVersion = (version: string) => this.set('appInfo.appVersion', version);
  withInstallationId = (id: string) => this.set('appInfo.appInstallationId', id);
  withOsVersion = (version: string) => this.set('appInfo.osVersion', version);
  withBundleVersion = (version: string) => this.set('appInfo.bundleVersion', version);
  withOS = (os: string) => this.set('appInfo.os', os);
  withAndroid = () => this.withOS('android');
  withIOS = () => this.withOS('ios');
  withUserId = (id: string) => this.set('userInfo.userId', id);
  withUserName = (name: string) => this.set('userInfo.userName', name);
  withUserEmail = (email: string) => this.set('userInfo.email', email);
  withUserProps = (props: Props) => this.set('userInfo.preferences.userProps', props);
  withForegroundStateForeground = () => this.set('appForegroundState', APP_FOREGROUND_STATE.ACTIVE);
  withForegroundStateBackground = () => this.set('appForegroundState', APP_FOREGROUND_STATE.BACKGROUND);
  withForegroundStateInactive = () => this.set('appForegroundState', APP_FOREGROUND_STATE.INACTIVE);
  /**
   * Feature values are the strings 'true' and 'false', not booleans.
   */
  withFeatureEnabled = (name: string) => this.withFeatures([name], 'true');
  withFeatureDisabled = (name: string) => this.withFeatures([name], 'false');
  withFeaturesEnabled = (names: string[]) => this.withFeatures(names, 'true');
  withFeaturesDisabled = (names: string[]) => this.withFeatures(names, 'false');

  /**
   * Rules are appended, so two calls with the same type leave two rules in call order.
   */
  withProductionRule(ruleType: string, ruleData: ProductionRuleData): this {
    this.state.productionRules = [...(this.state.productionRules ?? []), { ruleType, ruleData }];
    return this;
  }

  /**
   * A second call with the same id adds another record and doesn't replace the first.
   */
  withBusiness(...business: BusinessArguments): this {
    const record = HubKitStateBuilder.getBusiness(...business);
    // Copies the list, so that records don't share one array with the constant.
    if (record.isManager) record.permissions = [...MANAGER_PERMISSIONS];
    this.state.businesses = { businesses: [...(this.state.businesses?.businesses ?? []), record] };
    return this;
  }

  withBusinessService(
    businessId: string,
    serviceKey: string,
    status: string = SERVICE_STATUS.INACTIVE,
    instanceId?: string,
    customProperties?: Props,
  ): this {
    // The status is always written, but the other two only if given, so earlier values of these
    // survive. For example, a service that `withBusiness` made active becomes inactive when this
    // method is called without a status.
    const given = { status, ...(instanceId && { instanceId }), ...(customProperties && { customProperties }) };
    return this.change(businessId, (business) => {
      business.services = { ...business.services, [serviceKey]: { ...business.services?.[serviceKey], ...given } };
    });
  }

  /**
   * These fields call `setterOf` and `websiteSetterOf` while the builder is being constructed.
   * That works because both are prototype methods, which exist before any field is initialised; as
   * arrow function fields further down they would still be undefined here.
   */
  withBusinessTitle = this.setterOf('title');
  withBusinessInfoName = this.setterOf('businessInfoName');
  withBusinessImageUrl = this.setterOf('imageUrl');
  withBusinessPrimaryColor = this.setterOf('primaryColor');
  withBusinessSiteMemberId = this.setterOf('siteMemberId');
  withBusinessContactId = this.setterOf('contactId');
  withBusinessOwnerId = this.setterOf('ownerId');
  withBusinessPinned = this.setterOf('isPinned');
  withBusinessPhoneNumber = this.setterOf('phoneNumber');
  withBusinessPreferredAppPreferences = this.setterOf('preferredAppPreferences');
  withBusinessWebsiteUrl = this.websiteSetterOf('publicUrl');
  withBusinessWebsitePublished = this.websiteSetterOf('isPublished');
  withKSBSite = this.websiteSetterOf('isKSB');

  withRole = (businessId: string, role: string) =>
    this.change(businessId, (business) => {
      business.roles = [...(business.roles ?? []), role];
    });

  withPermission = (businessId: string, permission: string) =>
    this.change(businessId, (business) => {
      business.permissions = [...(business.permissions ?? []), permission];
    });

  asBusinessVisitor = (businessId: string) => this.withRole(businessId, 'visitor');
  asBusinessMember = (businessId: string) => this.withRole(businessId, 'member');
  /**
   * Sets `isManager` and adds the role, but not the manager permissions, which come only from
   * `withBusiness` with `isManager` set. Add others with `withPermission`.
   */
  asBusinessOwner = (businessId: string) => this.withManagerRole(businessId, true, 'owner');
  asBusinessContributor = (businessId: string) => this.withManagerRole(businessId, false, 'contributor');
  asBusinessBackOfficeManager = (businessId: string) => this.withManagerRole(businessId, false, 'backOfficeManager');
  asBlogEditor = (businessId: string) => this.withManagerRole(businessId, false, 'blogEditor');
  asBlogWriter = (businessId: string) => this.withManagerRole(businessId, false, 'blogWriter');

  /** @deprecated It has no effect. */
  withAppMode(_mode: string): void {
    console.warn('appMode is Deprecated please consider remove it (there is no need for it)');
  }

  /** @deprecated */
  withSelectedBusiness(_businessId: string): never {
    throw new Error('withSelectedBusiness is deprecated and no longer relevant. please remove calls to this method');
  }

  /** Returns the builder's own document, not a copy. */
  build(): HubKitState {
    return this.state;
  }

  buildAndSetGlobally(): HubKitState {
    this.setGlobalEngineState();
    return this.state;
  }

  /** Publishes the document as `engine.state`. */
  setGlobalEngineState() {
    // The device info is read from the document now, so call `withOS` and similar methods before
    // publishing.
    const state = new State({
      app: 'sigilforge',
      installationId: '0',
      appConfig: { deviceInfo: this.state.appInfo ?? {} } as AppConfig,
    });
    // Publishing comes first, so code that reads `engine.state` while the document is being
    // applied finds the new state.
    publishState(state);
    state.__onAppStateChange(this.state);
  }

  private set(path: string, value: unknown): this {
    // This is the imported function, not the method around it. It creates missing objects on the
    // way: 'userInfo.preferences.userProps' on an empty document first creates `userInfo` and then
    // `preferences`.
    set(this.state, path, value);
    return this;
  }

  private withFeatures(names: string[], value: string): this {
    // Other features keep their values, and for a repeated name the last call wins. An empty list
    // leaves the document as it is.
    for (const name of names) this.state.featureConfig = { ...this.state.featureConfig, [name]: value };
    return this;
  }

  /**
   * Passes the stored record itself to the callback, which must change it in place, as its return
   * value is ignored. An unknown id stops the chain with an exception.
   */
  private change(businessId: string, change: (business: BusinessRecord) => void): this {
    const business = getBusiness(this.state, businessId);
    if (!business) throw 'Please call withBusiness first';
    change(business);
    return this;
  }

  /**
   * The type of the value follows from the field, so the method made for 'isPinned' doesn't accept
   * a title.
   */
  private setterOf<Field extends keyof BusinessRecord>(field: Field) {
    return (businessId: string, value: BusinessRecord[Field]) =>
      this.change(businessId, (business) => {
        business[field] = value;
      });
  }

  private websiteSetterOf<Field extends keyof WebsiteRecord>(field: Field) {
    return (businessId: string, value: WebsiteRecord[Field]) =>
      this.change(businessId, (business) => {
        // Keeps the website's other fields, so setting the URL and then the published flag leaves
        // both on the record.
        business.website = { ...business.website, [field]: value };
      });
  }

  /**
   * Overwrites `isManager` but appends the role. After `asBusinessOwner` and then `asBlogWriter`,
   * the business has both roles and `isManager` is false.
   */
  private withManagerRole(businessId: string, isManager: boolean, role: string): this {
    return this.change(businessId, (business) => {
      business.isManager = isManager;
    }).withRole(businessId, role);
  }
}
