import { createContext } from 'react';
import type { PlayerState } from './usePlayerState.ts';

/** The state of the surrounding player. Its parts are never used outside of one, so there is no default. */
export const VideoPlayerContext = createContext({} as PlayerState);
