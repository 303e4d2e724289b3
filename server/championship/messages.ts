import { FightHeroInfo, PinnacleBattleInfo } from '#data/messages/modules/championGame';
import type { World } from '../core/state';
import { powerOfLineUp } from '../fight/lineUps';
import type { Match, Season } from './brackets';
import { gamesOf, teamOf } from './championship';

/** A player in a match, as all messages tell it: with the team of that match. */
export function sideOf(world: World, season: Season, id: number, match: Match) {
  const team = teamOf(world, season, id, match);
  return {
    characterId: id,
    nickname: team.nickname,
    fashionId: team.fashionId,
    battleNum: powerOfLineUp(team),
    serverId: team.serverId ?? 1,
    heroinfo: team.heroes.map(
      (hero) =>
        new FightHeroInfo({
          heroId: hero.id,
          herolevel: hero.level,
          reliveLevel: hero.advance,
          qualifications: hero.stars,
          posId: hero.place,
        }),
    ),
  };
}

/** The fights of a match; none before it begins. */
export const battlesOf = (world: World, season: Season, match: Match): PinnacleBattleInfo[] =>
  match.winner
    ? gamesOf(world, season, match).map(
        ({ key, winner }) => new PinnacleBattleInfo({ isWin: winner, battlekey: key }),
      )
    : [];
