import { BattleType } from '#data/battles';
import { fight } from '../fight/Fight';
import { boosted, type LineUp } from '../fight/lineUps';
import { replays } from '../fight/replays';

const TO_WIN = 2;
/** After so many fights who has to win gets stronger from one to the next. */
const FAIR = 3;

export interface Game {
  /** Shows it. */
  key: string;
  winner: number;
}

/**
 * The fights of a match, which ends when somebody has won two. The same name and teams always give the same ones. Where the
 * winner is known already, they are such that this player wins.
 */
export function play(name: string, teams: readonly [LineUp, LineUp], winner?: number): Game[] {
  const games: Game[] = [];
  const winsOf = (id: number): number => games.filter((game) => game.winner === id).length;
  const [one, other] = teams.map(({ characterId }) => characterId) as [number, number];
  for (let trial = 0; Math.max(winsOf(one), winsOf(other)) < TO_WIN; trial += 1) {
    const [attackers, defenders] = teams.map((team) =>
      boosted(team, team.characterId === winner ? 1.3 ** Math.max(0, trial - FAIR + 1) : 1),
    ) as [LineUp, LineUp];
    const key = `${BattleType.arena}_${one}_${name}-${trial}`;
    const setup = { attackers, defenders, seed: seedOf(key) };
    const won = fight(setup, [], true).winner === 1 ? one : other;
    if (winner !== undefined && won !== winner && winsOf(won) === TO_WIN - 1) continue;
    replays.stage(key, () => ({ key, battleType: BattleType.arena, setup, choices: [] }));
    games.push({ key, winner: won });
  }
  return games;
}

const seedOf = (text: string): number =>
  Array.from(text).reduce((seed, letter) => (Math.imul(seed, 31) + letter.codePointAt(0)!) | 0, 7);
