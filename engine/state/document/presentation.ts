import { hasService } from './businessReaders.ts';
import { COLOR_OPTIONS } from './colorOptions.ts';
import { type BusinessRecord, SERVICE_STATUS } from './HubKitState.ts';

/** Derived from the id, so that a business has the same color on every device. */
export function getDefaultColor({ businessId }: BusinessRecord): string {
  const sum = businessId.charCodeAt(0) + businessId.charCodeAt(businessId.length - 1);
  return COLOR_OPTIONS[sum % COLOR_OPTIONS.length] as string;
}

/** Modifies a record from the server: adds a color, and disables services that the user has hidden. */
export function presentPlace(business: BusinessRecord): BusinessRecord {
  business.primaryColor ||= getDefaultColor(business);
  for (const [serviceKey, isHidden] of Object.entries(business.clubProps?.hiddenServices ?? {})) {
    if (!isHidden || !hasService(business, serviceKey)) continue;
    business.services ??= {};
    business.services[serviceKey] = { ...business.services[serviceKey], status: SERVICE_STATUS.INACTIVE };
  }
  return business;
}
