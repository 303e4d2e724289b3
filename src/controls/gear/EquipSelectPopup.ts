/*
 * Lists the player's equipment that passes a slot and some filters, best first, and hands the
 * chosen piece to the caller's handler. Show() packs the request into Data, commitData() sets the
 * title and empties the list, and onOpened() fills it. A choice goes through choose(), perhaps
 * with a question, to #answer(), which reports the piece and closes. Opening and hiding also move
 * the tutorial on when it waits for that step.
 */
import { compareRanks } from '#data/equipRank';
import type { EquipValue } from '#data/messages/equip';
import { ResourceType } from '#data/ResourceType';
import { EquipSelectData } from '#data/selection';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { CustomAlert } from '../CustomAlert';
import { GuidePopup } from '../GuidePopup';
import { dialogPaper } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { equipRowOf, isTrained, rankOfEquip } from './equipment';
import { EquipSelectItemRender } from './EquipSelectItemRender';
import { captionRows, offer, pickerPaper, pieceList } from './layouts';
import { goForOne, showWaysToWear, waysToWear } from './waysToWear';

interface Question {
  filters: readonly number[];
  slot: number;
  title: string;
  button: string;
  done: (piece?: EquipValue) => unknown;
}

/** Steps of the tutorial that end when the pieces are seen, and when the popup closes. */
const guided = { shown: 10302, closed: 10303 };

/** Lets the player choose a piece of equipment. */
export class EquipSelectPopup extends popup(
  viewOf(
    dialog(
      'EquipSelectPopup',
      { width: 640, height: 1136 },
      dialogPaper('', pickerPaper, pieceList('ListEquip', EquipSelectItemRender), waysToWear),
    ),
  ),
  { closing: false },
) {
  /** What filters leave out: worn, trained and untrained pieces. */
  static readonly FILTER_UP_EQUIP = 1;
  static readonly FILTER_TRAIN_EQUIP = 2;
  static readonly FILTER_NO_TRAIN_EQUIP = 3;

  /** Slots count from 1, 0 stands for all. The handler gets the piece, and once more nothing when the popup closes. */
  static Show = <Caller>(
    caller: Caller,
    handler: (this: Caller, piece?: EquipValue) => unknown,
    filterArr: readonly number[] = [],
    minorType = 0,
    title = '',
    btnLabel = '',
  ) =>
    EquipSelectPopup.open({
      filters: filterArr,
      slot: minorType,
      title,
      button: btnLabel,
      // Called without a piece on closing, so a handler has to cope with undefined, also right
      // after it got a piece.
      done: (piece) => handler.call(caller, piece),
    });
  declare Data: Question;

  override initEvent(): void {
    onPick(this.ListEquip, this, this.choose as never);
    onPick(this.IconList, this, this.goForOne);
    captionRows(this.ListEquip, () => this.Data.button || text('formation_newswcd'));
  }

  override commitData(): void {
    showTitle(this.Title, this.Data.title || text('common_selectequiplabel'));
    // Starts empty with the ways hidden, until onOpened() knows which pieces are left.
    this.ListEquip.array = [];
    this.Ways.visible = false;
  }

  override onOpened(): void {
    const { filters, slot } = this.Data;
    // A piece must fit the slot and be left out by none of the filters; a filter number without a
    // rule leaves out nothing.
    const pieces = DataManager.Equips.filter(
      (piece) =>
        (slot === 0 || equipRowOf(piece)?.minor_type === slot) &&
        filters.every((filter) => !leftOut[filter]?.(piece)),
    );
    const entries = pieces
      .toSorted(bestFirst)
      .map((equipInfo, index) => Object.assign(new EquipSelectData(), { equipInfo, index }));
    offer(this.ListEquip, this.textName, entries, text('synthesis_wzbxz'));
    // Ways to get equipment are offered only when the list is empty and the piece is meant to be
    // worn, not used as material.
    showWaysToWear(this, ResourceType.EquipBid, entries.length === 0 && this.#isForWearing);
    goOn(guided.shown);
  }

  override close(): void {
    super.close();
    // After a choice this is the second call of the handler; when the player just closes the popup
    // it is the only one.
    this.Data.done();
  }

  override hide(): void {
    if (this.isOpen) goOn(guided.closed);
    super.hide();
  }

  protected goForOne(way: number): void {
    if (goForOne(way, ResourceType.EquipBid)) this.hide();
  }

  /** What was worn once can't be traded any more, so the first time is asked for. */
  protected choose({ equipInfo }: EquipSelectData): void {
    // Asks only when an unbound piece, with isBind 0, is to be worn. Bound pieces and material are
    // answered at once.
    if (equipInfo!.isBind !== 0 || !this.#isForWearing) return this.#answer(equipInfo!);
    CustomAlert.Show({
      title: text('formation_tsyu'),
      text: text('formation_xdwwgh'),
      confirm: text('formation_equipreplacelabel'),
      cancel: text('formation_qx'),
      // A refusal does nothing, so the popup stays open for another choice.
      done: (isSure) => isSure && this.#answer(equipInfo!),
    });
  }

  /** Pieces that are trained already are no material, so they are left out only there. */
  get #isForWearing(): boolean {
    // Filters 1 and 3 together mean material, filters 1 and 2 mean wearing.
    return !this.Data.filters.includes(EquipSelectPopup.FILTER_NO_TRAIN_EQUIP);
  }

  #answer(piece: EquipValue): void {
    // The question may be answered after this popup has closed; then the handler must not get a
    // piece any more.
    if (!this.isOpen) return;
    this.Data.done(piece);
    this.close();
  }
}

/**
 * Each rule returns true for a piece to be left out. The keys read the static fields of the class,
 * so the table has to stand below it.
 */
const leftOut: Record<number, (piece: EquipValue) => boolean> = {
  [EquipSelectPopup.FILTER_UP_EQUIP]: ({ heroPid }) => heroPid > 0,
  [EquipSelectPopup.FILTER_TRAIN_EQUIP]: isTrained,
  [EquipSelectPopup.FILTER_NO_TRAIN_EQUIP]: (piece) => !isTrained(piece),
};

/**
 * The arguments are swapped to put the higher rank first.
 */
const bestFirst = (one: EquipValue, other: EquipValue): number =>
  compareRanks(rankOfEquip(other), rankOfEquip(one));

function goOn(step: number): void {
  // Does nothing unless the tutorial stands at exactly this step, so ordinary use of the popup
  // doesn't disturb it.
  if (DataManager.userValue.step_point === step) GuidePopup.instance.onDelayGuide();
}
