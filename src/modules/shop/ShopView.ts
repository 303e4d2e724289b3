/*
 * Shows the shop one page at a time: the tabs, how much the player owns of the page's currency,
 * and the goods still to be had. Callers leave their wish in `GlobalConst`; `openPopup` takes it
 * over, and `onSelectTab` draws the page and scrolls. Changes of stock or resources redraw the
 * current page through `commitData` alone, without scrolling or animation. A tap on an offer leads
 * to `buy`. `currencies`, the tab names and the `index` of the pages must keep the same order.
 */
import { ChipRender } from '#controls/ChipRender';
import { goOnAt, isLearnt } from '#controls/GuidePopup';
import { showSmallIcon, smallIcon } from '#controls/items/smallIcon';
import { heading } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { onPick } from '#controls/lists';
import { BuyGoodsView } from '#controls/purchase/BuyGoodsView';
import { SaleRender } from '#controls/purchase/SaleRender';
import { moduleWindow, windowLayout } from '#controls/window';
import type { ShopItemValue } from '#data/messages/shop';
import { caption, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ControlsHelper } from '#helpers/ControlsHelper';
import { type ItemKey, itemOf, ownedOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalConst } from '#managers/GlobalConst';
import { GlobalModel } from '#managers/GlobalModel';
import { leftOf, pageWith, saleOf, sells, type ShopSale } from './stock';

/** What each page is paid in. */
const currencies = [
  { bid: 9, id: 99901 },
  { bid: 9, id: 99902 },
  { bid: 9, id: 99907 },
  { bid: 6, id: 19014 },
  { bid: 6, id: 19012 },
  { bid: 6, id: 19030 },
  { bid: 6, id: 19028 },
  { bid: 6, id: 20001 },
] as const;

const MOST = 999;
/** The lesson that leads here. */
const LESSON = 13401;
/** VIP levels above this one have a name of their own. */
const HIGHEST_VIP = 21;

/** Editions whose pages go by other names. */
const editions: Partial<Record<string, 'shop_tab' | 'shop_tabother'>> = {
  corvane_tule_h5_bt: 'shop_tab',
  corvane_tule_h5_bt_new: 'shop_tabother',
  cn_bt_sorvik: 'shop_tabother',
};

/**
 * A platform listed in `editions` decides alone, and `isVip` counts only for the others. The names
 * come as one text with commas, so its number of parts is the number of tabs.
 */
function pageNames(): string[] {
  const key = editions[GameConfig.LOGIN_PLATFORM] ?? (GameConfig.isVip ? 'shop_tabother' : 'shop_tab');
  return text(key).split(',');
}

/** The shop: a page for each currency. */
export class ShopView extends moduleWindow(
  viewOf(
    windowLayout(
      'ShopModule',
      { title: caption('shop_shop') },
      list('TabList', {
        left: 18,
        right: 18,
        top: 84,
        height: 100,
        itemRender: ChipRender,
        repeatX: 4,
        gapX: 8,
        gapY: 6,
      }),
      hbox(
        'Line',
        { left: 24, top: 194, height: 30, gap: 6, align: 'middle' },
        smallIcon(30),
        heading('Resources', { fontSize: 22 }),
      ),
      list('ShopList', {
        left: 18,
        right: 18,
        top: 232,
        bottom: 18,
        itemRender: SaleRender,
        repeatX: 4,
        gapX: 8,
        gapY: 8,
      }),
      heading('SoldOut', { centerX: 0, top: 420 }),
    ),
  ),
) {
  /**
   * Counted from 0, as an index into both `currencies` and `#names`.
   */
  #tab = 0;
  #names: string[] = [];
  /** What the player has come for, until they turn to another page. */
  #wanted: ItemKey | undefined;

  override initEvent(): void {
    onPick(this.TabList, this, (_tab, index) => {
      // Has to come before `onSelectTab`, whose redraw marks offers by it.
      this.#wanted = undefined;
      this.onSelectTab(index);
    });
    onPick(this.ShopList, this, (sale) => buy((sale as ShopSale).item));
  }

  /** Turns to the page that somebody wants to see, also when the shop is open already. */
  openPopup(): void {
    const { ShopIndex, ShopGoods: goods } = GlobalConst;
    // Reset as soon as it is read, so that the next plain opening starts on page 0 and not with an
    // old wish.
    Object.assign(GlobalConst, { ShopIndex: 0, ShopGoods: undefined });
    this.#wanted = goods;
    // Goods outrank the page number: if they are sold on the page with `index` 2, this gives 1,
    // whatever `ShopIndex` says. If no page sells them, or the stock has not come in yet, -1
    // leaves `ShopIndex` in force.
    const page = goods ? pageWith(GlobalModel.instance.shopInfo ?? [], goods) : -1;
    const wanted = page < 0 ? ShopIndex : page;
    // Built anew each time, which drops a tab added for an earlier visit. With 7 names and page 7
    // wanted, the loop adds one, named after the item of that currency. It stops where the
    // currencies end, so page 9 gets no name and page 0 is shown.
    this.#names = pageNames();
    // The last page has a tab only in some editions, but others lead there as well.
    while (this.#names.length <= wanted && currencies[this.#names.length])
      this.#names.push(itemOf(currencies[this.#names.length]!)?.name ?? '');
    this.onSelectTab(this.#names[wanted] ? wanted : 0);
    // Learnt also by those who find the way alone.
    if (!isLearnt(LESSON)) GlobalModel.instance.doGuiComplete(LESSON);
  }

  /**
   * The wanted offer can be found only after `commitData` has filled the list, so scrolling to it
   * comes last. Place 0 is in view already, and -1 means that nothing wanted is on this page.
   */
  onSelectTab(index: number): void {
    this.#tab = index;
    GlobalConst.ShopCurrentlySelectedTab = index;
    this.ShopList.scrollTo(0);
    this.commitData();
    const place = (this.ShopList.array as ShopSale[]).findIndex(({ isWanted }) => isWanted);
    if (place > 0) this.ShopList.scrollToIndex(place);
    ControlsHelper.startListAnimation(this.ShopList, 10);
  }

  override commitData(): void {
    const currency = currencies[this.#tab]!;
    const item = itemOf(currency);
    this.TabList.array = this.#names.map((name, index) => ({ name, selected: index === this.#tab }));
    showSmallIcon(this, currency);
    this.Resources.text = text('shop_owned', item?.name, ownedOf(currency));
    // Pages count from 1 and tabs from 0, so tab 0 takes the page with `index` 1.
    const page = GlobalModel.instance.shopInfo?.find(({ index }) => index === this.#tab + 1);
    // Goods without a limit have Infinity left and stay; what is bought up to its limit
    // disappears.
    const goods = (page?.items ?? []).filter((one) => leftOf(one) !== 0);
    this.ShopList.array = goods
      .toSorted((one, other) => one.id - other.id)
      .map((one) => ({ ...saleOf(one), isWanted: this.#wanted !== undefined && sells(one, this.#wanted) }));
    // Only a page that has come in and has nothing left is called sold out. Until then the text
    // stays empty.
    this.SoldOut.text = page && goods.length === 0 ? text('shop_soldout') : '';
    goOnAt(LESSON);
  }
}

/**
 * The VIP level is tested first, so a player below it hears of that even when nothing is left. A
 * level equal to `limit_vip` is enough, and goods without a row ask for none.
 */
function buy(goods: ShopItemValue): void {
  const { limit_vip: vip = 0 } = DataManager.getJsonItem('JsonShop', goods.id) ?? {};
  if (DataManager.userValue.vip < vip) LabelAlert.Show(text(vip > HIGHEST_VIP ? 'shop_svip' : 'shop_vip'));
  else if (leftOf(goods) > 0) BuyGoodsView.Show(goods.id, goods.bnum, MOST);
  else LabelAlert.Show(text('shop_alreadybuy'));
}
