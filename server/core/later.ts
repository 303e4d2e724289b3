import type { Player, World } from './state';

/** Runs when so many seconds have passed, whoever is there then. */
export function afterwards(world: World, seconds: number, act: () => void): void {
  const run = (): void => {
    act();
    world.save();
  };
  const timer: Partial<NodeJS.Timeout> = setTimeout(run, seconds * 1000);
  // In the page of the examples timers are numbers.
  timer.unref?.();
}

/** Runs when so many seconds have passed, unless the player has left by then. */
export function later(player: Player, seconds: number, act: () => void): void {
  const { session } = player;
  afterwards(player.world, seconds, () => {
    if (session && player.session === session) act();
  });
}
