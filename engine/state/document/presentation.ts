import { COLOR_OPTIONS } from '../../core/index.ts';
import { hasService } from './businessReaders.ts';
import { type BusinessRecord, SERVICE_STATUS } from './HubKitState.ts';

/** Follows from the id alone, so a business keeps its colour on every device. */
export function getDefaultColor({ businessId }: BusinessRecord): string {
  const sum = businessId.charCodeAt(0) + businessId.charCodeAt(businessId.length - 1);
  return COLOR_OPTIONS[sum % COLOR_OPTIONS.length] as string;
}

/** Completes a record from the server, in place: a colour, and the services that the user hid switched off. */
export function presentPlace(business: BusinessRecord): BusinessRecord {
  business.primaryColor ||= getDefaultColor(business);
  for (const [serviceKey, isHidden] of Object.entries(business.clubProps?.hiddenServices ?? {})) {
    if (!isHidden || !hasService(business, serviceKey)) continue;
    business.services ??= {};
    business.services[serviceKey] = { ...business.services[serviceKey], status: SERVICE_STATUS.INACTIVE };
  }
  return business;
}
