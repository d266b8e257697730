/*
 * Exercises the readers through their public entry point, together with the state builder and the
 * local experiments. The experiments live in device storage, which is shared between the tests and
 * therefore emptied after each one.
 */
import { deviceStorage } from '@vop/platform';
import { afterEach, expect, test } from 'vitest';
import { HubKitStateBuilder } from '../../testing/HubKitStateBuilder.ts';
import { LocalExperimentManager } from '../../testing/LocalExperimentManager.ts';
import { COLOR_OPTIONS } from './colorOptions.ts';
import * as reader from './InternalHubKitStateReader.ts';

afterEach(() => deviceStorage.clear());

// With seven colors, 'abc' gives (97 + 99) % 7 = 0. In 'a' the first and last character are the
// same, so it gives (97 + 97) % 7 = 5.
test.each([
  ['abc', 0],
  ['a', 5],
])('the business "%s" has the default color %i', (businessId, index) => {
  expect(reader.getDefaultColor({ businessId })).toBe(COLOR_OPTIONS[index]);
  // An empty color is falsy, so it is replaced just like a missing one.
  expect(reader.presentPlace({ businessId, primaryColor: '' }).primaryColor).toBe(COLOR_OPTIONS[index]);
});

test('a service that the user has hidden is inactive', () => {
  const state = new HubKitStateBuilder()
    .withBusiness('a', 'A', true, 'chat')
    .withBusinessService('a', 'blog', 'active')
    .build();
  const business = reader.getBusiness(state, 'a')!;
  // Covers three cases: an active service that is hidden, one that is explicitly not hidden, and a
  // hidden one that the business doesn't have. The last must not create an entry.
  business.clubProps = { hiddenServices: { chat: true, blog: false, events: true } };
  // The result can be ignored because the record is changed in place.
  reader.presentPlace(business);
  expect(business.services).toEqual({ chat: { status: 'inactive' }, blog: { status: 'active' } });
});

test('treats a missing document as an empty one', () => {
  expect(reader.getBusinesses(undefined)).toEqual([]);
  expect(reader.getBusinessStatus(undefined)).toBe('none');
  expect(reader.isLoggedIn(undefined)).toBe(false);
  expect(reader.getBusinessTitle(undefined)).toBeUndefined();
});

test('the builder throws if a business gets a title before it is added', () => {
  expect(() => new HubKitStateBuilder().withBusinessTitle('a', 'A')).toThrow('Please call withBusiness first');
});

test('local experiments take effect the next time they are loaded', async () => {
  const name = 'specs.vhk.some';
  await LocalExperimentManager.setExperiment(name, 'true');
  expect(LocalExperimentManager.getExperimentValue(name)).toBeUndefined();
  await LocalExperimentManager.loadLocalExperiments();
  expect(LocalExperimentManager.getExperimentValue(name)).toBe('true');
  await LocalExperimentManager.removeExperiment(name);
  // Removing the last experiment leaves an empty object under the key, not a missing key.
  expect(await deviceStorage.getItem('LOCAL_STORAGE_MANAGER')).toBe('{}');
});
