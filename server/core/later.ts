import type { Player, World } from './state';

type Timer = ReturnType<typeof setTimeout>;

/** Runs when so many seconds have passed, whoever is there then. */
export function afterwards(world: World, seconds: number, act: () => void): Timer {
  const run = (): void => {
    act();
    world.save();
  };
  const timer = setTimeout(run, seconds * 1000);
  // In the page of the examples timers are numbers.
  (timer as Partial<NodeJS.Timeout>).unref?.();
  return timer;
}

/**
 * Runs when so many seconds have passed, unless the player has left by then. Whoever waits for minutes clears the timer when
 * the player leaves: it holds on to the whole world.
 */
export function later(player: Player, seconds: number, act: () => void): Timer {
  const { session } = player;
  return afterwards(player.world, seconds, () => {
    if (session && player.session === session) act();
  });
}
