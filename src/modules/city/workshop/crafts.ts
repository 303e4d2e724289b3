import { city } from '#data/addresses/city';
import type { TableRow, TextKey } from '#data/content';
import { ResourceType } from '#data/ResourceType';
import { DataManager } from '#managers/DataManager';
import { cityModel } from '../CityModel';
import { type Scene, sealRoom, smithy } from './scenes';

/** A workshop's master, and what he practises at the moment. */
interface Master {
  level: number;
  exp: number;
  /** 0 at the highest level. */
  maxExp: number;
  /** The record that `remainTime` arrived with. */
  record: object;
  remainTime: number;
  makeType: number;
}

/** An anvil or a seal mould, with the job that it holds. */
export interface Station {
  id: number;
  record: object;
  remainTime: number;
  /** The recipe, and the drawing or prescription that it belongs to; 0 when the station is free. */
  itemId: number;
  drawItemId: number;
}

interface Room {
  /** The drawings or prescriptions that are learnt, joined by ",". */
  learnedDrawId: string | undefined;
  stations: Station[];
}

type Event = `get${'Blacksmith' | 'Drugstore'}${'' | 'Upgrade' | 'Info' | 'Make'}Success`;

/** All that tells the forge and the seal workshop apart. */
export interface Craft {
  popup: string;
  picker: string;
  /** The key of its masters in JsonCityMake, and its own recipes. */
  masters: 1 | 2;
  recipes: 'JsonCityBlacksmithMake' | 'JsonCityDrugstoreMake';
  /** What its stations are called. */
  station: string;
  /** The kind of things that it makes; a recipe's id is that of the thing. */
  product: number;
  /** Confirmations that gold is paid: for the practice, and for a job. */
  finish: { practice: 1 | 2; job: 3 | 4 };

  master: () => Master | undefined;
  room: () => Room | undefined;
  askMaster: () => void;
  isAskingMaster: () => boolean;
  askRoom: () => void;
  practise: (makeType: number) => void;
  make: (station: number, recipe: number, drawing: number, count: number) => void;
  collect: (station: number) => void;
  events: { master: readonly Event[]; room: readonly Event[] };

  /** The nodes that each of them has its own names for. */
  nodes: { stations: string; choose: string; select: string; product: string; drawings: string };
  texts: Record<
    | 'title'
    | 'practise'
    | 'make'
    | 'exp'
    | 'notSelected'
    | 'select'
    | 'reselect'
    | 'materials'
    | 'begin'
    | 'making'
    | 'tips'
    | 'noStation'
    | 'pickerTitle'
    | 'noDrawing'
    | 'masterTooLow',
    TextKey
  >;
  /** Where materials come from: the ways, by their rows of JsonAccessIcon. */
  ways: readonly { node: string; text: TextKey; row: number }[];
  /** A hint that only one of them has. */
  note?: TextKey;

  scene: Scene;
}

type RecipeRow = TableRow<Craft['recipes']>;

export const forge: Craft = {
  popup: 'CityBlacksmithPopup',
  picker: 'CityDrawingSelectPopup',
  masters: 2,
  recipes: 'JsonCityBlacksmithMake',
  station: '铁砧',
  product: ResourceType.EquipBid,
  finish: { practice: 1, job: 3 },

  master() {
    const record = cityModel()?.blacksmith;
    if (!record) return undefined;
    const { smithyerLevel: level, smithyerExp: exp, maxExp, remainTime, makeType } = record;
    return { level, exp, maxExp, remainTime, makeType, record };
  },
  room() {
    const info = cityModel()?.blacksmithInfo;
    return (
      info && {
        learnedDrawId: info.learnedDrawId,
        stations: info.tripodInfo.map((record) => stationOf(record, record.tripodId)),
      }
    );
  },
  askMaster: () => cityModel()?.doGetBlacksmith(),
  isAskingMaster: () => cityModel()?.isAsking(city.getBlacksmith) ?? false,
  askRoom: () => cityModel()?.doGetBlacksmithInfo(),
  practise: (makeType) => cityModel()?.doGetBlacksmithUpgrade(makeType),
  make: (...order) => cityModel()?.doGetBlacksmithMake(SELECTED, ...order),
  collect: (station) => cityModel()?.doGetBlacksmithReward(station),
  events: {
    master: ['getBlacksmithSuccess', 'getBlacksmithUpgradeSuccess'],
    room: ['getBlacksmithInfoSuccess', 'getBlacksmithMakeSuccess'],
  },

  nodes: {
    stations: 'ContainerTabBar',
    choose: 'SelectDrawingFrame',
    select: 'SelectDrawing',
    product: 'DrawingName',
    drawings: 'DrawingList',
  },
  texts: {
    title: 'city_blacksmith',
    practise: 'city_strengthen',
    make: 'city_make',
    exp: 'city_blacksmithexp',
    notSelected: 'city_notselect',
    select: 'city_selectdrawing',
    reselect: 'city_reselect',
    materials: 'city_needmaterial',
    begin: 'city_beginmake',
    making: 'city_making',
    tips: 'city_blacksmithtips',
    noStation: 'city_nonetripod',
    pickerTitle: 'city_drawingselect',
    noDrawing: 'city_nonedrawing',
    masterTooLow: 'city_pleaseupgradeblacksmith',
  },
  ways: [
    { node: 'GetTips1', text: 'city_gettips1', row: 23 },
    { node: 'GetTips2', text: 'city_gettips2', row: 2 },
  ],
  note: 'city_blacksmithtipsother',

  scene: smithy,
};

export const sealWorkshop: Craft = {
  popup: 'CityDrugstorePopup',
  picker: 'CityPrescriptionSelectPopup',
  masters: 1,
  recipes: 'JsonCityDrugstoreMake',
  station: '印模',
  product: ResourceType.DirectBid,
  finish: { practice: 2, job: 4 },

  master() {
    const record = cityModel()?.drugstore;
    if (!record) return undefined;
    const { pharmacistLevel: level, pharmacistExp: exp, maxExp, remainTime, makeType } = record;
    return { level, exp, maxExp, remainTime, makeType, record };
  },
  room() {
    const info = cityModel()?.drugstoreInfo;
    return (
      info && {
        learnedDrawId: info.learnedDrawId,
        stations: info.furnaceInfo.map((record) => stationOf(record, record.furnaceId)),
      }
    );
  },
  askMaster: () => cityModel()?.doGetDrugstore(),
  isAskingMaster: () => cityModel()?.isAsking(city.getDrugstore) ?? false,
  askRoom: () => cityModel()?.doGetDrugstoreInfo(),
  practise: (makeType) => cityModel()?.doGetDrugstoreUpgrade(makeType),
  make: (...order) => cityModel()?.doGetDrugstoreMake(SELECTED, ...order),
  collect: (station) => cityModel()?.doGetDrugstoreReward(station),
  events: {
    master: ['getDrugstoreSuccess', 'getDrugstoreUpgradeSuccess'],
    room: ['getDrugstoreInfoSuccess', 'getDrugstoreMakeSuccess'],
  },

  nodes: {
    stations: 'PrescriptionTabBar',
    choose: 'SelectPrescriptionFrame',
    select: 'SelectPrescription',
    product: 'PrescriptionName',
    drawings: 'PrescriptionList',
  },
  texts: {
    title: 'city_drugstore',
    practise: 'city_drugstorestrengthen',
    make: 'city_drugstoremake',

    exp: 'city_drugstoreexp',
    notSelected: 'city_notdrugstoreselect',
    select: 'city_selectprescription',
    reselect: 'city_drugstorereselect',
    materials: 'city_drugstoreneedmaterial',
    begin: 'city_drugstorebeginmake',
    making: 'city_drugstoremaking',
    tips: 'city_drugstoretips',
    noStation: 'city_nonedrugstoretripod',
    pickerTitle: 'city_prescriptionselect',
    noDrawing: 'city_noneprescription',
    masterTooLow: 'city_pleaseupgradedrugstore',
  },
  ways: [{ node: 'GetTips', text: 'city_gettips1', row: 23 }],

  scene: sealRoom,
};

/** Jobs are always begun with a station of the player's choice. */
const SELECTED = 2;

type Job = Pick<Station, 'remainTime' | 'itemId' | 'drawItemId'>;
const stationOf = (record: Job, id: number): Station => ({
  id,
  record,
  remainTime: record.remainTime,
  itemId: record.itemId,
  drawItemId: record.drawItemId,
});

/** What a workshop's master is called at a level. */
export const masterAt = ({ masters }: Craft, level: number): TableRow<'JsonCityMake'> | undefined =>
  DataManager.getJsonItem('JsonCityMake', `${masters}_${level}`);

export const recipeOf = ({ recipes }: Craft, id: number): RecipeRow | undefined =>
  DataManager.getJsonItem(recipes, id);

/** The simplest thing that a workshop makes. */
export const firstRecipe = ({ recipes }: Craft): RecipeRow | undefined =>
  Object.values(DataManager.getJson(recipes))[0];
