import rows from '#content/tables/JsonTower';
import { BattleType } from '#data/battles';
import { now } from './core/clock';
import { record, type World } from './core/state';
import { opponentOf } from './fight/lineUps';
import { locals } from './ladder';
import { MailType, sendMail } from './mail';
import { roleOf } from './players/strangers';
import { raids } from './raids';
import { payPlaces } from './rankings';
import { season } from './seasons';

// Every fifth floor of the tower has a master, who is paid for it each day. Players hold one at most, and take them from each
// other; now and then an invented one comes for a floor that a real one holds.

export const topFloor = Math.max(...Object.values(rows).map(({ tower_floor }) => tower_floor));
/** From the top down. */
export const heldFloors = Object.values(rows)
  .filter(({ special_rewards }) => special_rewards)
  .map(({ tower_floor }) => tower_floor)
  .toSorted((one, other) => other - one);

const HOUR = 3600;
/** The masters are paid so long before midnight. */
const SETTLED = 3 * HOUR;
const rivals = raids({ battleType: BattleType.tower, invented: locals, respite: 8 * HOUR, rivals: 6 });
/** These are left to whoever begins to climb. */
const free: readonly number[] = [5, 15];

interface Holding {
  by: number;
  /** When an invented player comes for it. */
  raidAt: number;
}

/** The invented master of a floor: the strongest hold the highest ones, and those far below them the lowest. */
function firstMaster(floor: number): number {
  const above = heldFloors.indexOf(floor);
  return locals[above + Math.round(140 * (1 - floor / topFloor) ** 3)]!.id;
}

const newHolding = (by: number): Holding => ({
  by,
  raidAt: now() + rivals.pause(),
});

const kept = record('towerFloors', (_world: World) => ({
  holdings: Object.fromEntries(
    heldFloors
      .filter((floor) => !free.includes(floor))
      .map((floor) => [floor, newHolding(firstMaster(floor))]),
  ) as Record<number, Holding>,
}));

/** Who holds which floor now. What a floor has brought until now is paid before anybody comes for it. */
export function mastersOf(world: World): Readonly<Record<number, Holding>> {
  settlement.settle(world);
  const { holdings } = kept(world);
  for (const [floor, { by, raidAt }] of Object.entries(holdings))
    if (world.players.has(by) && raidAt <= now()) raid(world, Number(floor));
  return holdings;
}

export const masterOf = (world: World, floor: number): number => mastersOf(world)[floor]?.by ?? 0;
/** 0 when the player holds none. */
export const floorHeldBy = (world: World, id: number): number =>
  heldFloors.find((floor) => masterOf(world, floor) === id) ?? 0;

function raid(world: World, floor: number): void {
  const { holdings } = kept(world);
  const { by: master } = holdings[floor]!;
  const busy = Object.values(holdings).map(({ by }) => by);
  contest(world, floor, rivals.fight(world, opponentOf(world, master)!, busy));
}

/** The floor gets another master, who leaves the one held before. */
export function holdFloor(world: World, floor: number, by: number): void {
  const { holdings } = kept(world);
  for (const [other, holding] of Object.entries(holdings))
    if (holding.by === by) delete holdings[Number(other)];
  holdings[floor] = newHolding(by);
}

/** What follows from a fight for a floor that somebody holds. A real master is told, and can watch it. */
export function contest(
  world: World,
  floor: number,
  { rival, won, key }: { rival: number; won: boolean; key: string },
): void {
  const { holdings } = kept(world);
  const master = world.players.get(holdings[floor]!.by);
  if (won) holdFloor(world, floor, rival);
  else holdings[floor] = newHolding(holdings[floor]!.by);
  if (!master) return;
  const { nickname } = roleOf(world, rival)!;
  const text = won
    ? `${nickname}击败了你，夺走了试炼塔第${floor}层。重整旗鼓，再夺回来吧！`
    : `${nickname}前来争夺试炼塔第${floor}层，被你击退。`;
  sendMail(master, won ? '塔层失守' : '守塔成功', text, key, MailType.report);
}

export const settlement = season('towerDay', {
  days: 1,
  early: SETTLED,
  pay(world) {
    const { holdings } = kept(world);
    const masters = heldFloors.map((floor) => holdings[floor]?.by ?? 0);
    payPlaces(world, masters, {
      title: '试炼塔结算奖励',
      text: (place) => `你占领着试炼塔第${heldFloors[place - 1]}层，今日的奖励请查收。`,
      rewardOf: (place) => rows[heldFloors[place - 1]!]!.special_rewards,
    });
    resettle(world);
  },
});

/** Invented masters return to the floors that nobody holds any more. */
function resettle(world: World): void {
  const { holdings } = kept(world);
  for (const floor of heldFloors)
    if (!holdings[floor] && !free.includes(floor)) holdFloor(world, floor, firstMaster(floor));
}
