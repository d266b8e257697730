import type {
  BusinessRecord,
  ClubProps,
  HubKitState,
  PreferencesRecord,
  ProductionRuleRecord,
  Props,
  ServiceRecord,
  UserInfo,
  WebsiteRecord,
} from './HubKitState.ts';

/** Returns the usable part of a value, or undefined if there is none. */
type Reader<T> = (value: unknown) => T | undefined;

const ofType =
  <T>(type: 'string' | 'number' | 'boolean'): Reader<T> =>
  (value) =>
    typeof value === type ? (value as T) : undefined;

const text = ofType<string>('string');
const number = ofType<number>('number');
const flag = ofType<boolean>('boolean');

const props: Reader<Props> = (value) =>
  typeof value === 'object' && value !== null && !Array.isArray(value) ? (value as Props) : undefined;

const listOf =
  <T>(read: Reader<T>): Reader<T[]> =>
  (value) =>
    Array.isArray(value) ? value.map(read).filter((item) => item !== undefined) : undefined;

const mapOf =
  <T>(read: Reader<T>): Reader<Record<string, T>> =>
  (value) => {
    const entries = Object.entries(props(value) ?? {}).map(([key, item]) => [key, read(item)]);
    return props(value) && Object.fromEntries(entries.filter(([, item]) => item !== undefined));
  };

/** Doesn't check other fields, because the engine doesn't read them. */
const recordOf =
  <T extends object>(fields: { [Name in keyof T]?: Reader<T[Name]> }, needed?: keyof T): Reader<T> =>
  (value) => {
    if (!props(value)) return undefined;
    const record = { ...(value as T) };
    for (const name of Object.keys(fields) as (keyof T)[]) {
      const usable = fields[name]!(record[name]);
      if (usable === undefined) delete record[name];
      else record[name] = usable;
    }
    return needed && !record[needed] ? undefined : record;
  };

export const readBusiness = recordOf<BusinessRecord>(
  {
    businessId: text,
    title: text,
    businessInfoName: text,
    imageUrl: text,
    coverImageUrl: text,
    primaryColor: text,
    siteMemberId: text,
    contactId: text,
    isManager: flag,
    roles: listOf(text),
    permissions: listOf(text),
    ownerId: text,
    ownerSiteMemberId: text,
    userProps: props,
    clubProps: recordOf<ClubProps>({ hiddenServices: mapOf(flag) }),
    members: recordOf<{ count?: number }>({ count: number }),
    isPinned: flag,
    preferredAppPreferences: props,
    phoneNumber: text,
    website: recordOf<WebsiteRecord>({ publicUrl: text, imageUrl: text, isKSB: flag, isPublished: flag }),
    services: mapOf(recordOf<ServiceRecord>({ status: text, instanceId: text, customProperties: props })),
  },
  'businessId',
);

/**
 * Returns the usable part of a document from a server or the device. Drops values of the wrong type, so that one
 * damaged business or rule doesn't affect the others.
 */
export const readDocument = recordOf<HubKitState>({
  version: number,
  appInfo: props,
  userInfo: recordOf<UserInfo>(
    { userId: text, userName: text, email: text, preferences: recordOf<PreferencesRecord>({ userProps: props }) },
    'userId',
  ),
  businesses: recordOf<NonNullable<HubKitState['businesses']>>({ businesses: listOf(readBusiness) }),
  hasHiddenBusinesses: flag,
  featureConfig: mapOf(text),
  productionRules: listOf(recordOf<ProductionRuleRecord>({ ruleType: text, ruleData: props }, 'ruleType')),
});
