import { amount, inSilver, list, troops } from '#content/items';
import catchItems from '#content/tables/JsonItemCatch';
import heroRows from '#content/tables/JsonHero';
import vipRights from '#content/tables/JsonVip';
import { global } from '#data/addresses/global';
import { BattleType } from '#data/battles';
import { EventValue } from '#data/messages/map';
import { SiegeInfo } from '#data/messages/town';
import { ResourceType as type } from '#data/ResourceType';
import { daily, now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { later } from '../core/later';
import { profileOf, pushValues } from '../core/profile';
import { entering } from '../core/Session';
import { type Player, record } from '../core/state';
import { enemies, lineUpOf } from '../fight/lineUps';
import { fights } from '../fights';
import { MailType, sendMail } from '../mail';
import { roleOf, strangers } from '../players/strangers';
import { give, take } from '../rewards';
import { positionOf } from './globalPlayer';

/** The map has five parts; each shows one marker of every kind. */
const LEVELS = 5;

interface Place {
  id: number;
  type: number;
  name: string;
  level: number;
  /** What can be met there: a hero's row, or an invented player. */
  otherId: number;
}

const kinds = { hero: 1001, guard: 2001, event: 3001, boss: 6001, town: 7001, merchant: 7002 };

const wanted = Object.values(heroRows).filter((row) => row.hero_type === 1 && row.evolve_stage === 1);

/** The same places for everybody, so that players can talk about them. */
const places: readonly Place[] = Array.from({ length: LEVELS }, (_, index) => {
  const level = index + 1;
  const hero = wanted[index * 13]!;
  const lord = strangers[index * 3]!;
  const at = (place: number, kind: number, name: string, otherId = 0): Place => ({
    id: level * 100 + place,
    type: kind,
    name,
    level: Math.min(level + 1, 7),
    otherId,
  });
  return [
    at(1, kinds.hero, hero.name, hero.id),
    at(2, kinds.guard, '山贼'),
    at(3, kinds.event, '路边的行囊'),
    at(4, kinds.boss, '黄巾力士'),
    at(5, kinds.town, lord.nickname, lord.id),
    at(6, kinds.merchant, '行商', strangers[index * 3 + 1]!.id),
  ];
}).flat();

const placeWith = (id: number): Place => places.find((place) => place.id === id) ?? refuse('目标已消失');

/** What has become of the markers today. */
const todayOf = daily('map', () => ({
  gone: [] as number[],
  /** Beaten heroes, who can be caught now. */
  beaten: [] as number[],
  sieges: 5,
}));

/**
 * Running attacks on towns, by the place's id: when each is over, and the fights that the player has lost there; and how
 * many towns were taken so far.
 */
const siegesOf = record('sieges', () => ({
  until: {} as Record<number, number>,
  lost: {} as Record<number, string>,
  won: 0,
}));

/** The player's place among those who have taken towns. Invented players have taken some with every level. */
function rankSieges(player: Player): void {
  const { won } = siegesOf(player);
  const others = [
    ...[...player.world.players.values()].map((other) => siegesOf(other).won),
    ...strangers.map(({ level }) => level),
  ];
  profileOf(player).fsiege = 1 + others.filter((count) => count > won).length;
  pushValues(player, 'fsiege');
}

const SIEGE = 1800;
const areaOf = ({ id }: Place): number => Math.floor(id / 100);
const spoilsOf = (town: Place): string =>
  list(inSilver(areaOf(town) * 6000), amount('resource', troops, areaOf(town) * 30));

/** Who has attacked a town is elsewhere by the end, so the outcome comes by mail. */
function endSieges(player: Player): void {
  const { until, lost } = siegesOf(player);
  for (const [id, end] of Object.entries(until)) {
    if (end > now()) continue;
    const place = placeWith(Number(id));
    const { [place.id]: key } = lost;
    delete until[place.id];
    delete lost[place.id];
    if (key === undefined) {
      siegesOf(player).won += 1;
      rankSieges(player);
      sendMail(player, '攻城战报', `攻打${place.name}的城池大获全胜，战利品请查收。`, spoilsOf(place));
    } else
      sendMail(
        player,
        '攻城战报',
        `攻打${place.name}的城池失利，部队已经撤回。提升战力后再来一雪前耻吧！`,
        key,
        MailType.report,
      );
  }
}

/** Looks again and again: hours can go by at once. */
function awaitSieges(player: Player): void {
  endSieges(player);
  if (Object.keys(siegesOf(player).until).length) later(player, 1, () => awaitSieges(player));
}
entering.push((player) => later(player, 1, () => awaitSieges(player)));

const siegesLeft = (player: Player) => ({
  remainSiegeNum: todayOf(player).sieges,
  fightingNum: Object.keys(siegesOf(player).until).length,
});

/** Within some three hundred metres of the player, each place in a direction of its own. */
function positionNear(player: Player, id: number): string {
  const { lat, lng } = positionOf(player);
  const distance = 0.002 + (id % 3) * 0.0004;
  const direction = ((id % 100) / 6 + Math.floor(id / 100) / 9) * 2 * Math.PI;
  return [Number(lat) + Math.sin(direction) * distance, Number(lng) + Math.cos(direction) * distance].join();
}

handle(global.mapNearInfo, ({ reqtype }, player) => {
  endSieges(player);
  const { gone, beaten } = todayOf(player);
  const near = places.filter(({ id }) => Math.floor(id / 100) === reqtype && !gone.includes(id));
  return {
    ...siegesLeft(player),
    events: near.map(
      ({ id, type: kind, name, level, otherId }) =>
        new EventValue({
          id,
          type: kind,
          name,
          otherId,
          pid: id,
          // Its colour tells how good a hero is.
          level: kind === kinds.hero ? heroRows[otherId]!.hero_quality : level,
          latlng: positionNear(player, id),
          desc: beaten.includes(id) ? 'catch' : id in siegesOf(player).until ? 'fight' : '',
        }),
    ),
  };
});

/** Guards are led by heroes whom the player could meet anywhere. */
const guardsOf = ({ id }: Place, count: number, level: number) =>
  Array.from({ length: count }, (_, index) => ({
    id: wanted[(id + index * 7) % wanted.length]!.id,
    level,
  }));

handle(global.catchFightMonster, ({ mapPid, cpid = '' }, player) => {
  const place = placeWith(mapPid);
  const { beaten, gone } = todayOf(player);
  if (place.type !== kinds.hero || beaten.includes(mapPid) || gone.includes(mapPid)) refuse('目标已消失');
  fights.start(player, {
    battleType: BattleType.mapHero,
    chosen: cpid,
    enemy: { nickname: place.name, heroes: [{ id: place.otherId, level: place.level * 8 }] },
    decided(won) {
      if (won) beaten.push(mapPid);
      return '';
    },
  });
});

handle(global.mapFight, ({ mapPid, cpid = '' }, player) => {
  const place = placeWith(mapPid);
  const { gone } = todayOf(player);
  const isBoss = place.type === kinds.boss;
  if (!(isBoss || place.type === kinds.guard) || gone.includes(mapPid)) refuse('目标已消失');
  fights.start(player, {
    battleType: isBoss ? BattleType.worldBoss : BattleType.mapGuard,
    chosen: cpid,
    enemy: { nickname: place.name, heroes: guardsOf(place, isBoss ? 6 : 3, place.level * 12) },
    decided(won) {
      // Asking for the same fight again has ended the one before.
      if (!won || gone.includes(mapPid)) return '';
      gone.push(mapPid);
      return list(inSilver(place.level * (isBoss ? 6000 : 1500)), amount('catchItem', 17_000 + place.level));
    },
  });
});

handle(global.checkMapEvent, ({ mapPid }, player) => {
  const { gone } = todayOf(player);
  const place = placeWith(mapPid);
  if (place.type !== kinds.event || gone.includes(mapPid)) refuse('目标已消失');
  gone.push(mapPid);
  const rewards = list(inSilver(place.level * 1500), amount('catchItem', 17_000 + place.level));
  return { name: place.name, desc: '里面装着：', type: 1, values: give(player, rewards) };
});

handle(global.catchMonster, ({ id, itemId }, player) => {
  const { gone, beaten } = todayOf(player);
  if (!beaten.includes(id) || gone.includes(id)) refuse('目标已消失');
  const place = placeWith(id);
  take(player, [{ bid: type.CatchItemBid, id: itemId, num: 1 }]);
  const chance = 0.3 + 0.15 * (catchItems[itemId]!.quality - heroRows[place.otherId]!.hero_quality);
  if (Math.random() > Math.max(chance, 0.1)) return { flag: 0 };
  gone.push(id);
  give(player, [{ bid: type.HeroBid, id: place.otherId, num: 1 }]);
  return { flag: 1 };
});

const isTown = ({ type: kind }: Place): boolean => kind === kinds.town || kind === kinds.merchant;

handle(global.townInfo, ({ pid }, player) => {
  endSieges(player);
  const town = placeWith(pid);
  if (!isTown(town)) refuse('目标已消失');
  const remainTime = Math.max((siegesOf(player).until[pid] ?? 0) - now(), 0);
  const role = roleOf(player.world, town.otherId);
  // A merchant's town goes by his trade, on the map as in the letter when the attack is over.
  if (role) role.nickname = town.name;
  return {
    siegeInfo: new SiegeInfo({
      ...siegesLeft(player),
      siegeTime: SIEGE,
      damage: town.level * 100,
      remainTime,
      isWar: Number(remainTime > 0),
    }),
    role,
  };
});

handle(global.townSiege, ({ pid, cpid = '' }, player) => {
  const { until, lost } = siegesOf(player);
  const today = todayOf(player);
  const town = placeWith(pid);
  if (!isTown(town) || pid in until) refuse('目标已消失');
  if (today.sieges < 1) refuse('今日攻城次数已用完');
  if (Object.keys(until).length >= vipRights[profileOf(player).vip]!.same_siege_num) refuse('队伍都在攻城');
  const attackers = lineUpOf(player, cpid);
  if (!attackers.heroes.length) refuse('请先上阵武将');
  const defenders = enemies(town.name, guardsOf(town, 6, areaOf(town) * 12));
  const { won, key } = fights.unseen(player.world, { battleType: BattleType.robbery, attackers, defenders });
  today.sieges -= 1;
  until[pid] = now() + SIEGE;
  if (!won) lost[pid] = key;
  awaitSieges(player);
});
