/*
 * Creates one `pendingLinks` object, shared by the modules that import it.
 */
import { createPendingLinks } from '@vop/sign-in-kit';

export const pendingLinks = createPendingLinks();
