import { vi } from 'vitest';

// Vitest's settings reach `expect.poll` and `expect.element`, but not `vi.waitFor`, which gives up after a second.
const { waitFor } = vi;
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options);
