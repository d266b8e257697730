import { createContext } from 'react';
import type { PlayerState } from './usePlayerState.ts';

/** The state of the surrounding player. There is no default, because only a player's parts read it. */
export const VideoPlayerContext = createContext({} as PlayerState);
