import type * as RN from 'react-native';
import { hasPage } from '../base/host.ts';

let region: HTMLElement | undefined;

function liveRegion() {
  if (region?.isConnected) return region;
  region = document.createElement('div');
  region.role = 'status';
  region.style.cssText = 'position: fixed; width: 1px; height: 1px; overflow: hidden; clip-path: inset(50%)';
  document.body.append(region);
  return region;
}

export const AccessibilityInfo: Pick<typeof RN.AccessibilityInfo, 'announceForAccessibility'> = {
  announceForAccessibility(text) {
    if (!hasPage()) return;
    const status = liveRegion();
    // Screen readers only read changes, so add a space if the text is the same as before.
    status.textContent = status.textContent === text ? `${text}\u00a0` : text;
  },
};
