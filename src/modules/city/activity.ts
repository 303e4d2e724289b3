import { Building } from '#data/buildings';
import { secondsLeft } from '#helpers/arrivals';
import { DataManager } from '#managers/DataManager';
import { buildings, type BuildingRow, closedText } from './buildings';
import type { CityModel } from './CityModel';
import { type Craft, forge, sealWorkshop } from './workshop/crafts';

/** Something that takes time in a building. */
export interface Work {
  /** Seconds; 0 when it is over and nobody has asked for what came of it. */
  left: number;
  /** Seconds from its beginning to its end, if that is known. */
  total?: number;
}

const crafts: Partial<Record<number, Craft>> = {
  [Building.forge]: forge,
  [Building.sealWorkshop]: sealWorkshop,
};

/** All that is going on in a building. */
export function worksIn({ type }: BuildingRow, model: CityModel): Work[] {
  const craft = crafts[type];
  return craft ? worksOf(craft) : upgradesOf(type, model);
}

/** Whether a workshop has made something that can be fetched. */
export const isReady = ({ type }: BuildingRow): boolean =>
  crafts[type]
    ?.room()
    ?.stations.some(
      ({ record, remainTime, drawItemId }) => drawItemId > 0 && secondsLeft(record, remainTime) <= 0,
    ) ?? false;

function worksOf(craft: Craft): Work[] {
  const jobs = craft.room()?.stations.filter(({ drawItemId }) => drawItemId > 0) ?? [];
  const master = craft.master();
  return [...jobs, ...(master ? [master] : [])]
    .filter(({ remainTime }) => remainTime > 0)
    .map(({ record, remainTime }) => ({ left: secondsLeft(record, remainTime) }));
}

function upgradesOf(type: number, model: CityModel): Work[] {
  const { government } = model;
  if (!government) return [];
  const { level, upgradeTime, townBuildTime } = government;
  const upgrades =
    type === Building.hall
      ? [{ record: government, key: level, upgradeTime }]
      : townBuildTime
          .filter(({ buildId }) => buildId === type)
          .map((record) => ({ record, key: keyOf(record), upgradeTime: record.upgradeTime }));
  return upgrades
    .filter((upgrade) => upgrade.upgradeTime > 0)
    .map(({ record, key, upgradeTime: seconds }) => ({
      left: secondsLeft(record, seconds),
      total: stepFrom(type, key)?.cd,
    }));
}

const keyOf = ({ buildId, houseNo, buildLevel }: { buildId: number; houseNo: number; buildLevel: number }) =>
  buildId === Building.houses ? `${houseNo}_${buildLevel}` : buildLevel;

/** What the next level of a building takes. */
export interface Step {
  /** Provisions. */
  cost: number;
  /** Seconds. */
  cd: number;
  /** The player's level and that of the hall. */
  role: number;
  main: number;
}

/** Houses are named by "house_level", others by their level. From the highest one there is none. */
export function stepFrom(type: number, level: number | string): Step | undefined {
  const table = buildings[type - 1]?.levels;
  const row = table && DataManager.getJsonItem(table, level);
  const next = String(level).replace(/\d+$/, (digits) => String(Number(digits) + 1));
  if (!row || !DataManager.getJsonItem(table, next)) return undefined;
  return {
    cost: Number(row.cons.split(',')[2]),
    cd: row.cd,
    role: 'need_role_level' in row ? row.need_role_level : 0,
    main: 'need_main_level' in row ? row.need_main_level : 0,
  };
}

/** Whether the builders raise something; they do one thing at a time. */
export const isBuilding = (model: CityModel): boolean =>
  buildings.some((building) => building.levels && worksIn(building, model).some(({ left }) => left > 0));

/** Whether the builders are free and the next level of a building can be paid; of the houses, that of any. */
export function canRise(building: BuildingRow, model: CityModel): boolean {
  const { type } = building;
  if (isBuilding(model) || !building.levels || closedText(building)) return false;
  const levels =
    type === Building.houses
      ? (model.house?.houseInfo.map(({ houseType, level }) => `${houseType}_${level}`) ?? [])
      : [model.levelOf(type)?.level ?? 0];
  return levels.some((level) => {
    const step = stepFrom(type, level);
    return step !== undefined && !lackFor(step, model) && Number(DataManager.userValue.morale) >= step.cost;
  });
}

/** Whether troops wait in the barracks for the next step of an art. */
export const canTrain = ({ type }: BuildingRow, { trainingInfo }: CityModel): boolean =>
  type === Building.barracks &&
  (trainingInfo?.artsInfo.some(({ artsId, stepNum, maxStep }) => {
    const row = DataManager.getJsonItem('JsonCityTrainingSkill', `${artsId}_${stepNum}`);
    return stepNum < maxStep && Number(DataManager.userValue.soldier_num) >= Number(row?.cons.split(',')[2]);
  }) ??
    false);

/** Which level keeps a building from rising: the player's own, or that of the hall. */
export function lackFor({ role, main }: Step, { government }: CityModel): 'role' | 'main' | undefined {
  if (DataManager.userValue.level < role) return 'role';
  return (government?.level ?? 0) < main ? 'main' : undefined;
}
