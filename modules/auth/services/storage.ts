/*
 * Creates the storage named 'auth' that the importing services share.
 */
import { moduleStorage } from '@vop/engine';

export const storage = moduleStorage('auth');
