/*
 * Answers the client's questions about the town's buildings and runs their upgrades, one at a time
 * for the whole town. Table rows say what a building's next level costs, how long it takes and
 * which player and hall levels it needs. A request to upgrade is checked against them, paid for
 * and timed, and items can then shorten the wait. The same conditions help decide whether the
 * town's red dot lights up.
 */
import { haste } from '#content/buildings';
import { amount } from '#content/items';
import hallRows from '#content/tables/JsonCityGovernment';
import houseRows from '#content/tables/JsonCityHouse';
import platformRows from '#content/tables/JsonCitySupport';
import barracksRows from '#content/tables/JsonCityTraining';
import groundRows from '#content/tables/JsonCityTrainingGround';
import { city } from '#data/addresses/city';
import { Building, BUSY_BUILDING } from '#data/buildings';
import { HouseInfo, TownBuildTime } from '#data/messages/modules/city';
import { Slot } from '#data/Slot';
import { houses, isBuilt, levelOf, runningUpgrade, startUpgrade } from '../buildings';
import { now } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { light } from '../core/redDots';
import type { Player } from '../core/state';
import { canPay, take } from '../rewards';
import { canTrain } from './cityCollege';
import { formationUp } from './cityFormations';
import { hasFinished } from './cityWorkshops';

/** Seconds by which the three items shorten an upgrade. */
const shortened = [30 * 60, 60 * 60, 120 * 60];

/**
 * `cons` is the price as `take` reads it, `cd` the seconds that the work lasts. A missing level
 * requirement counts as 0.
 */
interface Step {
  cons: string;
  cd: number;
  need_role_level?: number;
  need_main_level?: number;
}

const rowsOf: Partial<Record<number, Readonly<Record<number, Step>>>> = {
  [Building.hall]: hallRows,
  [Building.platform]: platformRows,
  [Building.barracks]: barracksRows,
  [Building.formationGround]: groundRows,
};

/** What the next level of a building takes; none for what has no levels. */
function stepOf(player: Player, building: number, house: number): Step | undefined {
  // The row is found by the level that the building has now: house 2 at level 3 reads '2_3'. A
  // house number sent with any other building finds no row, which the upgrade handler refuses.
  const level = levelOf(player, building, house);
  if (building === Building.houses) return houseRows[`${house}_${level}`];
  return house ? undefined : rowsOf[building]?.[level];
}

const stateOf = (player: Player, building: number, house = 0) => {
  const level = levelOf(player, building, house);
  const upgrade = runningUpgrade(player);
  // Without an upgrade this is false, so `ends` is read only where one exists.
  const isRunning = upgrade?.building === building && upgrade.house === house;
  return { level, upgradeTime: isRunning ? upgrade.ends - now() : 0 };
};

handle(city.getGovernment, (_request, player) => {
  const hall = stateOf(player, Building.hall);
  const upgrade = runningUpgrade(player);
  // The hall's own remaining time is already in its `upgradeTime`; work on anything else travels
  // as a separate timer beside the hall's state.
  if (!upgrade || upgrade.building === Building.hall) return hall;
  const { building, house } = upgrade;
  const { level, upgradeTime } = stateOf(player, building, house);
  const timer = new TownBuildTime({ buildId: building, buildLevel: level, upgradeTime });
  if (house) timer.houseNo = house;
  return { ...hall, townBuildTime: [timer] };
});

handle(city.getHouse, (_request, player) => ({
  houseInfo: houses.map(
    (houseType) => new HouseInfo({ houseType, ...stateOf(player, Building.houses, houseType) }),
  ),
}));
handle(city.getSupport, (_request, player) => stateOf(player, Building.platform));
handle(city.getTraining, (_request, player) => stateOf(player, Building.barracks));
handle(city.getTrainingGround, (_request, player) => ({
  ...stateOf(player, Building.formationGround),
  upTemper: formationUp(player),
}));

/** Whether everything but the price allows the next level. */
function isAllowed(player: Player, building: number, house: number): boolean {
  // A missing row counts as no requirement at all, so callers must check for the row themselves.
  const { need_role_level = 0, need_main_level = 0 } = stepOf(player, building, house) ?? {};
  return (
    isBuilt(player, building, house) &&
    profileOf(player).level >= need_role_level &&
    levelOf(player, Building.hall) >= need_main_level
  );
}

handle(city.getUpgradeBuild, ({ buildType, houseType }, player) => {
  const step = stepOf(player, buildType, houseType) ?? refuse('请求无法读取');
  if (runningUpgrade(player)) refuse(BUSY_BUILDING);
  if (!isAllowed(player, buildType, houseType)) refuse('升级条件不足');
  // Paid only once the row, the idle builders and the levels have been checked, and before the
  // timer starts.
  take(player, step.cons);
  startUpgrade(player, buildType, houseType, step.cd);
  return { remainTime: step.cd };
});

handle(city.getQuickUpgradeBuild, ({ item, buildType, houseType }, player) => {
  const upgrade = runningUpgrade(player);
  if (upgrade?.building !== buildType || upgrade.house !== houseType) return refuse('升级已经完成');
  // Items count from 1, so item 2 is at index 1 both here and in `shortened`; the two lists must
  // keep the same order. An unknown item is refused before anything is taken.
  take(player, amount('item', haste[item - 1] ?? refuse('请求无法读取')));
  // With 1000 seconds left, an item worth 3600 ends the work now and the reply says 0; the surplus
  // is lost.
  upgrade.ends = Math.max(now(), upgrade.ends - shortened[item - 1]!);
  return { remainTime: upgrade.ends - now() };
});

const upgradable = [
  ...[Building.hall, Building.platform, Building.barracks, Building.formationGround].map(
    (building) => [building, 0] as const,
  ),
  ...houses.map((house) => [Building.houses, house] as const),
];

/** The builders have nothing to do, though something could be built. */
const canBuild = (player: Player): boolean =>
  !runningUpgrade(player) &&
  upgradable.some(([building, house]) => {
    const step = stepOf(player, building, house);
    return step !== undefined && isAllowed(player, building, house) && canPay(player, step.cons);
  });

light(Slot.city, (player) => hasFinished(player) || canBuild(player) || canTrain(player));
