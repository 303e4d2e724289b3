import { GoodsItemRender } from '#controls/items/GoodsItemRender';
import { ResourceHelper } from '#helpers/ResourceHelper';
import { StringHelper } from '#helpers/StringHelper';
import { iconOf, itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';
import { FLOOR_BASE } from './HangupThreeConst';
import type { HangupThreeModel } from './HangupThreeModel';
import type { HangupThreeView } from './HangupThreeView';

const FIRST_STARS = 20;
const PASS_REWARD_SLOT = 54;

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
    view.StarLabel.text = DataManager.GetLanguage('hangup_collectstarlabel');
    view.BtnSetStarLab.text = DataManager.GetLanguage('hangup_passreward');
    view.BtnFast.label = DataManager.GetLanguage('hangup_fastmopuplabel');
    view.HourLabel.text = DataManager.GetLanguage('hangup_hour');
  }

  drawPlace(): void {
    const { hangupValue } = this.#model;
    const floor = hangupValue && DataManager.getJsonItem('JsonHangup', hangupValue.gid);
    if (!floor) return;
    const view = this.#view;
    view.PlaceName.text = StringHelper.unicodeDecode(floor.name);
    view.PlaceDesc.text = StringHelper.unicodeDecode(floor.floor_desc);
    view.Field.skin = `sprites/HangupThree/background${floor.fire_scene}.jpg`;
    view.FlootNumDesc.label = StringHelper.stringFormat(DataManager.GetLanguage('hangup_currentcheckpoint'), [
      hangupValue.gid - FLOOR_BASE,
    ]);
    this.#drawIncome(DataManager.getJsonItem('JsonHangupDrop', hangupValue.gid)?.drop_fix_hour);
  }

  /** The next reward for gathered stars, and whether rewards wait. */
  drawRewards(): void {
    const view = this.#view;
    const { star = 0, starCollect = 0 } = this.#model.curFloorValue ?? {};
    const last = DataManager.getJsonItem('JsonHangupStar', starCollect);
    const next = DataManager.getJsonItem('JsonHangupStar', last?.next_star ?? FIRST_STARS);
    this.#reward.Data = ResourceHelper.itemStrToValueAtOnce(next?.reward1)!;
    view.CollectStarProgress.value = next ? star / next.star_need : 1;
    view.CollectStarProgressLabel.text = next ? `${star}/${next.star_need}` : String(star);
    view.StarRed.visible = next !== undefined && star >= next.star_need;
    view.SetStarRed.visible = DataManager.userValue.ext_icon[PASS_REWARD_SLOT] === 1;
  }

  #drawIncome(income?: string): void {
    const { SilverIcon, SilverHour, ExpIcon, ExpHour, SoulIcon, SoulHour } = this.#view;
    const places = [
      [SilverIcon, SilverHour],
      [ExpIcon, ExpHour],
      [SoulIcon, SoulHour],
    ] as const;
    const values = ResourceHelper.itemStrToValue(income) ?? [];
    for (const [index, [icon, count]] of places.entries()) {
      const value = values[index];
      const item = value && itemOf(value);
      icon.skin = item ? iconOf(item) : '';
      count.text = value ? StringHelper.formatNumber(value.num) : '';
    }
  }
}
