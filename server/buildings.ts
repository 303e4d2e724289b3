import conditions from '#content/tables/JsonOpenConditions';
import houseRows from '#content/tables/JsonCityHouse';
import barracksRows from '#content/tables/JsonCityTraining';
import { Building } from '#data/buildings';
import { type Amount, amountsOf } from './amounts';
import { now } from './core/clock';
import { profileOf } from './core/profile';
import { entering, leaving } from './core/Session';
import { type Player, record } from './core/state';
import { give, settling } from './rewards';

const MINUTE = 60;

/** `house` tells the houses apart; it is 0 for other buildings. */
interface Upgrade {
  building: number;
  house: number;
  ends: number;
}

const townOf = record('town', () => ({
  /** 1 for buildings that are not named. */
  levels: {} as Record<string, number>,
  upgrade: undefined as Upgrade | undefined,
  /** Until when the city has brought provisions and troops. */
  paidUntil: now(),
}));

export const houses = [1, 2, 3, 4] as const;

const openWith: Partial<Record<number, number>> = {
  [Building.barracks]: 101,
  [Building.formationGround]: 102,
  [Building.sealWorkshop]: 103,
  [Building.forge]: 104,
};

/** Whether the player has reached the level that opens a building. */
export function isBuilt(player: Player, building: number, house = 0): boolean {
  const needed = house
    ? houseRows[`${house}_1`]?.need_role_level
    : conditions[openWith[building] ?? 0]?.open_point;
  return profileOf(player).level >= (needed ?? 0);
}

const keyOf = (building: number, house: number): string => `${building}_${house}`;

export function levelOf(player: Player, building: number, house = 0): number {
  settleTown(player);
  return townOf(player).levels[keyOf(building, house)] ?? 1;
}

/** Gives buildings levels that nobody has paid for. */
export function raise(player: Player, building: number, level: number, house = 0): void {
  townOf(player).levels[keyOf(building, house)] = level;
}

/** The upgrade that is under way; there is one at a time. */
export function runningUpgrade(player: Player): Upgrade | undefined {
  settleTown(player);
  return townOf(player).upgrade;
}

export function startUpgrade(player: Player, building: number, house: number, seconds: number): void {
  townOf(player).upgrade = { building, house, ends: now() + seconds };
}

/** Ends upgrades whose time is over, and pays what the city has brought at each of its levels. */
function settleTown(player: Player): void {
  const town = townOf(player);
  const { upgrade } = town;
  const earned: Amount[] = [];
  if (upgrade && upgrade.ends <= now()) {
    earned.push(...earnedUntil(player, upgrade.ends));
    const key = keyOf(upgrade.building, upgrade.house);
    town.levels[key] = (town.levels[key] ?? 1) + 1;
    town.upgrade = undefined;
  }
  earned.push(...earnedUntil(player, now()));
  // Giving settles, too.
  if (earned.length) give(player, earned);
}
settling.push(settleTown);

function earnedUntil(player: Player, time: number): Amount[] {
  const town = townOf(player);
  const minutes = Math.floor((time - town.paidUntil) / MINUTE);
  if (minutes < 1) return [];
  town.paidUntil += minutes * MINUTE;
  const { levels } = town;
  const rewards = houses
    .filter((house) => isBuilt(player, Building.houses, house))
    .map((house) => houseRows[`${house}_${levels[keyOf(Building.houses, house)] ?? 1}`]!.reward);
  if (isBuilt(player, Building.barracks))
    rewards.push(barracksRows[levels[keyOf(Building.barracks, 0)] ?? 1]!.reward);
  return rewards.flatMap((reward) => amountsOf(reward, minutes));
}

const minutely = new WeakMap<Player, ReturnType<typeof setInterval>>();
entering.push((player) => {
  settleTown(player);
  minutely.set(player, setInterval(settleTown, MINUTE * 1000, player));
});
leaving.push((player) => clearInterval(minutely.get(player)));
