/*
 * Shows what is on sale in one town, narrows it by filters or by a typed name, and leads to
 * buying. Show passes the town as Data, commitData clears the state of the last visit, and ask
 * requests the listings, whose arrival triggers draw. The filters live in #wanted: #want merges a
 * change into it and redraws from the listings already loaded. draw rebuilds #shown and resets
 * #selected, and buy looks up the goods through both, so the two must change together.
 */
import type { BusinessValue } from '#data/messages/transaction';
import { TransactionData, type TransactionNameData } from '#data/popupRecords';
import { ResourceType } from '#data/ResourceType';
import { box, caption, dialog, each, image, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { itemOf } from '#helpers/items';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { goOnAt } from '#controls/GuidePopup';
import { fit } from '#controls/items/itemCell';
import {
  dialogPaper,
  ground,
  heading,
  inputField,
  kit,
  mainButton,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { onPick } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { hidePopup, showPopup } from '#controls/popups';
import { showTitle } from '#controls/titles';
import { priced } from './currency';
import { DropDown, dropDown } from './DropDown';
import { anything, namesIn, tradable, type Wanted, wantedGoods } from './filter';
import { isGift, lesson } from './lesson';
import { TransactionBuyPopup } from './TransactionBuyPopup';
import { TransactionShoppingRender } from './TransactionShoppingRender';

const { EquipBid, DirectBid } = ResourceType;
/**
 * The numbers name the nodes, as in Cla2 and Text2, and place them: the fourth box starts at 24 +
 * 3 × 141 = 447 and ends at 584, which leaves 24 of the dialog's 608.
 */
const filters = [1, 2, 3, 4] as const;
/** Only equipment that is worth the trouble is traded. */
const LOWEST_QUALITY = 5;

type Town = [pid: number, isMerchant: number, latlng: string, title: string];

/** The market of a town: what players or merchants sell there. */
export class TransactionShoppingPopup extends popup(
  viewOf(
    dialog(
      'TransactionShoppingPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', width: 608, height: 900 },
        each(filters, (place) =>
          box(
            `Cla${place}`,
            { left: 24 + (place - 1) * 141, top: 84, width: 137, height: 64, tappable: true },
            ground('input'),
            softText(`Name${place}`, { left: 12, top: 6, fontSize: 18 }),
            paperText(`Text${place}`, { left: 12, top: 31, fontSize: 20 }),
            image('', { skin: kit('arrow'), right: 10, centerY: 0, width: 18, height: 18, rotation: 90 }),
          ),
        ),
        inputField('SearchFor', {
          left: 24,
          top: 158,
          width: 424,
          height: 56,
          prompt: caption('transaction_srmc'),
          fontSize: 22,
          maxLength: 12,
        }),
        plainButton('Search', caption('transaction_ss'), { right: 24, top: 156, width: 126, height: 60 }),
        softText('Desc', { centerX: 0, top: 226 }),
        list('ProductList', {
          itemRender: TransactionShoppingRender,
          repeatX: 3,
          gapX: 16,
          gapY: 8,
          left: 30,
          right: 20,
          top: 260,
          bottom: 108,
        }),
        heading('GoldNum', { left: 34, bottom: 58 }),
        softText('NameText', { left: 34, bottom: 30 }),
        mainButton('Buy', caption('transaction_gm'), { right: 30, bottom: 28, width: 210 }),
        dropDown('ItemList'),
      ),
    ),
  ),
  { life: 'kept' },
) {
  static Show(...town: Town): void {
    // The result is kept before opening, since it tells whether the map was there to be hidden. It
    // is stored anew with each Show, so close does not act on an earlier visit.
    const cameFromMap = hidePopup('MapPopup');
    TransactionShoppingPopup.open(town).#cameFromMap = cameFromMap;
  }
  declare Data: Town;
  #cameFromMap = false;
  #wanted = anything;
  #shown: TransactionData[] = [];
  #selected = 0;
  #choices = new DropDown(this.Item, this.ItemList);

  override initEvent(): void {
    const { instance } = GlobalModel;
    numbered(this, 'Cla', 1, filters.length).forEach((node, index) =>
      node.addEventListener('click', this, this.openFilter, [filters[index]!]),
    );
    this.SearchFor.addEventListener('input', this, this.suggest);
    this.Search.addEventListener('click', this, this.search);
    this.Buy.addEventListener('click', this, this.buy);
    // Draws the cell again whenever the list renders it, which is how a changed slect becomes
    // visible after refresh.
    this.ProductList.renderHandler = (cell) => cell.commitData();
    onPick(this.ProductList, this, (_goods, index) => this.select(index));
    this.hear(instance, 'playerGold', this.drawGold);
    this.hear(instance, 'GtransactionInfoSu', this.arrived);
    this.hear(instance, 'GtransactionBuySi', this.bought);
    this.hear(instance, 'GtransactionBuyNo', this.refused);
    // Last, since the goods of the lesson are there at once.
    keepAsking(this, () => this.ask());
  }

  override commitData(): void {
    showTitle(this.Title, this.Data[3]);
    this.SearchFor.text = '';
    this.#choices.close();
    this.#wanted = anything;
    // Cleared before draw so that the goods of the last town do not appear in this one. Being
    // undefined also tells draw that no answer has come yet.
    DataManager.transaction = undefined;
    this.draw();
  }

  /** Back to the map, if the player came from there. */
  override close(): void {
    super.close();
    if (this.#cameFromMap) void showPopup('MapPopup');
  }

  protected ask(): void {
    const { instance } = GlobalModel;
    const [pid, isMerchant, latlng] = this.Data;
    instance.doBusinessInfo();
    // During the lesson the goods come from GuideJsj, and the town is not asked for its own.
    if (isGift()) instance.GuideJsj();
    else instance.doTransaction(pid, isMerchant, latlng);
  }
  protected arrived(): void {
    this.draw();
    goOnAt(lesson.arrive);
  }

  protected draw(): void {
    const listings = wantedGoods(this.#listings, this.#wanted);
    // Matches the slect flag given to index 0 below. Every redraw, whether from a filter or an
    // answer, therefore returns the choice to the first of the goods.
    this.#selected = 0;
    this.#shown = listings.map((item, index) =>
      Object.assign(new TransactionData(), { item, slect: index === 0 }),
    );
    this.ProductList.array = this.#shown;
    this.#drawFilters();
    // An empty list means nothing is for sale only after an answer has come; until then the usual
    // text stays. The text for the empty case moves down from 226 to 420, into the space of the
    // list.
    const isEmpty = DataManager.transaction !== undefined && listings.length === 0;
    this.Desc.text = text(isEmpty ? 'transaction_gcczwcswp' : 'transaction_gcccsyxwp');
    this.Desc.top = isEmpty ? 420 : 226;
    this.drawGold();
    const { businessInfo: info } = DataManager;
    this.NameText.text = info ? text('transaction_sycs', info.cnum) : '';
    this.Buy.disabled = listings.length === 0;
  }
  protected drawGold(): void {
    this.GoldNum.text = priced(DataManager.userValue.gold);
  }

  // What the player wants to see

  protected openFilter(place: (typeof filters)[number]): void {
    const node = this[`Cla${place}`];
    // A second tap on the filter whose list is open closes it.
    if (this.#choices.opener === node) return this.#choices.close();
    // A particular item chosen earlier is let go before the choices are built, because namesIn
    // works from #wanted. This redraws at once, even if the player then picks nothing.
    if (place < 4 && this.#wanted.id) this.#want({ id: 0 });
    this.#choices.open(node, this.#choicesOf(place), (choice, index) => {
      this.SearchFor.text = '';
      // A filter and a typed name do not apply together, so the name is emptied in the field and
      // in #wanted.
      this.#want({ name: '', ...this.#chosen(place, choice, index) });
      // Only a change of kind asks the market again; the finer filters work on the listings
      // already here.
      if (place === 1) this.ask();
    });
  }

  protected suggest(): void {
    const typed = this.SearchFor.text;
    if (typed.includes('\\')) return;
    const names = tradable().map((goods) => itemOf(goods)?.name ?? '');
    // Empty input is handled apart because every name includes the empty string, and all of them
    // would be suggested.
    const found = typed ? names.filter((name) => name.includes(typed)) : [];
    this.#choices.open(
      this.SearchFor.parent!,
      found.map((name) => ({ name, id: 0 })),
      ({ name = '' }) => {
        // Set first, as search takes the name from the field.
        this.SearchFor.text = name;
        this.search();
      },
    );
  }

  /** Shows what bears the typed name, or everything. */
  protected search(): void {
    this.#choices.close();
    // Starting from anything drops all the filters, so the name is looked for among all kinds. The
    // goods at hand are filtered at once, before the new answer arrives.
    this.#want({ ...anything, name: this.SearchFor.text });
    this.ask();
  }

  /**
   * Keys that are not passed keep their value, so a caller has to reset what its change makes
   * invalid, such as id: 0.
   */
  #want(wanted: Partial<Wanted>): void {
    this.#wanted = { ...this.#wanted, ...wanted };
    this.draw();
  }

  #choicesOf(place: (typeof filters)[number]): TransactionNameData[] {
    const listed = (key: 'transaction_zbdj' | 'transaction_csjshs' | 'transaction_wqyfxztkjz') =>
      text(key)
        .split(',')
        .map((name) => ({ name, id: 0 }));
    if (place === 1) return listed('transaction_zbdj');
    if (place === 3) return listed('transaction_wqyfxztkjz');
    // The second place has two meanings: qualities for equipment, names of the goods on sale for
    // items. #chosen makes the same distinction and must stay in step with it.
    if (place === 2 && this.#wanted.kind === EquipBid) return listed('transaction_csjshs');
    return namesIn(this.#listings, this.#wanted);
  }

  #chosen(place: (typeof filters)[number], { id }: TransactionNameData, index: number): Partial<Wanted> {
    // The position in the text decides: index 1 is DirectBid and the rest EquipBid. #drawFilters
    // reads the same text back by 0 or 1, so the order of its entries matters.
    if (place === 1) return { ...anything, kind: index === 1 ? DirectBid : EquipBid };
    // Stored one higher than the index, so that 0 can mean no slot chosen: the first entry becomes
    // 1, and #drawFilters takes the 1 off again.
    if (place === 3) return { slot: index + 1, id: 0 };
    // The first entry stands for quality 5 and the third for 7; #drawFilters subtracts
    // LOWEST_QUALITY to find the entry again.
    if (place === 2 && this.#wanted.kind === EquipBid) return { quality: index + LOWEST_QUALITY, id: 0 };
    return { id };
  }

  /** Each choice leads to a finer one. */
  #drawFilters(): void {
    const { kind, quality, slot, id } = this.#wanted;
    const isItem = kind === DirectBid;
    const goods = id ? (itemOf({ bid: kind, id })?.name ?? '') : '';
    const one = (key: 'transaction_zbdj' | 'transaction_csjshs' | 'transaction_wqyfxztkjz', index: number) =>
      text(key).split(',')[index] ?? '';
    // A filter appears once the one before it has a value: the second needs a kind, the third a
    // quality and the fourth a slot. For equipment of quality 6 in slot 2, the second and third
    // places both show the entry at index 1 of their texts.
    const shown = [
      {
        name: text('transaction_zl'),
        value: kind ? one('transaction_zbdj', Number(isItem)) : '',
        isThere: true,
      },
      {
        name: text(isItem ? 'transaction_mz' : 'transaction_pzsd'),
        value: isItem ? goods : quality ? one('transaction_csjshs', quality - LOWEST_QUALITY) : '',
        isThere: kind > 0,
      },
      {
        name: text('transaction_bwwz'),
        value: slot ? one('transaction_wqyfxztkjz', slot - 1) : '',
        isThere: quality > 0,
      },
      { name: text('transaction_mz'), value: goods, isThere: slot > 0 },
    ];
    for (const [index, { name, value, isThere }] of shown.entries()) {
      const place = filters[index]!;
      this[`Cla${place}`].visible = isThere;
      this[`Name${place}`].text = name;
      // A filter with nothing chosen, or an item whose name is not found, shows this text instead
      // of an empty box.
      this[`Text${place}`].text = value || text('transaction_wu');
      fit(this[`Text${place}`], 94, [20, 15]);
    }
  }

  // Buying

  protected select(index: number): void {
    goOnAt(lesson.choose);
    // The records in the list are changed in place, so the list does not get a new array and has
    // to be refreshed by hand.
    for (const [at, goods] of this.#shown.entries()) goods.slect = at === index;
    this.#selected = index;
    this.ProductList.refresh();
  }

  protected buy(): void {
    const goods = this.#shown[this.#selected];
    // Missing market info is treated like having no purchases left, so the popup for the count
    // does not open before the info is there.
    if (!DataManager.businessInfo || DataManager.businessInfo.cnum <= 0)
      speaker.toast(text('transaction_gmcsyw'));
    else if (goods) TransactionBuyPopup.Show(goods);
  }

  protected bought(): void {
    this.draw();
    speaker.toast(text('transaction_gmcg'));
    TransactionBuyPopup.Hide();
    // The town's own goods follow those of the lesson.
    if (this.#listings.length === 0) this.ask();
  }

  /**
   * The listings are requested again, since those on screen may no longer be what the market has,
   * and the count popup closes because it holds one of them.
   */
  protected refused(): void {
    this.ask();
    TransactionBuyPopup.Hide();
  }

  /**
   * Yields an empty list until an answer is there, so callers need no check of their own; draw
   * looks at DataManager.transaction itself to tell waiting from empty.
   */
  get #listings(): readonly BusinessValue[] {
    return DataManager.transaction?.values ?? [];
  }
}
