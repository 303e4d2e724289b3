/*
 * Guild members fight invaders whose lost life is kept per guild, so the blows of players and of
 * made-up members add up until an invader is driven away. Each request first reads the invader
 * through stateOf, which also brings it back once its time is up; a fight then starts from the
 * life that is left, and strike books its damage. The day's kills and fighters are counted apart
 * from the harm, which lasts beyond the day.
 */
import { heroes } from '#content/heroes';
import invaders from '#content/tables/JsonFamilyMonster';
import { unionJoin } from '#data/addresses/unionJoin';
import { BattleType } from '#data/battles';
import { FamilySecret } from '#data/messages/modules/unionJoin';
import { amountsOf } from '../amounts';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { record } from '../core/state';
import { boss as bossOf } from '../fight/lineUps';
import { fights } from '../fights';
import { contribute, gainExp, type Guild, growthOf, membership, showOthers } from '../guild/guilds';
import { pastimes } from '../guild/life';
import { Deed, log } from '../guild/log';
import { lifeAt } from '../rankings';
import { dailyTries } from '../tries';

const ROUNDS = 10;
/** Seconds until one who was driven away is back. */
const REBIRTH = 1800;
const ALIVE = 1;
const FIGHTS = 3;
/** The part of an invader's life that a made-up member takes. */
const BLOW = 0.15;

const tries = dailyTries('guildInvasion', { free: FIGHTS });

/**
 * Callers go straight on with the row, so refuse has to end the request by throwing.
 */
const rowOf = (id: number) => invaders[id] ?? refuse('请求无法读取');

const invasionOf = record('guildInvasion', (_guild: Guild) => ({
  /** What they have lost, and when they fell. */
  harm: {} as Record<number, number>,
  fellAt: {} as Record<number, number>,
}));
const todayOf = daily('guildInvasionToday', (_guild: Guild) => ({ kills: 0, fighters: [] as number[] }));

/** An invader as it is at this time. */
function stateOf(guild: Guild, id: number, time = now()) {
  const { harm, fellAt } = invasionOf(guild);
  // Nothing runs when the time is up: the next look brings the invader back, even a mere info
  // request. One that fell at 1000 shows a rebirth of 800 at 2000, and is whole again from 2800
  // on.
  if (fellAt[id] && fellAt[id] + REBIRTH <= time) {
    harm[id] = 0;
    delete fellAt[id];
  }
  const life = lifeAt(rowOf(id).level);
  return {
    life,
    left: Math.max(0, life - (harm[id] ?? 0)),
    rebirth: fellAt[id] ? Math.max(1, fellAt[id] + REBIRTH - time) : 0,
  };
}

/**
 * Callers ask stateOf first and stop while rebirth is above 0. Without that, a blow at a fallen
 * invader would count another kill and start its absence anew.
 */
function strike(guild: Guild, member: number, id: number, damage: number, time = now()): void {
  const { harm, fellAt } = invasionOf(guild);
  const { name, reward, family_exp } = rowOf(id);
  const today = todayOf(guild);
  if (!today.fighters.includes(member)) today.fighters.push(member);
  // The harm may exceed the life, since the last blow isn't cut; stateOf keeps what is left from
  // going below 0.
  harm[id] = (harm[id] ?? 0) + damage;
  contribute(guild, member, amountsOf(reward)[0]!.num);
  if (stateOf(guild, id, time).left === 0) {
    fellAt[id] = time;
    today.kills += 1;
    log(guild, Deed.dungeon, `击退了${name}`, member, time);
  }
  gainExp(guild, family_exp, time);
}

pastimes.push((guild, member, time) => {
  // Spreads the members over the invaders by their ids and takes the rows to be numbered from 1
  // without gaps. With six invaders, member 900001 leaves a remainder of 1 and strikes number 2.
  const id = 1 + (member % Object.keys(invaders).length);
  const { life, rebirth } = stateOf(guild, id, time);
  // At 0.15 of the full life a blow, seven bring down a whole invader: of 1000, six leave 100.
  if (!rebirth) strike(guild, member, id, Math.round(life * BLOW), time);
});

function shown(guild: Guild, id: number): FamilySecret {
  const { life, left, rebirth } = stateOf(guild, id);
  return new FamilySecret({
    bossPid: id,
    bossId: id,
    bossType: 1,
    bossState: rebirth ? 0 : ALIVE,
    rebirthTime: rebirth,
    maxHp: String(life),
    remainHp: String(left),
  });
}

handle(unionJoin.familySecretInfoReq, (_request, player) => {
  const { guild } = membership(player);
  const { kills, fighters } = todayOf(guild);
  return {
    totalKillNum: kills,
    partNum: fighters.length,
    remainFightNum: tries.of(player).left,
    familySecret: Object.values(invaders).map(({ id }) => shown(guild, id)),
  };
});

handle(unionJoin.familySecretfightReq, ({ bossPid: id, cpid }, player) => {
  const { guild } = membership(player);
  const { name, level, quality, reward } = rowOf(id);
  const { life, left, rebirth } = stateOf(guild, id);
  if (rebirth) refuse('union_bosslqz');
  const { id: hero } = heroes.filter((one) => one.quality === quality)[id]!;
  const order = {
    battleType: BattleType.guildInvasion,
    chosen: cpid,
    rounds: ROUNDS,
    enemy: bossOf(name, { id: hero, level }, { hp: life, left }),
    decided: () => reward,
    isFeat: true,
  };
  // An unknown or absent invader was refused above, before the tries are touched.
  const { damage } = tries.spendOn(player, () => fights.decide(player, order));
  strike(guild, player.id, id, damage);
  showOthers(player);
  const { kills, fighters } = todayOf(guild);
  return {
    totalKillNum: kills,
    partNum: fighters.length,
    remainFightNum: tries.of(player).left,
    ...growthOf(guild),
    familySecret: shown(guild, id),
  };
});
