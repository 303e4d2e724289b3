/*
 * Lists the tower's floors with their holders under a header about the floor that the player holds
 * and the rest before another fight. Data is the model itself, so draw reads the current tower and
 * towerInfo each time "changed" is heard, while "contested" closes the popup. A tap on a row comes
 * back as "occupy" with its Held record and ends in the model's method of that name, unless a
 * request is pending, the player must still rest or declines the question.
 */
import { countdownLabel } from '#controls/Countdown';
import { CustomAlert } from '#controls/CustomAlert';
import { HItemListRender4 } from '#controls/items/strips';
import { dialogPaper, ground, heading, numberText, softText } from '#controls/kit';
import { hearCells } from '#controls/lists';
import { keepAsking, popup } from '#controls/Popup';
import { trialTower } from '#data/addresses/trialTower';
import { box, caption, dialog, hbox, list, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { secondsLeft } from '#helpers/arrivals';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { TrialTowerModel } from './TrialTowerModel';
import { type Held, TowerMasterRender } from './TowerMasterRender';

/** Who holds which floor, and what it brings. It closes before a fight, which plays below it. */
export class TrialTowerPopup extends popup(
  viewOf(
    dialog(
      'TrialTowerPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('trialTower_newzzlb'), width: 620, height: 880 },
        box(
          '',
          { left: 18, right: 18, top: 84, height: 92 },
          ground('row_selected'),
          heading('MainDesc', { left: 20, top: 12 }),
          softText('GoldDesc', { left: 20, top: 54 }),
          view('GoldBox', HItemListRender4, { left: 120, top: 48 }),
          hbox(
            'TimeBox',
            { right: 20, top: 12, height: 30, gap: 4, align: 'middle' },
            softText('TimeDesc', { text: caption('trialTower_newtzlq') }),
            numberText('Time'),
          ),
        ),
        list('TowerList', {
          left: 18,
          right: 18,
          top: 184,
          bottom: 70,
          gapY: 6,
          itemRender: TowerMasterRender,
          repeatX: 1,
        }),
        softText('TimeClearDesc', { text: caption('trialTower_newzzjssj'), centerX: 0, bottom: 30 }),
      ),
    ),
  ),
) {
  static Show = (model: TrialTowerModel) => TrialTowerPopup.open(model);
  declare Data: TrialTowerModel;
  /**
   * The callback hides the whole box, so that the caption doesn't stay behind without its number.
   */
  #rest = countdownLabel(this.Time, () => (this.TimeBox.visible = false));

  override initEvent(): void {
    hearCells(this.TowerList, 'occupy', this, this.occupy);
    keepAsking(this, () => this.Data.doTrialTower());
    this.addEventListener('added', this, this.start);
  }

  protected start(): void {
    this.hear(this.Data, 'changed', this.draw);
    this.hear(this.Data, 'contested', this.hide);
  }

  /** Opens at the player's own floor, or at the highest one that the player can take. */
  override commitData(): void {
    // The rows must be in the list before it can scroll to one of them.
    this.draw();
    const { tower, towerInfo } = this.Data;
    const { mineFLoor: own = 0, curFloor = 0 } = towerInfo ?? {};
    // Without a floor of one's own, the first match is the highest floor within reach only because
    // the list runs from the top down. With curFloor 12 that is floor 10, as 15 is still too high.
    // No match leads to the last row.
    const best = tower.findIndex(({ floorId }) => (own ? floorId === own : floorId <= curFloor));
    this.TowerList.scrollToIndex(best < 0 ? tower.length - 1 : best);
  }

  protected draw(): void {
    const { tower, towerInfo } = this.Data;
    if (!towerInfo) return;
    const { curFloor, mineFLoor: own } = towerInfo;
    this.TowerList.array = tower.map((holder): Held => ({ holder, isOwn: holder.floorId === own, curFloor }));

    this.MainDesc.text = own ? text('trialTower_newwz', own) : text('trialTower_newwzw');
    this.GoldDesc.text = text(own ? 'trialTower_newjsjl' : 'trialTower_newjsw');
    // An own floor of 0 means none: the box is hidden and simply keeps its former content.
    this.GoldBox.visible = own > 0;
    if (own)
      this.GoldBox.setData(undefined, DataManager.getJsonItem('JsonTower', own)?.special_rewards, 440, 40);
    // A redraw may come while the countdown runs, so it is started again with the fresh rest, or
    // stopped when none is left.
    this.TimeBox.visible = this.#restLeft > 0;
    if (this.#restLeft > 0) this.#rest.start(this.#restLeft);
    else this.#rest.stop();
  }

  /**
   * Worked out anew at each read, and 0 as long as there is no towerInfo.
   */
  get #restLeft(): number {
    const { towerInfo } = this.Data;
    return towerInfo ? secondsLeft(towerInfo, towerInfo.fightTime) : 0;
  }

  protected occupy({ holder }: Held): void {
    // Until the last request is answered, mineFLoor may be out of date, so a further tap does
    // nothing.
    if (this.Data.isAsking(trialTower.resetTower)) return;
    const own = this.Data.towerInfo?.mineFLoor;
    // The rest only bars floors that somebody holds. One with a holder id of 0 can be taken
    // meanwhile.
    if (holder.id && this.#restLeft > 0) return speaker.toast(text('trialTower_newzdlqz'));
    if (!own) return this.Data.occupy(holder);
    CustomAlert.Show({
      title: '',
      text: text('trialTower_leave', holder.floorId, own),
      cancel: '',
      // The holder is the one from the moment of the tap, even if the list is redrawn while the
      // question is open.
      done: (isSure) => isSure && this.Data.occupy(holder),
    });
  }
}
