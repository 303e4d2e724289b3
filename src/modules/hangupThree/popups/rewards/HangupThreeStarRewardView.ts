/*
 * Shows the next star reward with the progress towards it, and claims it in one step or two. Where
 * an upgrade is offered, the first tap on BtnNormal turns the same popup into a choice, in which
 * BtnNormal claims the plain reward and BtnPay the upgraded one. #choose alone switches between
 * the two looks. The row is not stored: each handler looks it up again from the model's
 * starCollect, so a tap goes by the model's present state.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { fit } from '#controls/items/itemCell';
import {
  buttonLooks,
  claimButton,
  dialogPaper,
  goldBar,
  heading,
  kit,
  mainButton,
  numberText,
  paperText,
  qualityColor,
  softText,
} from '#controls/kit';
import { popup } from '#controls/Popup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import type { Label } from '#engine/Label';
import { box, caption, dialog, hbox, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { itemOf } from '#helpers/items';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import type { HangupThreeModel } from '../../HangupThreeModel';
import { nextStarReward } from '../../starRewards';
import { text } from '#helpers/text';

/** What upgraded rewards are paid in, by the number that the table has for it. */
const currencies: Partial<Record<number, { name: string; key: string }>> = {
  1: { name: '元宝', key: '9,99902' },
  3: { name: '银币', key: '9,99901' },
};

/**
 * The width is used again in showReward to fit the name under its item.
 */
const column = { width: 200, height: 164 } as const;
const cell = { centerX: 0, top: 0, anchorX: 0.5, anchorY: 0.5, scale: 1.2 } as const;

/** The next reward for gathered stars. Most of them can be exchanged for a better one when they are claimed. */
export class HangupThreeStarRewardView extends popup(
  viewOf(
    dialog(
      'HangupThreeStarRewardView',
      { width: 640, height: 1136 },
      dialogPaper(
        'BoxImg',
        { title: '星级奖励', close: 'BtnClose', height: 480 },
        hbox(
          '',
          { centerX: 0, top: 92, height: 34, gap: 8, align: 'middle' },
          paperText('Label1', { text: caption('hangup_startlabel1') }),
          numberText('StarNumLabel', { fontSize: 26 }),
          paperText('Label2', { text: caption('hangup_startlabel2') }),
        ),
        hbox(
          '',
          { centerX: 0, top: 146, gap: 20 },
          box('', column, view('Normal', GoodsItemRender, cell), heading('Name1', { centerX: 0, top: 132 })),
          image('Arrow', { skin: kit('arrow'), width: 42, height: 36, y: 42 }),
          box(
            'BoxPay',
            column,
            view('Upgraded', GoodsItemRender, cell),
            heading('Name2', { centerX: 0, top: 132 }),
          ),
        ),
        box(
          'BoxNormal',
          { left: 70, right: 70, top: 326, height: 50 },
          softText('Label3', { text: caption('hangup_startlabel3'), left: 0, top: 0 }),
          hbox(
            '',
            { right: 0, top: 0, height: 24, gap: 4, align: 'middle' },
            image('', { skin: kit('star'), width: 24, height: 24 }),
            paperText('ProgressLabel', { fontSize: 20, bold: true }),
          ),
          goldBar('RewardProgress', { left: 0, right: 0, top: 32 }),
        ),
        hbox(
          'Price',
          { centerX: 0, top: 334, height: 30, gap: 8, align: 'middle' },
          softText('Label4', { text: caption('hangup_startlabel4') }),
          numberText('PayNum'),
        ),
        hbox(
          '',
          { centerX: 0, bottom: 28, gap: 48 },
          claimButton('BtnNormal', '', { width: 200 }),
          mainButton('BtnPay', caption('hangup_upgradestarlabel'), { width: 200 }),
        ),
      ),
    ),
  ),
) {
  /**
   * With no reward left the popup doesn't open at all and a toast says so. commitData checks
   * again, because the last reward can be claimed while the popup is open.
   */
  static Show(model: HangupThreeModel): void {
    if (nextStarReward(model.curFloorValue)) HangupThreeStarRewardView.open(model);
    else tellEnd();
  }
  declare Data: HangupThreeModel;
  /** The player chooses between the plain and the upgraded reward. */
  #isChoosing = false;

  override initUI(): void {
    // The names stand in the headings below the items instead.
    for (const item of [this.Normal, this.Upgraded]) item.Name.visible = false;
  }

  override initEvent(): void {
    this.BtnNormal.addEventListener('click', this, this.onBtnNormal);
    this.BtnPay.addEventListener('click', this, this.onBtnPay);
  }

  override commitData(): void {
    // Before any floor info has come, the stars count as 0 and nextStarReward falls back to the
    // first reward.
    const { star = 0, starCollect } = this.Data.curFloorValue ?? {};
    const row = nextStarReward({ starCollect });
    if (!row) {
      tellEnd();
      this.hide();
      return;
    }
    this.StarNumLabel.text = row.star_need + text('hangup_starsinglelabel');
    this.ProgressLabel.text = `${star}/${row.star_need}`;
    // Must be set before #choose runs, which reads it to pick the look of the button. 150 stars of
    // 200 give 0.75; enough stars give 1 or more.
    this.RewardProgress.value = star / row.star_need;
    showReward(this.Normal, this.Name1, row.reward1);
    showReward(this.Upgraded, this.Name2, row.reward2);
    const price = StringHelper.formatNumber(row.upgrad_price);
    // A currency that isn't in the table leaves the bare number.
    this.PayNum.text = (currencies[row.upgrad_type]?.name ?? '') + price;
    // New data ends a choice in progress, so after a claim the popup is back at the plain view,
    // now with the following reward.
    this.#choose(false);
  }

  /** From the choice back to the reward. */
  override close(): void {
    if (this.#isChoosing) this.#choose(false);
    else super.close();
  }

  protected onBtnNormal(): void {
    const { star = 0, starCollect = 0 } = this.Data.curFloorValue ?? {};
    // The row can be relied on here, since commitData hides the popup when none is left.
    const row = nextStarReward({ starCollect })!;
    if (star < row.star_need) speaker.toast(text('hangup_starenouthlabel'));
    else if (this.#isChoosing || starCollect === 0 || !row.upgrad_can) this.Data.doHangupFloorStar(row.id);
    else this.#choose(true);
  }

  protected onBtnPay(): void {
    const row = nextStarReward(this.Data.curFloorValue)!;
    const currency = currencies[row.upgrad_type];
    // The claim is sent only if CheckShow agrees to the price; the 1 asks for the upgraded reward.
    // With an unlisted currency the tap does nothing.
    if (currency && UseItemAlert.CheckShow(currency.key, row.upgrad_price))
      this.Data.doHangupFloorStar(row.id, 1);
  }

  #choose(isChoosing: boolean): void {
    this.#isChoosing = isChoosing;
    // These four belong to the choice and share one visibility; BoxNormal, with the progress, is
    // their opposite.
    for (const node of [this.Arrow, this.BoxPay, this.Price, this.BtnPay]) node.visible = isChoosing;
    this.BoxNormal.visible = !isChoosing;
    this.BtnNormal.label = text(isChoosing ? 'hangup_notgetstarlabel' : 'common_getlabel');
    // Only the look depends on the stars. The button can be tapped without enough of them and then
    // answers with a toast.
    const isClaim = !isChoosing && this.RewardProgress.value >= 1;
    Object.assign(this.BtnNormal, buttonLooks[isClaim ? 'claim' : 'plain']);
  }
}

const tellEnd = (): void => speaker.toast(text('hangup_starrewardendlabel'));

/**
 * A reward that yields no item leaves an empty name in the colour of quality 1.
 */
function showReward(cell: GoodsItemRender, name: Label, reward: string): void {
  const value = ResourceHelper.itemStrToValueAtOnce(reward);
  const item = value && itemOf(value);
  cell.Data = value;
  name.text = item?.name ?? '';
  name.color = qualityColor(item?.quality ?? 1, 'paper');
  // Comes last because it fits the text that has just been set.
  fit(name, column.width, [24, 18]);
}
