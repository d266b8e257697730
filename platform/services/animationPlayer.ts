import type lottie from 'lottie-web/build/player/lottie_light';

type Player = typeof lottie;

let loadedPlayer: Player | undefined;

/** The player of vector animations, if it has loaded. It is large, so it isn't part of the app's first files. */
export const getPlayer = () => loadedPlayer;

export async function loadPlayer(): Promise<Player> {
  loadedPlayer = (await import('lottie-web/build/player/lottie_light')).default;
  return loadedPlayer;
}
