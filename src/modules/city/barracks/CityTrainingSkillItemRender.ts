/*
 * Draws one art of the barracks and lets the player train its next step. Art and step together
 * find a row in the skill table, and from it come the quality, its colour and the price in troops.
 * A tap checks the price against the troops at hand and sends the request; the row itself changes
 * nothing and is drawn anew when CityTrainingPopup hears the answer.
 */
import { colors, ground, heading, paperText, pictureButton, qualityColor } from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { TapGuard } from '#controls/TapGuard';
import type { ArtsInfo } from '#data/messages/modules/city';
import type { TextKey } from '#data/content';
import { dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { attributesText } from '#helpers/attributes';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { cityModel } from '../CityModel';

/** Between two steps of one art. */
const PAUSE = 600;

/** Where the columns begin; their heads stand there, too. */
export const columns = { name: 16, quality: 132, explain: 256, consume: 396 } as const;

/**
 * In the order of artsId, which counts from 1: art 3 takes the third key. An id beyond the list
 * leaves the name empty.
 */
const names: readonly TextKey[] = [
  'city_barracks1',
  'city_barracks2',
  'city_barracks3',
  'city_barracks4',
  'city_barracks5',
  'city_barracks6',
  'city_barracks7',
];

/** An art that the soldiers train, and the troops that its next step takes. */
export class CityTrainingSkillItemRender extends viewOf(
  dialog(
    'CityTrainingSkillItemRender',
    { width: 576, height: 74 },
    ground('row'),
    heading('Name', { x: columns.name, centerY: 0, fontSize: 22 }),
    paperText('Quality', { x: columns.quality, centerY: 0, fontSize: 20 }),
    paperText('Explain', { x: columns.explain, centerY: 0, fontSize: 20 }),
    paperText('Consume', { x: columns.consume, centerY: 0, fontSize: 20 }),
    pictureButton('Upgrade', 'adds', { right: 10, centerY: 0, width: 56, height: 56 }),
  ),
) {
  declare Data: ArtsInfo;
  #guard = new TapGuard();

  override initEvent(): void {
    this.Upgrade.addEventListener('click', this, this.train);
  }

  /**
   * Looked up anew at each use, so it follows Data when that changes. Art 3 at step 12 is found
   * under "3_12".
   */
  get #row() {
    return DataManager.getJsonItem('JsonCityTrainingSkill', `${this.Data.artsId}_${this.Data.stepNum}`);
  }
  /**
   * The price is the third part of cons and the resource the second: "4,7,50" means 50 of resource
   * 7.
   */
  get #price(): number {
    return Number(this.#row?.cons.split(',')[2] ?? 0);
  }
  get #canPay(): boolean {
    return Number(DataManager.userValue.soldier_num) >= this.#price;
  }

  override commitData(): void {
    const row = this.#row;
    if (!row) return;
    const { artsId, stepNum, maxStep, attr } = this.Data;
    const name = names[artsId - 1];
    this.Name.text = name ? text(name) : '';
    this.Quality.text = StringHelper.unicodeDecode(row.name);
    this.Name.color = this.Quality.color = qualityColor(row.quality, 'paper');
    // An art without attributes gives an empty text, which || replaces and ?? would let through.
    this.Explain.text = attributesText(attr ?? '', { between: '：' }) || text('city_none');
    const resource = DataManager.getJsonItem('JsonResBase', row.cons.split(',')[1] ?? 0);
    // A maxStep of 0 doesn't count as the end; otherwise an art with 0 of 0 steps would pass for
    // finished.
    const isHighest = maxStep > 0 && stepNum >= maxStep;
    this.Consume.text = isHighest
      ? text('city_fulllevel')
      : `${StringHelper.unicodeDecode(resource?.name ?? '')}x${this.#price}`;
    this.Consume.color = colors.paper[isHighest || this.#canPay ? 'good' : 'bad'];
    this.Upgrade.visible = !isHighest;
  }

  /**
   * The button stays visible when troops are short, so that a tap can tell why nothing happens.
   * Such a tap doesn't reach the guard and so doesn't start the pause.
   */
  protected train(): void {
    if (!this.#canPay) LabelAlert.Show(text('city_nonetroops'));
    else if (this.#guard.pass(PAUSE)) cityModel()?.doGetTrainingInfoUpgrade(this.Data.artsId);
  }
}
