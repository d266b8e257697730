/*
 * Runs the stored work against a fake server, with the device's storage and the engine's state in
 * between. A save goes to the device first and then through the engine's methods into `saved`, and
 * `show` publishes that as the engine's state, where the code looks for the server's version. Each
 * test therefore controls who is signed in, which businesses they have and which `at` is newest.
 */
import { startTestEngine, workStorage } from '@vop/engine';
import { sealedStorage, windowStorage } from '@vop/platform';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { loadWork, saveWork, uploadLogos } from './storedWork.ts';

type Props = Record<string, { at: number; draft: string }>;

/** The server's logos by business id. */
let saved: Record<string, Props>;
/**
 * Has to publish the new state before it returns: after the call, `saveLogo` looks the logo up
 * there and throws if its `at` is too old.
 */
const save = vi.fn((businessId: string, props: Props) => {
  saved[businessId] = props;
  show('ada', 'shop');
});
const { engineState } = startTestEngine({
  methods: {
    'core.updateUserProps': async (props: Props) => save('', props),
    'core.updateBusinessUserProps': async (businessId: string, props: Props) => save(businessId, props),
  },
});

/** Shows the state of a user with these businesses. */
function show(userId: string, ...businessIds: string[]) {
  const businesses = businessIds.map((businessId) => ({ businessId, userProps: saved[businessId] ?? {} }));
  engineState.__onAppStateChange({
    userInfo: { userId, preferences: { userProps: saved[''] ?? {} } },
    businesses: { businesses },
  });
}

/**
 * `at` alone decides which version is newer, and the draft that gets sent is the state of the last
 * entry in `allPages`.
 */
function logo(businessId: string, name: string, at: number) {
  const pages = [{ path: '', state: { name } }];
  return { businessId, pages, allPages: pages, at };
}

const nameOf = ({ pages }: Awaited<ReturnType<typeof loadWork>>) => (pages[0]?.state as { name: string })?.name;

beforeEach(() => {
  saved = {};
  show('ada', 'shop');
});

afterEach(async () => {
  vi.useRealTimers();
  save.mockClear();
  windowStorage.removeAll('');
  await sealedStorage.clear();
});

test('a logo that could not be sent is sent again later', async () => {
  // Must come before the save, so that the retry is scheduled on the fake clock. Advancing it by
  // 15,000 ms is exactly the retry delay.
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  save.mockImplementationOnce(() => {
    throw new Error('The server is gone');
  });
  await expect(saveWork(logo('shop', 'Fern', 1))).rejects.toThrow('The server is gone');
  await vi.advanceTimersByTimeAsync(15_000);
  await vi.waitFor(() => expect(saved).toHaveProperty('shop'));
});

test('a logo is sent even if the device has no room for it, and is forgotten after a logout', async () => {
  const warn = vi.spyOn(console, 'warn').mockImplementation(() => {});
  // The failed write leaves the work in memory, and the upload reads it from there.
  const store = vi.spyOn(sealedStorage, 'setItem').mockRejectedValue(new Error('The disk is full'));
  await saveWork(logo('shop', 'Fern', 1));
  expect(saved).toHaveProperty('shop');
  warn.mockRestore();
  store.mockRestore();

  // The work in memory still belongs to ada. It is filtered by the current user before bob's is
  // added, so it never reaches the disk.
  show('bob');
  await saveWork(logo('', 'Own', 2));
  expect((await workStorage('sigil-forge').load('work')).value).toMatchObject([{ userId: 'bob' }]);
});

test('stores nothing once the user has signed out', async () => {
  // Not awaited, so the user changes while the save is still reading the storage. The user is
  // compared again after that.
  const saving = saveWork(logo('', 'Fern', 1));
  show('');
  await saving;
  expect(await sealedStorage.getAllKeys()).toEqual([]);
});

test('the logo of a lost business stays apart, and is sent when the business returns', async () => {
  await saveWork(logo('', 'Own', 1));
  await saveWork(logo('shop', 'Fern', 2));
  // The shown and the last used work both belong to the lost shop, so the choice falls to the
  // newest logo in the state, which is the one without a business.
  show('ada');
  expect(nameOf(await loadWork())).toBe('Own');
  await uploadLogos();

  // Cedar is stored on the device before the upload is refused, and the server isn't called, so
  // the count stays at 2.
  await expect(saveWork(logo('shop', 'Cedar', 3))).rejects.toThrow('The user no longer has this business');
  expect(nameOf(await loadWork(''))).toBe('Own');
  expect(save).toHaveBeenCalledTimes(2);
  show('ada', 'shop');
  await uploadLogos();
  expect(saved.shop?.sigilForgeLogo?.draft).toContain('Cedar');
});

test('continues with the newest logo that an earlier version stored, whichever window it was for', async () => {
  // It has the highest `at`, but ada doesn't have this business, and without a last page there is
  // nothing to send.
  const empty = { ...logo('cafe', '', 4), allPages: [] };
  const windows = [logo('shop', 'Old', 1), logo('shop', 'New', 3), logo('', 'Own', 2), empty];
  await workStorage('sigil-forge').save(
    'work',
    windows.map((work, window) => ({ ...work, userId: 'ada', window })),
  );
  expect(nameOf(await loadWork())).toBe('New');
  await uploadLogos();
  expect(saved.shop?.sigilForgeLogo?.draft).toContain('New');
  expect(saved['']?.sigilForgeLogo?.draft).toContain('Own');
});

test("a window doesn't continue with the previous user's business", async () => {
  // The window now remembers the id of ada's work. Bob has the same shop, so only the user's id
  // keeps them apart.
  await saveWork(logo('shop', 'Fern', 1));
  saved = {};
  show('bob', 'shop');
  expect((await loadWork()).businessId).toBe('');
});
