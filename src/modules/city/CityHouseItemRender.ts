/*
 * Draws one house as a row with three faces: locked by the player's level, ready to upgrade, or
 * counting down an upgrade. `commitData` picks the face from the house record, the player's
 * values, the government level in the city model and the next upgrade step. The buttons do not
 * send requests themselves but open popups, and `upgrade` first checks the conditions again.
 */
import { countdownLabel } from '#controls/Countdown';
import {
  colors,
  ground,
  heading,
  mainButton,
  numberText,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { Building } from '#data/buildings';
import type { HouseInfo } from '#data/messages/modules/city';
import { box, caption, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { isBuilding, stepFrom } from './activity';
import { cityModel } from './CityModel';
import { CityAccelerateTipsPopup } from './upgrades/CityAccelerateTipsPopup';
import { CityUpgradeTipsPopup } from './upgrades/CityUpgradeTipsPopup';

const centred = { left: 4, right: 4, align: 'center' } as const;

/** One of the houses: what it brings, and what can be done with it now. */
export class CityHouseItemRender extends viewOf(
  dialog(
    'CityHouseItemRender',
    { width: 137, height: 156 },
    ground('row'),
    heading('Name', { left: 10, top: 8, fontSize: 22 }),
    softText('Level', { right: 10, top: 10 }),
    paperText('Condition', {
      ...centred,
      color: colors.paper.bad,
      top: 70,
      wrap: true,
      fontSize: 20,
      leading: 4,
    }),
    box(
      'UpgradeFrame',
      { left: 0, right: 0, top: 36, bottom: 0 },
      softText('Yield', { ...centred, top: 0, fontSize: 18 }),
      paperText('Price', { ...centred, top: 27, fontSize: 18 }),
      paperText('Limit', { ...centred, color: colors.paper.bad, top: 58, fontSize: 20, wrap: true }),
      mainButton('Upgrade', caption('city_upgrade'), { centerX: 0, bottom: 8, width: 121, height: 50 }),
    ),
    box(
      'TimeFrame',
      { left: 0, right: 0, top: 62, bottom: 0 },
      numberText('Time', { ...centred, top: 0, fontSize: 20 }),
      plainButton('Accelerate', caption('city_accelerate'), {
        centerX: 0,
        bottom: 8,
        width: 121,
        height: 50,
      }),
    ),
  ),
) {
  declare Data: HouseInfo;
  /**
   * Field initialisers run after the base constructor, so `Time` has to be built there already.
   */
  #left = countdownLabel(this.Time);

  override initEvent(): void {
    this.Upgrade.addEventListener('click', this, this.upgrade);
    this.Accelerate.addEventListener('click', this, this.accelerate);
  }

  get #step() {
    // The key joins house and level, so house 2 at level 5 looks up "2_5". No step for it is taken
    // to mean the highest level.
    return stepFrom(Building.houses, `${this.Data.houseType}_${this.Data.level}`);
  }

  override commitData(): void {
    const { houseType, level, upgradeTime } = this.Data;
    const step = this.#step;
    // Without a further step the required level falls back to 0, so a finished house counts as
    // open and can show its full level.
    const isOpen = DataManager.userValue.level >= (step?.role ?? 0);
    // A government not yet told of counts as level 0, so the house stays limited until that answer
    // is there.
    const isLimited = (cityModel()?.government?.level ?? 0) < (step?.main ?? 0);
    const isBusy = isOpen && upgradeTime > 0;
    this.Name.text = text('city_house') + String(houseType);
    this.Level.text = `${level}${text('city_levellabel')}`;
    this.Condition.text = isOpen || !step ? '' : text('city_levelopen', rankOf(step.role), step.role);
    this.UpgradeFrame.visible = isOpen && !isBusy;
    this.Upgrade.visible = step !== undefined && !isLimited;
    // The missing step is handled first, because the other texts read from it.
    this.Limit.text = !step
      ? text('city_fulllevel')
      : isLimited
        ? text('city_governmentlevel', step.main)
        : '';
    // A visible button implies a step, which is what makes the `!` hold. The time is divided by 60
    // and rounded up, so a `cd` of 90 shows as 2.
    this.Price.text = this.Upgrade.visible
      ? text('city_houseprice', step!.cost, Math.ceil(step!.cd / 60))
      : '';
    // Having exactly the cost is enough; the colour turns bad below it.
    this.Price.color =
      colors.paper[Number(DataManager.userValue.morale) < (step?.cost ?? 0) ? 'bad' : 'text'];
    const reward = DataManager.getJsonItem('JsonCityHouse', `${houseType}_${level}`)?.reward ?? '';
    // The yield is the third part of the comma-separated reward. An empty reward has no third part
    // and shows 0.
    this.Yield.text = `${text('city_foodyield')}${reward.split(',')[2] ?? 0}/${text('city_minute')}`;
    this.TimeFrame.visible = isBusy;
    // The model stamps each house with its arrival, and `secondsLeft` works from that stamp. The
    // other branch stops the countdown, so that it does not run on when this row gets an idle
    // house.
    if (isBusy) this.#left.start(secondsLeft(this.Data, upgradeTime));
    else this.#left.stop();
  }

  protected upgrade(): void {
    const step = this.#step;
    if (!step) return;
    // Everything is read at the moment of the tap, since levels and running upgrades may have
    // changed after the last draw. The first condition that fails is the one told.
    const { level } = DataManager.userValue;
    const model = cityModel();
    if ((model?.government?.level ?? 0) < step.main)
      LabelAlert.Show(text('city_needgovernmentlevel', step.main));
    else if (level < step.role) LabelAlert.Show(text('city_needlevel', rankOf(step.role), step.role));
    else if (model && isBuilding(model)) LabelAlert.Show(text('city_meanwhileupgradetips'));
    else CityUpgradeTipsPopup.Show(Building.houses, step.cost, this.Data.houseType);
  }

  protected accelerate(): void {
    CityAccelerateTipsPopup.Show(Building.houses, this.Data.houseType);
  }
}

/** What a player of this level is called. */
export const rankOf = (level: number): string =>
  StringHelper.unicodeDecode(DataManager.getJsonItem('JsonHerosLevelup', level)?.name ?? '');
