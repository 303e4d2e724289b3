/*
 * Turns a setup and its outcome into the message from which a client shows the battle. The two
 * sides are described as they were before the first turn, and the courses then tell what changed.
 * Fighting heroes get the common values plus their state in the fight, while partners and guards
 * get the common values alone.
 */
import heroRows from '#content/tables/JsonHero';
import type { Values } from '#data/codec';
import {
  BattleHeroAttributeValue,
  BattleHeroValue,
  type BattleInfoResponse,
  BattleUserValue,
} from '#data/messages/modules/battle';
import { powerOf } from '#data/power';
import { type Fought, type FightSetup, paceOf } from './Fight';
import { type Contender, type LineUp, powerOfLineUp } from './lineUps';
import { Warrior } from './Warrior';

/** The start of a fight and the courses so far, as the client takes a battle over. */
export function recordOf(
  { attackers, defenders }: FightSetup,
  { courses, winner }: Fought,
): Values<BattleInfoResponse> {
  // The warriors are built again from the line-ups because those in the outcome already carry the
  // life and rage from the fight.
  return {
    atkPlayers: [userOf(attackers)],
    defPlayers: [userOf(defenders)],
    atkHeros: attackers.heroes.map((hero) => heroOf(new Warrior(hero, 1, attackers))),
    defHeros: defenders.heroes.map((hero) => heroOf(new Warrior(hero, 2, defenders))),
    atkPartners: ranks(attackers.partners, attackers),
    defPartners: ranks(defenders.partners, defenders),
    atkGuards: ranks(attackers.guards, attackers),
    defGuards: ranks(defenders.guards, defenders),
    battleCourses: courses,
    win: winner,
  };
}

/**
 * The power shown counts the fighting heroes, not partners or guards.
 */
const userOf = (lineUp: LineUp): BattleUserValue =>
  new BattleUserValue({
    serverId: lineUp.serverId ?? 1,
    characterId: lineUp.characterId,
    nickname: lineUp.nickname,
    level: lineUp.level,
    fashionId: lineUp.fashionId,
    battleNum: powerOfLineUp(lineUp),
    isCaptain: true,
  });

function heroOf(warrior: Warrior): BattleHeroValue {
  const { contender, hp, rage } = warrior;
  const { stats } = contender;
  const row = heroRows[contender.id];
  // Fills in the value that was just created. The warrior itself serves as the source of server
  // and character, which it took over from its line-up.
  return Object.assign(valueOf(contender, warrior), {
    maxHp: stats.hp,
    remainHp: hp,
    defaultRage: rage,
    heroName: contender.name,
    attr: new BattleHeroAttributeValue({
      normalskillId: row?.normalskill_id ?? '',
      rageskillId: row?.rageskill_id ?? '',
      awakeSkillId: '',
      buff: '',
      rage,
      hp,
      status: 1,
      speed: paceOf(warrior),
      battleNum: powerOf(stats),
      pattack: stats.pattack,
      mattack: stats.mattack,
      pdef: stats.pdef,
      mdef: stats.mdef,
    }),
  });
}

/**
 * A missing server counts as 1, as in Warrior, so that both name a hero alike. Without a row the
 * quality is 1 and the hero's own id stands in for the look.
 */
const valueOf = (
  { id, place, level, advance, stars }: Contender,
  { serverId = 1, characterId }: Pick<LineUp, 'serverId' | 'characterId'>,
): BattleHeroValue =>
  new BattleHeroValue({
    serverId,
    characterId,
    upPos: place,
    heroId: id,
    level,
    reliveLevel: advance,
    qualifications: stars,
    quality: heroRows[id]?.hero_quality ?? 1,
    fashionId: heroRows[id]?.model_id ?? id,
  });

/** Partners and guards only stand in the ranks of an army: they have no state of their own. */
const ranks = (contenders: readonly Contender[] = [], lineUp: LineUp): BattleHeroValue[] =>
  contenders.map((contender) => valueOf(contender, lineUp));
