import {
  type AppForegroundState,
  type BusinessRecord,
  businessFields,
  type HubKitState,
  type PreferencesRecord,
  type ProductionRuleRecord,
  type ServiceRecord,
  serviceFields,
  type UserInfo,
  type WebsiteRecord,
  websiteFields,
} from './HubKitState.ts';
import { flag, listOf, mapOf, number, ofType, props, recordOf, text } from './readers.ts';

export const readBusiness = recordOf<BusinessRecord>(
  {
    ...businessFields,
    businessId: text,
    siteMemberId: text,
    contactId: text,
    website: recordOf<WebsiteRecord>(websiteFields),
    services: mapOf(recordOf<ServiceRecord>(serviceFields)),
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
  appForegroundState: ofType<AppForegroundState>('string'),
  businesses: recordOf<NonNullable<HubKitState['businesses']>>({ businesses: listOf(readBusiness) }),
  hasHiddenBusinesses: flag,
  featureConfig: mapOf(text),
  productionRules: listOf(recordOf<ProductionRuleRecord>({ ruleType: text, ruleData: props }, 'ruleType')),
});
