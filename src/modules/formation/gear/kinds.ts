/*
 * Describes equipment, treasures and stones in one common form, so that the screen with a hero's
 * slots can treat them alike. A record tells which pieces a hero wears and in which slot, whether
 * a free piece would fit or a worn one could rise, and what a tap opens. Spare pieces come from
 * the lists that `FormationRedAlert` keeps, so the hints are as fresh as those lists. A choice in
 * a popup ends in a request to the wearer's model; nothing here changes a piece itself.
 */
import { showPopup } from '#controls/popups';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import { canRaiseEquip, canRaiseStone, canRaiseTreasure } from '#controls/redDots/steps';
import type { EquipValue } from '#data/messages/equip';
import type { StoneNewValue, TreasureValue } from '#data/messages/stone';
import { ResourceType } from '#data/ResourceType';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationModel } from '../FormationModel';
import { isBetterEquip } from './isBetterEquip';

/** What screen and model are told of a piece, whatever its kind. */
export interface Piece {
  pid: number;
  level: number;
}

/** Who is dressed, and by whose requests. */
interface Wearer {
  pid: number;
  model: FormationModel;
}

/** One kind of gear: where its pieces are shown, and what can be done with them. */
export interface GearKind<P extends Piece = Piece> {
  bid: number;
  /** Beginnings of the names of a slot's nodes. */
  nodes: { slot: string; name: string; hint: string; arrow: string };
  slots: number;
  /** What opens the slots; their box and the text that stands there before. */
  opens?: { condition: number; notice: 'HaloLevel' | 'StoneLevel' };
  /** Flag of the red dots that looks at this kind. */
  red: number;
  /**
   * Slots are counted from 1 here and in the functions below.
   */
  symbol: (slot: number) => string;
  empty: (slot: number) => string;
  wornBy: (heroPid: number) => P[];
  idOf: (piece: P) => number;
  slotOf: (piece: P) => number;
  /** Whether a free piece would fit into an empty slot, and whether a worn one could be bettered. */
  canFill: (slot: number, worn: readonly P[]) => boolean;
  /**
   * Asks whether something can be done for a worn piece: for equipment a better spare counts as
   * well, for treasures and stones only training.
   */
  canBetter: (piece: P, slot: number) => boolean;
  /** A tap on a piece, and on an empty slot. */
  train: (piece: P) => void;
  choose: (slot: number, worn: readonly P[], wearer: Wearer) => void;
}

/**
 * The way that a request takes. `doHeroEquip` wants it as its second argument, the requests for
 * treasures and stones as their last.
 */
const PUT_ON = 1;
const UNWORN = 1;

const equipRow = ({ equipId }: EquipValue) => DataManager.getJsonItem('JsonItemArm', equipId);
/**
 * One text holds the names of all slots, parted by commas; slot 1 reads the first.
 */
const slotNames = () => text('formation_newzb').split(',');

export const equipment: GearKind<EquipValue> = {
  bid: ResourceType.EquipBid,
  nodes: { slot: 'EquipImg', name: 'EquipName', hint: 'EquipImgAnim', arrow: 'EquipAmin' },
  slots: 4,
  red: 0,
  symbol: (slot) => ['weapon', 'armour', 'helmet', 'boots'][slot - 1]!,
  empty: (slot) => slotNames()[slot - 1] ?? '',
  wornBy: (heroPid) => DataManager.getEquipListWithHeroPid(heroPid),
  idOf: ({ equipId }) => equipId,
  // The slot follows from the sort of the piece, not from a stored place as with treasures and
  // stones. A piece without a row gets 0, which is no slot.
  slotOf: (piece) => equipRow(piece)?.minor_type ?? 0,
  canFill: (slot) => spareEquip(slot) !== undefined,
  canBetter(piece, slot) {
    const spare = spareEquip(slot);
    // The spare is compared first; `canRaiseEquip` is asked only when there is none or it isn't
    // better.
    return (spare !== undefined && isBetterEquip(spare, piece)) || canRaiseEquip(piece);
  },
  train: (piece) => void showPopup('EquipTrainView', piece),
  choose(slot, _worn, { pid, model }) {
    // Called by the popup with the chosen piece, or with none, in which case no request goes out.
    const put = (piece?: EquipValue): void => {
      if (piece) model.doHeroEquip(pid, PUT_ON, piece.pid, slot);
    };
    const [title, button] = [text('formation_equipintitlelabel'), text('formation_equipinlabel')];
    void showPopup('EquipSelectPopup', undefined, put, [UNWORN], slot, title, button);
  },
};

/**
 * The list starts at 0 and slots at 1, so slot 4 reads entry 3. Undefined means that there is
 * nothing to put on.
 */
const spareEquip = (slot: number): EquipValue | undefined => FormationRedAlert.instance.EquipTopArr[slot - 1];

/** A hero wears one piece of each sort, wherever it is put. */
const sortsOf = <P>(worn: readonly P[], sortOf: (piece: P) => number | undefined): number[] =>
  worn.map((piece) => sortOf(piece) ?? 0);
/**
 * `spare` is keyed by sort, and keys are strings, hence `Number`. With sorts 1 and 3 worn, spares
 * of 1 and 2 give true because of 2; spares of 1 alone, or none at all, give false.
 */
const hasOther = (spare: object, worn: readonly number[]): boolean =>
  Object.keys(spare).some((sort) => !worn.includes(Number(sort)));

const treasureSort = ({ treasureId }: TreasureValue) =>
  DataManager.getJsonItem('JsonTreasure', treasureId)?.minor_type;
/**
 * Tells the popups shared with stones to show treasures; stones pass 0.
 */
const TREASURE = 1;
const NO_SORT_WORN = 2;

export const treasures: GearKind<TreasureValue> = {
  bid: ResourceType.TreasureBid,
  nodes: { slot: 'WeaponImg', name: 'WeaponDesc', hint: 'WeaponImgAnim', arrow: 'WeaponAmin' },
  slots: 4,
  opens: { condition: 85, notice: 'HaloLevel' },
  red: 1,
  symbol: () => 'treasure',
  empty: () => text('formation_newfb'),
  wornBy: (heroPid) => DataManager.getWeaponListWithHeroPid(heroPid),
  idOf: ({ treasureId }) => treasureId,
  slotOf: ({ pos }) => pos,
  // The slot doesn't matter, since a treasure fits into any of them. What counts is a spare of a
  // sort that the hero doesn't wear yet.
  canFill: (_slot, worn) => hasOther(FormationRedAlert.instance.WeapontopArr, sortsOf(worn, treasureSort)),
  canBetter: canRaiseTreasure,
  train: (piece) => void showPopup('WeaponTrainView', piece, TREASURE),
  choose(slot, worn, { pid, model }) {
    const put = (piece?: { pid: number }): void => {
      if (piece) model.doHeroTreasure(pid, piece.pid, slot, PUT_ON);
    };
    // Handed to the popup along with its filter, so that the choice can heed the rule of one piece
    // of each sort.
    const sorts = sortsOf(worn, treasureSort);
    const title = text('formation_newfbxz');
    void showPopup('WeaponSelectPopup', undefined, put, [NO_SORT_WORN], sorts, title, TREASURE, slot);
  },
};

const stoneSort = ({ stoneId }: StoneNewValue) =>
  DataManager.getJsonItem('JsonFushiNew', stoneId)?.minor_type;
const STONE = 0;

export const stones: GearKind<StoneNewValue> = {
  bid: ResourceType.StoneNewBid,
  nodes: { slot: 'DharmImg', name: 'DharmDesc', hint: 'DharmImgAnim', arrow: 'DharmAmin' },
  slots: 6,
  opens: { condition: 86, notice: 'StoneLevel' },
  red: 2,
  symbol: () => 'stone',
  empty: () => text('formation_newfs'),
  wornBy: (heroPid) => DataManager.getDharmListWithHeroPid(heroPid),
  idOf: ({ stoneId }) => stoneId,
  slotOf: ({ pos }) => pos,
  canFill: (_slot, worn) => hasOther(FormationRedAlert.instance.StoneTopArr, sortsOf(worn, stoneSort)),
  canBetter: canRaiseStone,
  train: (piece) => void showPopup('WeaponTrainView', piece, STONE),
  choose(slot, worn, { pid, model }) {
    const put = (piece?: { pid: number }): void => {
      // Slot before way, as with treasures; equipment has these two the other way round.
      if (piece) model.doHeroStoneNew(pid, piece.pid, slot, PUT_ON);
    };
    const sorts = sortsOf(worn, stoneSort);
    const title = text('formation_newfsxz');
    void showPopup('WeaponSelectPopup', undefined, put, [UNWORN], sorts, title, STONE, slot);
  },
};
