import { Building } from '#data/buildings';
import type { TextKey } from '#data/content';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import { CityTrainingPopup } from './barracks/CityTrainingPopup';
import { CityCollegePopup } from './college/CityCollegePopup';
import { CityCollegeShopPopup } from './college/CityCollegeShopPopup';
import { CityTrainingGroundPopup } from './formations/CityTrainingGroundPopup';
import { CitySupportPopup } from './platform/CitySupportPopup';
import type { Site } from './sites';
import { CityBlacksmithPopup } from './workshop/CityBlacksmithPopup';
import { CityDrugstorePopup } from './workshop/CityDrugstorePopup';

/** What the city knows of a building. Its place in the list is its number less 1. */
export interface BuildingRow {
  type: Building;
  /** Its node on the picture of the city, and the middle part of its own picture's name. */
  node: Site;
  name: TextKey;
  info: TextKey;
  /** Its rows by level say what an upgrade takes; without them it has no level. */
  levels?:
    | 'JsonCityGovernment'
    | 'JsonCityHouse'
    | 'JsonCitySupport'
    | 'JsonCityTraining'
    | 'JsonCityTrainingGround';
  /** The row of JsonOpenConditions that it waits for. */
  condition?: number;
  /** Opens its own screen. */
  enter?: () => void;
  /** Opens what it sells. */
  shop?: () => void;
}

export const buildings: readonly BuildingRow[] = [
  {
    type: Building.hall,
    node: 'Government',
    name: 'city_government',
    info: 'city_information1',
    levels: 'JsonCityGovernment',
  },
  {
    type: Building.houses,
    node: 'House',
    name: 'city_house',
    info: 'city_information2',
    levels: 'JsonCityHouse',
  },
  {
    type: Building.platform,
    node: 'Support',
    name: 'city_support',
    info: 'city_information3',
    levels: 'JsonCitySupport',
    enter: () => CitySupportPopup.Show(),
  },
  {
    type: Building.college,
    node: 'College',
    name: 'city_college',
    info: 'city_information4',
    enter: () => CityCollegePopup.Show(),
    shop: () => CityCollegeShopPopup.Show(),
  },
  {
    type: Building.barracks,
    node: 'Training',
    name: 'city_training',
    info: 'city_information5',
    levels: 'JsonCityTraining',
    condition: 101,
    enter: () => CityTrainingPopup.Show(),
  },
  {
    type: Building.sealWorkshop,
    node: 'Drugstore',
    name: 'city_drugstore',
    info: 'city_information6',
    condition: 103,
    enter: () => CityDrugstorePopup.Show(),
  },
  {
    type: Building.forge,
    node: 'Blacksmith',
    name: 'city_blacksmith',
    info: 'city_information7',
    condition: 104,
    enter: () => CityBlacksmithPopup.Show(),
  },
  {
    type: Building.formationGround,
    node: 'TrainingGround',
    name: 'city_trainingground',
    info: 'city_information8',
    levels: 'JsonCityTrainingGround',
    condition: 102,
    enter: () => CityTrainingGroundPopup.Show(),
  },
];

/** Floors are numbered from here on. */
const FLOORS = 661_000;

/** What a building that is still closed says about it; empty once it is open. */
export function closedText({ condition }: BuildingRow): string {
  const row = DataManager.getJsonItem('JsonOpenConditions', condition ?? 0);
  if (!row) return '';
  const { level, start_day: day } = DataManager.userValue;
  const floor = (ModuleManager.getModelByName('HangupThree')?.curFloorValue?.floor ?? FLOORS) - FLOORS;
  const isOpen = level >= row.open_point && floor >= row.open_floor && day >= row.open_day;
  return isOpen ? '' : StringHelper.unicodeDecode(row.point_out);
}
