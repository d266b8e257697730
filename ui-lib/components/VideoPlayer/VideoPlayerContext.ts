import { createContext } from 'react';
import type { PlayerState } from './usePlayerState.ts';

/** The state of the player around a part. There are no parts outside of a player. */
export const VideoPlayerContext = createContext({} as PlayerState);
