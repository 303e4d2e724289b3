/*
 * Fills the paper in the middle of the home screen from two records of the model. The place and
 * its hourly income come from hangupValue and its row in JsonHangup, while the star rewards come
 * from curFloorValue. The records arrive separately, so each of the two public draw methods can
 * run without the other's data. One reward item is made in the constructor and refilled on every
 * drawRewards.
 */
import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { Slot } from '#data/Slot';
import { FLOOR_BASE } from '#data/floors';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { HangupThreeModel } from './HangupThreeModel';
import type { HangupThreeView } from './HangupThreeView';
import { hourlyIncome, showIncome } from './income';
import { nextStarReward } from './starRewards';

/** The paper in the middle: where the player is, what an hour there brings, and the next rewards of the road. */
export class FloorCard {
  #view: HangupThreeView;
  #model: HangupThreeModel;
  #reward = GoodsItemRender.create<GoodsItemRender>();

  constructor(view: HangupThreeView, model: HangupThreeModel) {
    this.#view = view;
    this.#model = model;
    this.#reward.Name.visible = false;
    this.#reward.IsShow = false;
    this.#reward.scale = 0.64;
    view.CollectStarHead.addChild(this.#reward);
  }

  drawPlace(): void {
    const { hangupValue } = this.#model;
    const floor = hangupValue && DataManager.getJsonItem('JsonHangup', hangupValue.gid);
    // A floor that is not known yet and a gid without a row in JsonHangup both end here, and the
    // paper keeps what it showed before.
    if (!floor) return;
    const view = this.#view;
    view.PlaceName.text = StringHelper.unicodeDecode(floor.name);
    view.PlaceDesc.text = StringHelper.unicodeDecode(floor.floor_desc);
    view.Field.skin = `sprites/HangupThree/background${floor.fire_scene}.jpg`;
    // The label counts from FLOOR_BASE, so a gid of FLOOR_BASE + 7 is shown as 7.
    view.FlootNumDesc.label = text('hangup_currentcheckpoint', hangupValue.gid - FLOOR_BASE);
    this.#drawIncome(hangupValue.gid);
  }

  /** The next reward for gathered stars, and whether rewards wait. */
  drawRewards(): void {
    const view = this.#view;
    const { curFloorValue } = this.#model;
    const star = curFloorValue?.star ?? 0;
    const next = nextStarReward(curFloorValue);
    this.#reward.Data = ResourceHelper.itemStrToValueAtOnce(next?.reward1)!;
    // With 12 stars of 20 needed the bar stands at 0.6 and the label reads 12/20; when no further
    // reward exists, the bar is full and the label is the bare count.
    view.CollectStarProgress.value = next ? star / next.star_need : 1;
    view.CollectStarProgressLabel.text = next ? `${star}/${next.star_need}` : String(star);
    view.StarRed.visible = next !== undefined && star >= next.star_need;
    view.SetStarRed.visible = DataManager.userValue.ext_icon[Slot.passedFloors] === 1;
  }

  #drawIncome(floor: number): void {
    const { SilverIcon, SilverHour, ExpIcon, ExpHour, SoulIcon, SoulHour } = this.#view;
    const places = [
      [SilverIcon, SilverHour],
      [ExpIcon, ExpHour],
      [SoulIcon, SoulHour],
    ] as const;
    showIncome(hourlyIncome(floor), places, StringHelper.formatNumber);
  }
}
