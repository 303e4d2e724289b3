/*
 * Draws one book of the college list and sends its two actions, reading a step and breaking
 * through to the next level. The message in Data holds the player's progress, while the table row
 * found by tacticsId holds name, quality and prices; commitData joins the two and decides which
 * buttons and which price are shown. Both buttons check that the player can pay and then go
 * through one shared guard to the city model. The item changes nothing itself: new progress
 * arrives with fresh Data.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import {
  claimButton,
  colors,
  ground,
  heading,
  mainButton,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { TapGuard } from '#controls/TapGuard';
import { BookAction } from '#data/buildings';
import type { TacticsInfo } from '#data/messages/modules/city';
import { caption, dialog, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { itemOf, ownedOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { cityModel } from '../CityModel';

/** Between two steps of one book. */
const PAUSE = 600;

/** A book of the college: what it gives, the price of its next step, and its breakthrough once that can be paid. */
export class CityBookItemRender extends viewOf(
  dialog(
    'CityBookItemRender',
    { width: 436, height: 144 },
    ground('row'),
    view('Book', GoodsItemRender, { x: 10, y: 10 }),
    paperText('Copies', { x: 10, top: 114, width: 100, align: 'center', fontSize: 20 }),
    heading('Name', { x: 120, top: 10, fontSize: 22 }),
    softText('Step', { x: 120, top: 42 }),
    paperText('Attribute', { x: 120, top: 72, width: 186, wrap: true, fontSize: 20 }),
    paperText('Cost', { right: 12, top: 42, fontSize: 20 }),
    claimButton('Advanced', caption('city_bookadvancedlabel'), {
      right: 122,
      bottom: 10,
      width: 104,
      height: 54,
    }),
    mainButton('Upgrade', caption('city_bookupgradelabel'), {
      right: 10,
      bottom: 10,
      width: 104,
      height: 54,
    }),
  ),
) {
  declare Data: TacticsInfo;
  #guard = new TapGuard();

  /**
   * The book's name is written in this item's own Name, which also carries the level, so the one
   * under the picture is hidden.
   */
  override initUI(): void {
    this.Book.Name.visible = false;
  }

  override initEvent(): void {
    this.Advanced.addEventListener('click', this, this.breakThrough);
    this.Upgrade.addEventListener('click', this, this.stepUp);
  }

  get #row() {
    return DataManager.getJsonItem('JsonCityCollege', this.Data.tacticsId);
  }
  /** The item of a breakthrough, and how many of it. */
  get #material() {
    return ResourceHelper.itemStrToValueAtOnce(this.#row?.fly_cons);
  }
  /**
   * The third part of cons is the base price, and it grows with the step reached: 80 at step 1
   * makes 80, at step 2 makes 160. Without a row it is 0.
   */
  get #price(): number {
    return Number(this.#row?.cons.split(',')[2] ?? 0) * this.Data.stepNum;
  }

  override commitData(): void {
    const row = this.#row;
    const material = this.#material;
    if (!row || !material) return;
    const { breachNum, maxBreach, stepNum, maxStep, attr } = this.Data;
    // The picture stands for a single book, so the amount a breakthrough takes is replaced by 1;
    // that amount appears in Copies instead.
    this.Book.Data = Object.assign(ResourceHelper.itemStrToValueAtOnce(row.fly_cons)!, { num: 1 });
    this.Name.text = `${breachNum}${text('city_levellabel')}${StringHelper.unicodeDecode(row.name)}`;
    this.Name.color = qualityColor(row.quality, 'paper');
    this.Step.text = `${stepNum}${maxStep ? `/${maxStep}` : ''}${text('city_stagelabel')}`;
    this.Attribute.text = attributesText(attr ?? '', { between: '：', separator: '\n' }) || text('city_none');
    const canBreak = ownedOf(material) >= material.num;
    const hasNext = breachNum < maxBreach;
    // With a maxStep of 0 a book counts as read from step 0 on, and Step above leaves out the
    // slash.
    const isRead = stepNum >= maxStep;
    const copies = `${StringHelper.formatNumber7(ownedOf(material))}/${material.num}`;
    this.Copies.text = hasNext ? copies : '';
    this.Copies.color = colors.paper[canBreak ? 'good' : 'bad'];
    this.Upgrade.visible = !isRead;
    // A breakthrough is offered early when the copies suffice, and after the last step even when
    // they don't; at the highest level it is gone.
    this.Advanced.visible = hasNext && (isRead || canBreak);
    // Once reading is finished Upgrade is hidden, so Advanced moves from 122 to 10 and takes its
    // place.
    this.Advanced.right = isRead ? 10 : 122;
    const price = this.#price;
    // The cost line follows the next possible action: provisions for a step, then the copies for a
    // breakthrough, then the note that the book is at full level.
    if (!isRead)
      this.#writeCost(price ? `${text('city_food')}：${price}` : text('hangup_free'), this.#canPay);
    else if (!hasNext) this.#writeCost(text('city_fulllevel'), true);
    else this.#writeCost(`${itemOf(material)?.name} ${copies}`, canBreak);
  }

  #writeCost(words: string, isPaid: boolean): void {
    this.Cost.text = words;
    this.Cost.color = colors.paper[isPaid ? 'good' : 'bad'];
  }

  get #canPay(): boolean {
    return Number(DataManager.userValue.morale) >= this.#price;
  }

  protected breakThrough(): void {
    const material = this.#material;
    if (material && UseItemAlert.CheckShow(`${material.bid},${material.id}`, material.num))
      this.#ask(BookAction.breakthrough);
  }

  protected stepUp(): void {
    if (this.#canPay) this.#ask(BookAction.step);
    else LabelAlert.Show(text('city_notfood'));
  }

  #ask(action: number): void {
    // The type is tested first, so a book without a row doesn't use up the guard's pause. A tap
    // within PAUSE of the last accepted one is dropped without a word, whichever button it came
    // from.
    const type = this.#row?.type;
    if (type && this.#guard.pass(PAUSE))
      cityModel()?.doGetCollegeInfoUpgrade(type, this.Data.tacticsId, action);
  }
}
