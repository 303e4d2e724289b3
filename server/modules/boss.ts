/*
 * Lets all players of a world wear down the same bosses, with the damage adding up from fight to
 * fight. Reads go through `crusadeOf`, which replaces a fallen boss once ten minutes have passed,
 * so no timer is needed. An attack uses a daily try, is decided at once and adds its damage; if
 * the boss falls, `settle` pays the attackers by rank.
 */
import { heroes } from '#content/heroes';
import { inSilver } from '#content/items';
import bosses from '#content/tables/JsonCrusadeBoss';
import rewards from '#content/tables/JsonCrusadeBossReward';
import { boss } from '#data/addresses/boss';
import { BattleType } from '#data/battles';
import { CrusadeBossInfo, CrusadeDamageRankInfo } from '#data/messages/modules/boss';
import { rowAt } from '#data/places';
import { Slot } from '#data/Slot';
import { midnight, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record, type World } from '../core/state';
import { boss as bossOf } from '../fight/lineUps';
import { fights } from '../fights';
import { sendMail } from '../mail';
import { attackers, type Damage, firstBlows, lifeAt, payPlaces, strike, totalOf } from '../rankings';
import { dailyTries } from '../tries';

const ROUNDS = 10;
const REBIRTH = 600;
const DAY = 24 * 3600;
/** Bosses below this many others have become too easy for the player. */
const REACH = 5;

const FIGHTS = 10;
const tries = dailyTries('crusade', { free: FIGHTS, slot: Slot.crusadeBoss });

interface Crusade {
  /** Since it came. */
  damage: Damage;
  /** When it fell; 0 while it lives. */
  fellAt: number;
}

const crusadesOf = record('crusades', (_world: World) => ({}) as Record<number, Crusade>);

/**
 * Refuses an unknown id, so whatever is built on the row can rely on it.
 */
const rowOf = (id: number) => bosses[id] ?? refuse('请求无法读取');
const lifeOf = (id: number): number => lifeAt(rowOf(id).need_role_level);

const newCrusade = (id: number): Crusade => ({ damage: firstBlows(lifeOf(id), id), fellAt: 0 });

function crusadeOf(world: World, id: number): Crusade {
  const all = crusadesOf(world);
  // A boss that fell at 1000 is replaced from 1600 on. While `fellAt` is 0 the condition is falsy,
  // so a living boss isn't replaced.
  const isOver = all[id]?.fellAt && all[id].fellAt + REBIRTH <= now();
  // The new crusade is stored as well as returned, so that later blows land on the same object.
  return isOver || !all[id] ? (all[id] = newCrusade(id)) : all[id];
}

/**
 * The blows may add up to more than the life, hence the floor of 0.
 */
const leftOf = (id: number, { damage }: Crusade): number => Math.max(0, lifeOf(id) - totalOf(damage));

const ranking = (world: World, id: number): CrusadeDamageRankInfo[] =>
  attackers(world, crusadeOf(world, id).damage).map(
    ({ rank, damage, role: { id: characterId, nickname: nickName, serverId } }) =>
      new CrusadeDamageRankInfo({ characterId, nickName, serverId, rank, hurtNum: String(damage) }),
  );

/**
 * While the boss is down the countdown stays at 1 or more, as 0 goes with a living one.
 */
function shown({ world }: Player, id: number): CrusadeBossInfo {
  const crusade = crusadeOf(world, id);
  const [best] = ranking(world, id);
  return new CrusadeBossInfo({
    bossPid: id,
    bossId: id,
    bossState: crusade.fellAt ? 2 : 1,
    hp: String(lifeOf(id)),
    remainHp: String(leftOf(id, crusade)),
    rebirthTime: crusade.fellAt ? Math.max(1, crusade.fellAt + REBIRTH - now()) : 0,
    crusadeNum: Object.keys(crusade.damage).length,
    maxDamageCid: best?.characterId,
    maxDamageName: best?.nickName,
    maxDamageNum: best?.hurtNum,
  });
}

/** The boss has fallen: its attackers are paid for their places, and who struck last for that, too. */
function settle(player: Player, id: number): void {
  const { name, rank_reward_type } = rowOf(id);
  // Several bosses can share a reward type. The first row of the type also holds the reward for
  // the last blow.
  const rows = Object.values(rewards).filter(({ type }) => type === rank_reward_type);
  sendMail(player, '讨伐魔王', `你击杀了${name}，奖励请查收。`, rows[0]!.kill_reward);
  payPlaces(
    player.world,
    ranking(player.world, id).map(({ characterId }) => characterId),
    {
      title: '讨伐魔王',
      text: (place) => `你在讨伐${name}时伤害排名第${place}，奖励请查收。`,
      rewardOf: (place) => rowAt(rows, place, ({ rank_dis }) => rank_dis)?.reward,
    },
  );
}

handle(boss.getBoss, (_request, player) => {
  const { left } = tries.of(player);
  return {
    fightNum: left,
    countDownTime: left < FIGHTS ? midnight() + DAY - now() : 0,
    crusadeBossInfo: Object.keys(bosses).map((id) => shown(player, Number(id))),
  };
});

handle(boss.getBossRank, ({ bossPid }, player) => {
  rowOf(bossPid);
  const allRank = ranking(player.world, bossPid);
  return { mineRank: allRank.find(({ characterId }) => characterId === player.id), allRank };
});

handle(boss.getBossAttack, ({ bossPid: id, cpid }, player) => {
  const { name, need_role_level } = rowOf(id);
  const reached = Object.values(bosses).filter((row) => row.need_role_level <= profileOf(player).level);
  // Of 8 bosses within the player's level, only the last 5 can be fought. This relies on the table
  // listing them by rising level.
  if (!reached.slice(-REACH).some((row) => row.id === id)) refuse('等级不足');
  const crusade = crusadeOf(player.world, id);
  // Checked before a try is spent.
  if (crusade.fellAt) refuse('boss_bossnotreborn');

  // The boss id serves as an index into the heroes of quality 5 and above, so it has to stay below
  // their number.
  const { id: hero } = heroes.filter(({ quality }) => quality >= 5)[id]!;
  // The fight begins with what earlier attackers have left of the boss, not with its full life.
  const life = { hp: lifeOf(id), left: leftOf(id, crusade) };
  const order = {
    battleType: BattleType.crusade,
    chosen: cpid,
    rounds: ROUNDS,
    enemy: bossOf(name, { id: hero, level: need_role_level }, life),
    decided: () => inSilver(need_role_level * 200),
    isFeat: true,
  };
  const { won, damage } = tries.spendOn(player, () => fights.decide(player, order));
  // Has to come before `settle`, or the ranking that is paid would lack the final blow.
  strike(crusade.damage, player.id, damage);
  if (won) {
    // Set first, so that `settle` and the answer see the boss as fallen.
    crusade.fellAt = now();
    settle(player, id);
  }
  return { crusadeBossInfo: shown(player, id) };
});
