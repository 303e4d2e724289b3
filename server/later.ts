import type { Player } from './state';

/** Runs when so many seconds have passed, unless the player has left by then. */
export function later(player: Player, seconds: number, act: () => void): void {
  const { session } = player;
  const run = (): void => {
    if (!session || player.session !== session) return;
    act();
    player.world.save();
  };
  const timer: Partial<NodeJS.Timeout> = setTimeout(run, seconds * 1000);
  // In the page of the examples timers are numbers.
  timer.unref?.();
}
