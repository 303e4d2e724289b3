/*
 * Offers the guild's envelopes as three cards that turn in a ring, and sells the one in the
 * middle. #kinds holds the order from left to right and is the single state that the cards, the
 * details, the count and the purchase all follow. The first answer fills it; after that only
 * bring() changes it, moving the cards and redrawing the offer. Prices and rewards come from the
 * tables, while the answer tells how many of each kind may still be given.
 */
import { askingPage } from '#controls/askingPage';
import { fit } from '#controls/items/itemCell';
import { HItemListRender4 } from '#controls/items/strips';
import {
  ground,
  inkText,
  mainButton,
  numberText,
  outline,
  paperText,
  pictureButton,
  softText,
} from '#controls/kit';
import { unionJoin } from '#data/addresses/unionJoin';
import type { FamilyMainInfoResponse } from '#data/messages/modules/unionJoin';
import { box, caption, dialog, each, image, view } from '#engine/layout';
import type { Node } from '#engine/Node';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import type { UnionJoinModel } from '../../UnionJoinModel';
import { kindRow, moneyText, skinOf } from './kinds';

/** Where the cards stand; the one in the middle is offered. */
const places = [
  { x: 164, scaleX: 0.85, scaleY: 0.85 },
  { x: 294, scaleX: 1, scaleY: 1 },
  { x: 424, scaleX: 0.85, scaleY: 0.85 },
] as const;
const MIDDLE = 1;
/**
 * Milliseconds that a card takes to its new place.
 */
const TURN = 300;

/** Gives the guild an envelope, which is bought with money. */
export class UnionEnvelopeChi extends askingPage(
  unionJoin.unionJoinMaionInfoReq,
  viewOf(
    dialog(
      'UnionEnvelopeChi',
      { left: 0, right: 0, top: 0, bottom: 0 },
      each([1, 2, 3], (kind) =>
        box(
          `Card${kind}`,
          { y: 88, width: 142, height: 162, anchorX: 0.5, anchorY: 0.5, tappable: true },
          image('', { skin: skinOf(kind), left: 0, right: 0, top: 0, bottom: 0 }),
          inkText(`EnvText${kind}`, { centerX: 0, top: 14, fontSize: 24, bold: true, ...outline(4) }),
          inkText(`Text${kind}`, { centerX: 0, bottom: 14, fontSize: 20, ...outline(3) }),
        ),
      ),
      pictureButton('BtnLeft', 'btn_next', { left: 16, top: 58, width: 60, height: 60, rotation: 180 }),
      pictureButton('BtnRight', 'btn_next', { right: 16, top: 58, width: 60, height: 60 }),
      box(
        'HeiBox',
        { left: 2, right: 2, top: 186, height: 196 },
        ground('row'),
        softText('GoldText', { text: caption('union_scrhbje'), left: 18, top: 20 }),
        numberText('GoldNum', { left: 118, top: 18 }),
        softText('NumText', { text: caption('union_scrgs'), left: 318, top: 20 }),
        numberText('NumS', { left: 418, top: 18 }),
        softText('EvnText', { text: caption('union_scrhbjy'), left: 18, top: 60 }),
        paperText('EvnTextCel', { left: 118, top: 58 }),
        softText('Lssuer', { text: caption('union_scrffzjl'), left: 18, top: 112 }),
        view('ItemBox', HItemListRender4, { left: 118, top: 104 }),
      ),
      softText('DayNum', { text: caption('union_jrhkff'), left: 8, bottom: 28 }),
      numberText('Num', { left: 138, bottom: 26 }),
      mainButton('BuyGold', '', { right: 4, bottom: 8, width: 230 }),
    ),
  ),
) {
  declare model: UnionJoinModel;
  /** The kinds from the left to the right. */
  #kinds: number[] = [];

  override initEvent(): void {
    this.BtnLeft.addEventListener('click', this, this.bring, [-1]);
    this.BtnRight.addEventListener('click', this, this.bring, [1]);
    this.BuyGold.addEventListener('click', this, this.buy);
    // A card stands for a fixed kind, card 1 for kind 1, and only its place changes. The place
    // less MIDDLE gives the steps: -1 on the left, 1 on the right, and 0 in the middle, which
    // bring() ignores.
    this.#cards().forEach((card, index) =>
      card.addEventListener('click', this, () => this.bring(this.#kinds.indexOf(index + 1) - MIDDLE)),
    );
  }

  #cards = () => numbered<UnionEnvelopeChi, 'Card'>(this, 'Card', 1, 3);

  override take(info: FamilyMainInfoResponse): void {
    // The answer is the guild's main info, so the model's copy is renewed too and other users of
    // it see the same counts.
    this.model.familyMainInfo = info;
    super.take(info);
  }

  override commitData(): void {
    // Only the first answer sets the order, so a later one does not undo the player's turning. The
    // cards are put in place at once here, without the movement that bring() uses.
    if (!this.#kinds.length) {
      this.#kinds = this.Data.redValues.map(({ id }) => id).slice(0, places.length);
      this.#place((card, place) => Object.assign(card, place));
    }
    const titles = numbered<UnionEnvelopeChi, 'EnvText'>(this, 'EnvText', 1, 3);
    // The texts go by the card's number and not by its place, so turning the ring never needs to
    // rewrite them.
    numbered<UnionEnvelopeChi, 'Text'>(this, 'Text', 1, 3).forEach((label, index) => {
      titles[index]!.text = kindRow(index + 1)?.name ?? '';
      label.text = kindRow(index + 1)?.name_vicd ?? '';
    });
    this.draw();
  }

  /** What the card in the middle offers. */
  protected draw(): void {
    // With no table row or no charge for the kind, the former texts stay as they are.
    const row = kindRow(this.#kinds[MIDDLE] ?? 0);
    const offer = row && this.#offerOf(row.red_index);
    if (!row || !offer) return;
    this.GoldNum.text = moneyText(row.id, row.red_glod);
    this.NumS.text = String(row.red_num);
    this.EvnTextCel.text = row.red_message;
    fit(this.EvnTextCel, 440, [22, 18]);
    this.ItemBox.setData(undefined, offer.rewards, 440, 40);
    this.Num.text = String(this.#left);
    this.BuyGold.label = text('union_scrdsyfhb', offer.charge.price);
  }

  get #left(): number {
    // A kind that the answer does not list counts as having none left.
    return this.Data.redValues.find(({ id }) => id === this.#kinds[MIDDLE])?.cnum ?? 0;
  }

  /**
   * Follows red_index to the gift, and the gift's charge_id to the charge. The charge is searched
   * by its charge_id field and not by its key, and buy() later pays with its `id`, so the two must
   * not be mixed up. If either row is missing there is no offer.
   */
  #offerOf(index: number) {
    const gift = DataManager.getJsonItem('JsonChargeGift', index);
    const charges = Object.values(DataManager.getJson('JsonCharge'));
    const charge = charges.find(({ charge_id }) => charge_id === gift?.charge_id);
    return gift && charge && { rewards: gift.rewards, charge };
  }

  /** Brings the card to the right or to the left of the middle there. */
  protected bring(steps: number): void {
    // Turning needs all three kinds, as otherwise the middle could be left without a card.
    if (!steps || this.#kinds.length < places.length) return;
    const kinds = this.#kinds;
    // Only the sign of `steps` counts, and the ring turns by one. From [1, 2, 3] a positive step
    // gives [2, 3, 1] and a negative one [3, 1, 2].
    this.#kinds = steps > 0 ? [...kinds.slice(1), kinds[0]!] : [kinds.at(-1)!, ...kinds.slice(0, -1)];
    this.#place((card, place) => {
      // A quick second tap comes while the cards still move; the old movement is dropped so that
      // it does not pull against the new one.
      Tween.clear(card);
      Tween.to(card, place, TURN);
    });
    this.draw();
  }

  /**
   * Gives each shown card the place of its kind and leaves it to `move` whether it jumps or glides
   * there. Cards whose kind is not in #kinds are hidden and not moved.
   */
  #place(move: (card: Node, place: (typeof places)[number]) => void): void {
    this.#cards().forEach((card, index) => {
      const at = this.#kinds.indexOf(index + 1);
      card.visible = at >= 0;
      // The middle card lies above the others, also while they pass it on the way.
      card.zOrder = Number(at === MIDDLE);
      if (at >= 0) move(card, places[at]!);
    });
  }

  /** The model sends it when the payment has arrived. */
  protected buy(): void {
    // The daily count is tested first, so a used-up kind gets a toast and never reaches the
    // payment. A kind with no offer does nothing, and the count is not lowered here.
    const row = kindRow(this.#kinds[MIDDLE] ?? 0);
    const offer = row && this.#offerOf(row.red_index);
    if (this.#left <= 0) speaker.toast(text('union_scrfhbcsyyw'));
    else if (offer)
      GlobalModel.instance.doRecharge(offer.charge.id, offer.charge.price, row.red_index, 0, row.name);
  }
}
