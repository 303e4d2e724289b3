/*
 * Shows how many troops the barracks bring at their level, how many the player has, and the list
 * of arts. On opening it listens to the model and to the player's resources and keeps asking for
 * the training data; whatever arrives leads back to commitData. The rows are drawn by
 * CityTrainingSkillItemRender, which shares its columns with the heads here.
 */
import { dialogPaper, numberText, softText } from '#controls/kit';
import { keepAsking, popup } from '#controls/Popup';
import { box, caption, dialog, list } from '#engine/layout';
import { viewOf } from '#engine/View';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';
import { cityModel } from '../CityModel';
import { columns, CityTrainingSkillItemRender } from './CityTrainingSkillItemRender';

/** The troops that the barracks bring, and the arts that they are trained in. */
export class CityTrainingPopup extends popup(
  viewOf(
    dialog(
      'CityTrainingPopup',
      { width: 640, height: 1136 },
      dialogPaper(
        'Box',
        { title: caption('city_training'), width: 612, height: 780 },
        softText('Tips', { centerX: 0, top: 78 }),
        numberText('Resources', { centerX: 0, top: 108 }),
        box(
          '',
          { x: 18, top: 146, width: 576, height: 30 },
          softText('SkillName', { text: caption('city_art'), x: columns.name }),
          softText('SkillQuality', { text: caption('city_quality'), x: columns.quality }),
          softText('SkillExplain', { text: caption('city_explain'), x: columns.explain }),
          softText('Consume', { text: caption('city_consume'), x: columns.consume }),
        ),
        list('SkillList', {
          x: 18,
          top: 178,
          width: 576,
          height: 568,
          gapY: 8,
          repeatX: 1,
          itemRender: CityTrainingSkillItemRender,
        }),
      ),
    ),
  ),
  { life: 'kept' },
) {
  /**
   * Calls the class by name and not through this, so it can be handed on as a plain function.
   */
  static Show = (data?: unknown) => CityTrainingPopup.open(data);

  override initEvent(): void {
    const model = cityModel();
    if (!model) return;
    this.hear(model, 'getTrainingInfoSuccess', this.invalidNow);
    this.hear(model, 'getTrainingInfoUpgradeSuccess', this.invalidNow);
    // Troops also change outside this popup, and both the total and the colours of the prices
    // depend on them.
    this.hear(GlobalModel.instance, 'UpdatePushResources', this.invalidNow);
    keepAsking(this, () => model.doGetTrainingInfo());
  }

  override commitData(): void {
    const model = cityModel();
    const level = model?.training?.level ?? 0;
    // Without a row for this level the popup keeps what it showed before.
    const row = DataManager.getJsonItem('JsonCityTraining', level);
    if (!row) return;
    // The reward is a list parted by commas with the amount in third place: "4,7,300" gives 300.
    this.Tips.text = text('city_troopsadd', level, row.reward.split(',')[2]);
    this.Resources.text =
      text('city_troops') + StringHelper.formatNumber7(Number(DataManager.userValue.soldier_num));
    // Empty until the training data has come.
    this.SkillList.array = model?.trainingInfo?.artsInfo ?? [];
  }
}
