/*
 * Lists the player's equipment of one quality at a time and hands the tapped piece to whoever
 * opened the popup. `Show` packs its arguments into `Data`, `onOpened` settles the first quality,
 * and each tab then has `#offer` build the list anew. `choose` accepts or refuses by `#quality`,
 * the quality on display, which equals that of every listed piece.
 */
import type { EquipValue } from '#data/messages/equip';
import { EquipSelectData } from '#data/selection';
import { isUnusedPiece } from '#data/untrained';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { equipRowOf } from '../gear/equipment';
import { EquipSelectItemRender } from '../gear/EquipSelectItemRender';
import { captionRows, offer, pickerPaper, pieceList } from '../gear/layouts';
import { dialogPaper } from '../kit';
import { onPick } from '../lists';
import { popup } from '../Popup';
import { showTitle } from '../titles';
import { qualityName } from './fusions';
import { ANY, firstQuality, nameTabs, type Place, qualityOf, qualityTabs } from './qualityTabs';

interface Question {
  title: string;
  /**
   * `ANY` lets `choose` accept every quality; another value accepts just that one.
   */
  quality: number;
  places: readonly Place[];
  done: (piece: EquipValue) => unknown;
}

/** Lets the player choose equipment that will be fused with others of its quality. */
export class SyEquipPopup extends popup(
  viewOf(
    dialog(
      'SyEquipPopup',
      { width: 640, height: 1136 },
      dialogPaper('', pickerPaper, qualityTabs(4), pieceList('EquipList', EquipSelectItemRender, 142)),
    ),
  ),
  { closing: false },
) {
  /** `isTab` is the quality of what was chosen before, or -1. */
  static Show = <Caller>(
    caller: Caller,
    handler: (this: Caller, piece: EquipValue, position: number) => unknown,
    title: string,
    position: number,
    isTab: number,
    pidArr: readonly Place[],
  ) =>
    SyEquipPopup.open({
      title,
      quality: isTab,
      places: pidArr,
      // The position comes back unchanged, so one handler can serve several places.
      done: (piece) => handler.call(caller, piece, position),
    });
  declare Data: Question;
  #quality = 0;

  override initEvent(): void {
    nameTabs(this.TabList);
    // Tabs count from 0 and qualities from 2, so the second tab offers quality 3.
    this.TabList.selectHandler = (tab) => this.#offer(qualityOf(tab));
    captionRows(this.EquipList, () => text('common_selectlabel'));
    onPick(this.EquipList, this, this.choose as never);
  }

  override commitData(): void {
    showTitle(this.Title, this.Data.title);
    this.EquipList.array = [];
  }

  override onOpened(): void {
    // Worn pieces count here too, though `#offer` leaves them out. Without any equipment and with
    // `ANY` asked, the minimum of nothing is Infinity, which selects tab -1 and matches no piece.
    const owned = DataManager.Equips.map((piece) => equipRowOf(piece)?.quality ?? 0);
    this.#offer(firstQuality(this.TabList, this.Data.quality, owned));
  }

  protected choose({ equipInfo }: EquipSelectData): void {
    const { quality, done } = this.Data;
    // All tabs can be looked at, whatever was asked for. If quality 3 was asked, a tap on a piece
    // of quality 4 brings only the toast, and the popup stays open.
    if (quality !== ANY && quality !== this.#quality) return speaker.toast(text('synthesis_equipyes'));
    done(equipInfo!);
    this.hide();
  }

  /** Nothing that is worn, that could still be traded or that something was spent on. */
  #offer(quality: number): void {
    this.#quality = quality;
    // The plainest gear has no tab: the title says what is shown.
    const { title } = this.Data;
    // `qualityOf(0)` is 2, so quality 1 has its name put behind the title, and from 2 on the title
    // stands alone.
    showTitle(this.Title, quality < qualityOf(0) ? `${title}：${qualityName(quality)}` : title);
    // Compared by `pid`, so that one piece cannot fill two places.
    const chosen = this.Data.places.map(({ pid }) => pid);
    // A piece without a row has no quality and is left out. `index` counts the rows that remain,
    // not the places in `DataManager.Equips`.
    const entries = DataManager.Equips.filter(
      (piece) =>
        equipRowOf(piece)?.quality === quality &&
        piece.isBind === 1 &&
        isUnusedPiece(piece) &&
        !chosen.includes(piece.pid),
    ).map((equipInfo, index) => Object.assign(new EquipSelectData(), { equipInfo, index }));
    offer(this.EquipList, this.textName, entries, text('synthesis_wzbxz'));
  }
}
