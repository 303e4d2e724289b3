/*
 * Offers the cards for one of three purposes, all through the same popup. Show picks an entry of
 * the table below, which supplies the wording, the cards, the shop row and the call to the model.
 * commitData loads the cards, choose keeps the picked index, and draw derives the marks and the
 * visible button from it. A card that the player lacks leads to the shop; otherwise confirm uses
 * it and closes the popup.
 */
import { type ItemChoice, ItemChoiceRender } from '#controls/items/ItemChoiceRender';
import { dialogPaper, mainButton, paperText, plainButton } from '#controls/kit';
import { onPick } from '#controls/lists';
import { popup } from '#controls/Popup';
import { BuyGoodsView } from '#controls/purchase/BuyGoodsView';
import { showTitle } from '#controls/titles';
import type { TextKey } from '#data/content';
import type { ResourceValue } from '#data/messages/common';
import { caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ownedOf } from '#helpers/items';
import { priceAt } from '#helpers/prices';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { text } from '#helpers/text';
import { GlobalModel } from '#managers/GlobalModel';
import type { MineModel } from './MineModel';

/**
 * What distinguishes one purpose from another. Adding one means adding an entry to the table; the
 * popup's methods stay as they are.
 */
interface Use {
  title: TextKey;
  tips(model: MineModel): string;
  /** The row of JsonConsumeItem that names the cards, and that of JsonShop which sells the first of them. */
  cards: number;
  /**
   * Further cards must follow in the shop without gaps and in the same order, because the popup
   * adds the chosen index to this row.
   */
  sold: number;
  /**
   * The grade is the card's place in the list, counted from 1. Uses with a single effect leave it
   * out.
   */
  use(model: MineModel, grade: number): void;
}

/**
 * Checked against Use, yet the keys stay literal, so Show accepts just these three names as its
 * kind.
 */
const uses = {
  protection: {
    title: 'mine_protect',
    cards: 7010,
    sold: 3314,
    tips: () => text('mine_useprotect'),
    use: (model) => model.protect(),
  },
  gain: {
    title: 'mine_select',
    cards: 7009,
    sold: 3315,
    tips: () => text('mine_usegain'),
    use: (model, grade) => model.boost(grade),
  },
  praise: {
    title: 'mine_promotepublicpraise',
    cards: 7008,
    sold: 3302,
    tips: ({ mine }) => text('mine_currentpublicpraise', mine?.focuNum ?? 0),
    use: (model) => model.doGetPromotePublicPraise(),
  },
} as const satisfies Record<string, Use>;

const WIDTH = 140;
const GAP = 12;

/** Uses a card for the player's mine, or sells it to who has none. */
export class MineCardsPopup extends popup(
  viewOf(
    dialog(
      'MineCardsPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: '', height: 430 },
        paperText('Tips', { left: 40, right: 40, top: 92, align: 'center', wrap: true }),
        list('SelectList', { centerX: 0, top: 144, height: 156, gapX: GAP, itemRender: ItemChoiceRender }),
        plainButton('Cancel', caption('mine_cancel'), { left: 60, bottom: 32, width: 190 }),
        mainButton('Confirm', caption('mine_confirm'), { right: 60, bottom: 32, width: 190 }),
        mainButton('ToBuy', caption('mine_tobuy'), { right: 60, bottom: 32, width: 190 }),
      ),
    ),
  ),
  { closedBy: ['Close', 'Cancel'] },
) {
  static Show = (model: MineModel, kind: keyof typeof uses) =>
    MineCardsPopup.open({ model, use: uses[kind] });
  declare Data: { model: MineModel; use: Use };
  #cards: readonly ResourceValue[] = [];
  /**
   * Index into the cards, or -1 while none is picked.
   */
  #chosen = -1;

  override initEvent(): void {
    onPick(this.SelectList, this, (_card, index) => this.choose(index));
    this.Confirm.addEventListener('click', this, this.confirm);
    // With the second card of "gain" chosen, index 1, this opens shop row 3315 + 1 = 3316. The
    // lower bound of 0 keeps -1 from pointing to the row before the first.
    this.ToBuy.addEventListener('click', this, () =>
      BuyGoodsView.Show(this.Data.use.sold + Math.max(this.#chosen, 0), 0),
    );
    // A purchase can turn a lacking card into an owned one. Drawing again swaps ToBuy for Confirm
    // and keeps the choice.
    this.hear(GlobalModel.instance, 'getBuyShopSuccess', this.draw);
  }

  override commitData(): void {
    const { model, use } = this.Data;
    showTitle(this.Title, text(use.title));
    this.Tips.text = use.tips(model);
    const info = priceAt(use.cards);
    this.#cards = ResourceHelper.itemStrToValue(info) ?? [];
    this.SelectList.repeatX = this.#cards.length;
    // One gap fewer than cards, so that the centred list has no empty strip at its right: three
    // cards give 3 × 152 − 12 = 444.
    this.SelectList.width = this.#cards.length * (WIDTH + GAP) - GAP;
    // Of one there is no choice.
    this.choose(this.#cards.length === 1 ? 0 : -1);
  }

  protected choose(index: number): void {
    this.#chosen = index;
    this.draw();
  }

  /**
   * Rebuilds the whole array, so the mark moves from the old card to the new one without any
   * bookkeeping. It needs #cards and #chosen to be set before.
   */
  protected draw(): void {
    this.SelectList.array = this.#cards.map((value, index): ItemChoice => ({
      value,
      selected: index === this.#chosen,
    }));
    const card = this.#cards[this.#chosen];
    // The two buttons lie on the same spot, so exactly one is visible. With nothing chosen it is
    // Confirm, whose handler then asks for a choice.
    this.ToBuy.visible = card !== undefined && !ownedOf(card);
    this.Confirm.visible = !this.ToBuy.visible;
  }

  protected confirm(): void {
    if (this.#chosen < 0) return speaker.toast(text('mine_pleaseselect'));
    // Turns the index into a grade: the first card, index 0, is grade 1.
    this.Data.use.use(this.Data.model, this.#chosen + 1);
    this.hide();
  }
}
