/*
 * Shows up to five floors from groupTop downwards, with that floor's holder in the title line and
 * the tries left beside it. Floors and holders come from the model, the tries from the player's
 * own values, which is why they can be redrawn alone. A tap on the current floor sends the climb
 * through the model; the button below opens TrialTowerPopup on the same model. Nothing is drawn,
 * and no popup opens, before towerInfo is there.
 */
import { backTo } from '#controls/hall/hall';
import { LineupPreView } from '#controls/heroes/LineupPreView';
import { colors, ground, paperText, plainButton, softText } from '#controls/kit';
import { hearCells, showRows } from '#controls/lists';
import { moduleWindow, windowLayout } from '#controls/window';
import { Slot } from '#data/Slot';
import { box, caption, hbox, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { masterName, type TrialTowerModel } from './TrialTowerModel';
import { type Floor, TrialTowerRender } from './TrialTowerRender';
import { TrialTowerPopup } from './TrialTowerPopup';

/** The floors around the player, from the one that can be held down. */
export class TrialTowerView extends moduleWindow(
  viewOf(
    windowLayout(
      'TrialTowerModule',
      { title: caption('trialTower_yfdg') },
      box(
        '',
        { left: 18, right: 18, top: 84, height: 48 },
        ground('row'),
        hbox(
          'TitleBox',
          { left: 20, top: 0, height: 48, gap: 8, align: 'middle', tappable: true },
          paperText('TopFloor', { bold: true }),
          paperText('TitleName'),
        ),
        softText('Tries', { right: 20, centerY: 0 }),
      ),
      list('TowerList', {
        left: 18,
        right: 18,
        top: 138,
        height: 474,
        gapY: 6,
        itemRender: TrialTowerRender,
        repeatX: 1,
      }),
      softText('TowerDesc', { text: caption('trialTower_newjssj'), left: 26, bottom: 42 }),
      plainButton('TowerBattle', caption('trialTower_newtzzz'), { right: 22, bottom: 24, width: 190 }),
    ),
  ),
) {
  declare model: TrialTowerModel;

  override initEvent(): void {
    hearCells(this.TowerList, 'challenge', this, this.challenge);
    this.TitleBox.addEventListener('click', this, this.showMaster);
    this.TowerBattle.addEventListener('click', this, this.onRewardPreview);
    // The number of tries isn't part of the model, so its changes are heard here, and they leave
    // the rows as they are.
    for (const change of ['playerRedSuccessEvent', 'TypeRedDisplay'] as const)
      this.hear(GlobalModel.instance, change, this.drawTries);
    this.addEventListener('removed', this, this.clear);
  }

  override commitData(): void {
    const { towerInfo, towerTop, groupTop } = this.model;
    if (!towerInfo) return;
    const { curFloor: current } = towerInfo;
    // With groupTop 40 the rows are 40, 39, 38, 37 and 36. The minimum keeps the list from going
    // below floor 1: a groupTop of 3 gives 3, 2 and 1. The player counts as through only when
    // curFloor has gone past towerTop, and then all rows are marked as cleared.
    const floors = Array.from({ length: Math.min(5, groupTop) }, (_, index): Floor => ({
      floor: groupTop - index,
      current,
      isCleared: current > towerTop,
    }));
    showRows(this.TowerList, floors);

    const master = this.model.holderOf(groupTop);
    this.TopFloor.text = text('trialTower_newslzlcz', groupTop) + text('trialTower_newmc');
    this.TitleName.text = master.id ? masterName(master) : text('trialTower_newxwyd');
    // Underlined just when showMaster would open something: an id of 0 means that nobody holds the
    // floor.
    this.TitleName.underline = master.id > 0;
    this.drawTries();
  }

  override close(): void {
    backTo('Battlefield');
  }

  protected drawTries(): void {
    const left = this.#tries;
    this.Tries.text = text('trialTower_tries', left);
    this.Tries.color = colors.paper[left ? 'good' : 'bad'];
  }

  get #tries(): number {
    // A player without an entry in this slot has no tries.
    return DataManager.userValue.ext_icon[Slot.trialTower] ?? 0;
  }

  protected challenge({ floor }: Floor): void {
    // Without tries nothing is sent, and the player is told at once.
    if (this.#tries > 0) this.model.climb.send({ floor });
    else speaker.toast(text('trialTower_nonetries'));
  }

  protected showMaster(): void {
    // Looked up again at the tap, so the line-up belongs to whoever holds the floor now.
    const master = this.model.holderOf(this.model.groupTop);
    if (master.id) LineupPreView.Show(master.id, masterName(master));
  }

  protected onRewardPreview(): void {
    if (this.model.towerInfo) TrialTowerPopup.Show(this.model);
  }

  /** The next time the floors come in one after the other again. */
  protected clear(): void {
    this.TowerList.array = [];
  }
}
