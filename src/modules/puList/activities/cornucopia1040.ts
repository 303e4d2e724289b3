/*
 * Shows what the next investment costs and may return, and sends it on a click. The server's info
 * drives everything: the number of investments left, the price and the present limit decide
 * whether the page offers an investment or shows that all are done. A click passes three checks
 * before anything is claimed: no request for the info under way, an investment left, and enough
 * gold.
 */
import { colors, heading, mainButton, numberText, paperText, redDot } from '#controls/kit';
import { hasGold } from '#controls/sources/UseItemAlert';
import { puList } from '#data/addresses/puList';
import { caption, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { activityLayout, activityPage } from '../activityPage';
import { banner, periodLine, showPeriod } from '../banner';

const line = { centerX: 0, height: 28, gap: 8, align: 'middle' } as const;

/** Gold that is laid into the bowl comes back as more. Each investment of a day is larger than the one before. */
export default class CornucopiaView extends activityPage(
  puList.accCornucopia,
  viewOf(
    activityLayout(
      'CornucopiaView',
      banner('Tips', periodLine('Time', 'StartTime', 'EndTime')),
      image('', { skin: 'images/Events/bowl.png', centerX: 0, top: 84 }),
      hbox('Box1', { ...line, top: 282 }, heading('CurrentLimit1'), heading('CurrentLimit2')),
      hbox('Box2', { ...line, top: 313 }, paperText('MaxReward1'), numberText('MaxReward2')),
      heading('Complete', { text: caption('cornucopia_complete'), centerX: 0, top: 300 }),
      paperText('Price', { centerX: 0, bottom: 110 }),
      mainButton('GetTreasure', '投资', { centerX: 0, bottom: 14, width: 220 }, redDot('Red')),
      numberText('Residual', { centerX: 0, bottom: 82, fontSize: 20 }),
    ),
  ),
) {
  override initUI(): void {
    this.Tips.text = '聚财生财，财雄天下';
    this.CurrentLimit1.text = text('cornucopia_currentmaxget');
    this.CurrentLimit2.color = colors.paper.number;
    this.MaxReward1.text = text('cornucopia_maxget');
  }

  override initEvent(): void {
    this.GetTreasure.addEventListener('click', this, this.invest);
  }

  override commitData(): void {
    const { maxGold, cnum, buyGold, getGold } = this.Data;
    // Both amounts must be 0 for the end. Having no investments left today is another case: with
    // cnum 0 and a buyGold of 500 the page stays in its normal form, only without a price and with
    // the count in the bad colour.
    const isOver = getGold === 0 && buyGold === 0;
    const gold = text('shop_diamonds');
    showPeriod(this.StartTime, this.EndTime, this.Data);
    // The sign for the end lies at the same height as the two boxes, so one must be hidden while
    // the other is shown.
    this.Complete.visible = isOver;
    for (const node of [this.Box1, this.Box2, this.Residual, this.Price]) node.visible = !isOver;
    this.GetTreasure.disabled = isOver;
    this.Red.visible = !isOver && cnum > 0;
    this.CurrentLimit2.text = `${getGold}${gold}`;
    this.MaxReward2.text = `${maxGold}${gold}`;
    this.Price.text = cnum > 0 ? text('cornucopia_currentconsume', buyGold) : '';
    this.Residual.text = text('cornucopia_todaytimes') + String(cnum);
    this.Residual.color = colors.paper[cnum > 0 ? 'good' : 'bad'];
  }

  /**
   * Asks for the gold as well as a free investment, so it is stricter than the red dot, which
   * looks only at the investments left.
   */
  override isWaiting(): boolean {
    const { cnum, buyGold } = this.Data;
    return cnum > 0 && DataManager.userValue.gold >= buyGold;
  }

  protected invest(): void {
    // Each investment is dearer than the one before.
    if (!this.Data || this.model.isAsking(puList.accCornucopia)) return;
    // Read only after the check for a running request, since until the answer comes Data may still
    // hold the price of the investment before.
    const { cnum, buyGold } = this.Data;
    if (cnum === 0) return speaker.toast(text('cornucopia_insufficientfrequency'));
    // A false answer ends the click here, so no claim is sent without the gold for it.
    if (!hasGold(buyGold)) return;
    this.claim(puList.accCornucopiaBuy, {}, { title: 'cornucopia_buysuccess' });
  }
}
