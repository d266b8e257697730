import { vi } from 'vitest';

// Vitest's timeout settings don't apply to `vi.waitFor`, which gives up after a second.
const { waitFor } = vi;
vi.waitFor = (callback, options = { timeout: 10_000 }) => waitFor(callback, options);
