import { type Player, record, type World } from './state';

/** An account has one character on each server. */
export const charactersOf = record('characters', (_world: World) => ({
  list: [] as { id: number; userid: string; serverId: number }[],
}));

/** The server that the player has chosen. */
export const serverOf = ({ id, world }: Player): number =>
  charactersOf(world).list.find((character) => character.id === id)?.serverId ?? 1;

/** Made-up players, who meet everybody on their own server. */
export const strangerIds: readonly number[] = Array.from({ length: 50 }, (_, index) => 900_001 + index);
/** Those whom players meet only where servers compete. */
export const foreignerIds: readonly number[] = Array.from({ length: 60 }, (_, index) => 950_001 + index);
