/*
 * Lets a player scout and raid a handful of targets in each region. Targets are made on the first
 * visit to a region and kept with the player; scouting costs a try and starts a wait, and a raid
 * is allowed once that wait is over. No timer runs: the state of a target follows from comparing
 * its scoutedAt with the clock whenever it is shown or used. A raid or a refresh puts new targets
 * in the old places, under the same serial numbers.
 */
import buildings from '#content/tables/JsonWorldnew';
import regions from '#content/tables/JsonWorldnewOpen';
import { global } from '#data/addresses/global';
import { BattleType } from '#data/battles';
import { KyushuDetectValue } from '#data/messages/kyushu';
import { Slot } from '#data/Slot';
import { priceAt } from '../amounts';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { opponentOf } from '../fight/lineUps';
import { fights } from '../fights';
import { guildOf } from '../guild/guilds';
import { opponentsFor } from '../ladder';
import { serverOf } from '../players/characters';
import { strangers } from '../players/strangers';
import { take } from '../rewards';
import { dailyTries } from '../tries';

interface Target {
  serialNum: number;
  buildId: number;
  /** Who holds it, by the place among the invented players. */
  holder: number;
  /** When the scouts are back; 0 before they were sent. */
  scoutedAt: number;
}

/**
 * Serial numbers run from 1 to this.
 */
const TARGETS = 5;
const MOST_TRIES = 10;
/**
 * In seconds, like the clock.
 */
const SCOUTING = 600;
/** The client counts by itself and may be so many seconds ahead. */
const AHEAD = 2;

/**
 * Tries are spent on scouting; the raid itself costs none.
 */
const tries = dailyTries('kyushu', {
  free: MOST_TRIES,
  most: MOST_TRIES,
  forSale: 5,
  price: 7106,
  slot: Slot.kyushu,
});
const targetsOf = record('kyushuTargets', () => ({ regions: {} as Record<number, Target[]> }));

const randomOf = (count: number): number => Math.floor(Math.random() * count);

/** The first targets are the hardest to take. */
function newTarget(player: Player, serialNum: number): Target {
  // The serial number picks the opponent, so a replacement is drawn from the same place in the
  // list as its predecessor.
  const owner = opponentsFor(player, TARGETS, { invented: strangers })[serialNum - 1];
  return {
    serialNum,
    buildId: 1 + randomOf(Object.keys(buildings).length),
    holder: strangers.findIndex(({ id }) => id === owner),
    scoutedAt: 0,
  };
}

const newTargets = (player: Player): Target[] =>
  Array.from({ length: TARGETS }, (_, index) => newTarget(player, index + 1));

/**
 * Also the gate for every handler that names a region: an unknown id or too low a level is refused
 * here. It returns the saved array itself, so changes to its targets last.
 */
function regionOf(player: Player, id: number): Target[] {
  const region = regions[id] ?? refuse('请求无法读取');
  if (profileOf(player).level < region.level_limit) refuse('等级不足');
  return (targetsOf(player).regions[id] ??= newTargets(player));
}

/** What a target looks like now; who holds it is told while the scouts are still on their way back. */
function shown(player: Player, { serialNum, buildId, holder, scoutedAt }: Target): KyushuDetectValue {
  const detectRemainTime = Math.max(scoutedAt - now(), 0);
  // With scoutedAt 1600, at 1000 there are 600 seconds left and the state is 1; from 1600 on it is
  // 2. Zero is tested first, because a target never scouted has no time left either.
  const detectState = scoutedAt === 0 ? 0 : detectRemainTime > 0 ? 1 : 2;
  // The building goes out as scoutId from the start, but as buildId only once scouts were sent.
  const found = { serialNum, scoutId: buildId, detectState, detectRemainTime, raidState: 0 };
  if (detectState === 0) return new KyushuDetectValue(found);
  const { id, nickname, level } = strangers[holder]!;
  return new KyushuDetectValue({
    ...found,
    buildId,
    playerId: id,
    playerName: nickname,
    playerLevel: level,
    playerServerId: serverOf(player),
    playerFamilyName: guildOf(player.world, id)?.name ?? '',
  });
}

handle(global.kyushuInfo, ({ type }, player) => {
  const { left, purchases } = tries.of(player);
  return {
    detectNum: left,
    detectNumMax: MOST_TRIES,
    remainBuyNum: purchases,
    kyushuDetectValue: regionOf(player, type).map((target) => shown(player, target)),
  };
});

handle(global.kyushuDetect, ({ type, serialNum }, player) => {
  const target = regionOf(player, type).find((other) => other.serialNum === serialNum);
  // Refuses finished scouting as well as running, so no second try is spent on the same target.
  if (!target || target.scoutedAt) return refuse('该目标已侦察');
  // Comes before the time is set, so if no try is left and this refuses, the target stays
  // unscouted.
  tries.spend(player);
  target.scoutedAt = now() + SCOUTING;
  return { detectNum: tries.of(player).left, kyushuDetectValue: [shown(player, target)] };
});

// The target is gone with the attack; who wins finds its goods.
handle(global.kyushuRaid, ({ type, serialNum, cpid = '' }, player) => {
  const targets = regionOf(player, type);
  const target = targets.find((other) => other.serialNum === serialNum);
  if (!target?.scoutedAt || target.scoutedAt > now() + AHEAD) return refuse('该目标尚未侦察');
  const enemy = opponentOf(player.world, strangers[target.holder]!.id)!;
  // Keeps hold of the attacked target, so its building still decides the reward after the place
  // below has been filled anew.
  const decided = (won: boolean): string => (won ? buildings[target.buildId]!.reward : '');
  fights.start(player, { battleType: BattleType.robbery, chosen: cpid, enemy, decided });
  const next = newTarget(player, serialNum);
  // Happens whatever the outcome of the fight, and the array is changed in place because it is the
  // saved one.
  targets[targets.indexOf(target)] = next;
  return { kyushuDetectValue: [shown(player, next)] };
});

handle(global.kyushuRefresh, ({ type }, player) => {
  const targets = regionOf(player, type);
  // True only while scouts are on their way. Targets already scouted are replaced along with the
  // untouched ones.
  const isUnderWay = ({ scoutedAt }: Target): boolean => scoutedAt > now();
  // Checked before payment, as nothing would change.
  if (targets.every(isUnderWay)) refuse('无法刷新');
  take(player, priceAt(7107));
  const fresh = targets.map((target) => (isUnderWay(target) ? target : newTarget(player, target.serialNum)));
  targetsOf(player).regions[type] = fresh;
  return { kyushuDetectValue: fresh.map((target) => shown(player, target)) };
});

handle(global.kyushuBuy, (_request, player) => {
  tries.buy(player);
  const { left, purchases } = tries.of(player);
  return { detectNum: left, remainBuyNum: purchases };
});
