import { type Player, record, type World } from '../core/state';

/** An account has one character on each server. */
export const charactersOf = record('characters', (_world: World) => ({
  list: [] as { id: number; userid: string; serverId: number }[],
}));

/** The server that the player has chosen. */
export const serverOf = ({ id, world }: Player): number =>
  charactersOf(world).list.find((character) => character.id === id)?.serverId ?? 1;

/** Made-up players, who meet everybody on their own server. */
export const strangerIds: readonly number[] = Array.from({ length: 50 }, (_, index) => 900_001 + index);
/** Those of them who have reached the level that opens guilds: the last ones are the weakest. */
export const guildStrangerIds = strangerIds.slice(0, 41);
/** More players of their own server, whom they meet only on its ladder. */
export const regularIds: readonly number[] = Array.from({ length: 150 }, (_, index) => 901_001 + index);
/** Those who begin when the player does, and are met only in the contests of the first days. */
export const newcomerIds: readonly number[] = Array.from({ length: 50 }, (_, index) => 902_001 + index);
/** Those whom players meet only where servers compete. */
export const foreignerIds: readonly number[] = Array.from({ length: 60 }, (_, index) => 950_001 + index);
/** Those whom players meet only in the championship of all servers. */
export const contestantIds: readonly number[] = Array.from({ length: 1024 }, (_, index) => 960_001 + index);
