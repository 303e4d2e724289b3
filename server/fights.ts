import { refuse } from './handlers';
import type { Player } from './state';

/** A fight that a request asks for. */
export interface FightOrder {
  /** Tells the client which result screen belongs to it. */
  battleType: number;
  /** The player's heroes as "pid,place|pid,place"; the current team when empty. */
  chosen: string;
  enemy: { nickname: string; heroes: readonly { id: number; level: number }[] };
  /** Runs when the fight is decided. What it gives, the player gets and reads on the result screen. */
  decided(won: boolean): string;
}

/** The battle server puts itself in here. */
export const fights = {
  /** Sends the record of the fight after the reply to the current request. */
  start: (_player: Player, _order: FightOrder): void => refuse('战斗暂未开放'),
};
