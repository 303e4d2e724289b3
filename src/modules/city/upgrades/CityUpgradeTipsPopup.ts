/*
 * Asks whether the cost of an upgrade shall be paid, and requests the upgrade on a yes. Show words
 * the question and hands it to ConfirmPopup together with upgrade, whose result decides whether
 * the popup closes.
 */
import { goOnAt } from '#controls/GuidePopup';
import { LabelAlert } from '#controls/LabelAlert';
import { Building } from '#data/buildings';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { cityModel } from '../CityModel';
import { ConfirmPopup } from './ConfirmPopup';

/** Starts the upgrade of a building; `house` tells which one of the houses. */
export class CityUpgradeTipsPopup extends ConfirmPopup {
  static Show(building: number, cost: number, house = 0): CityUpgradeTipsPopup {
    return CityUpgradeTipsPopup.open({
      title: text(building === Building.houses ? 'city_houseupgrade' : 'city_buildupgrade'),
      text: text('city_ifupgrade', cost),
      act: () => upgrade(building, cost, house),
    });
  }

  override initEvent(): void {
    super.initEvent();
    this.addEventListener('added', this, () => goOnAt(10502));
  }
}

function upgrade(building: number, cost: number, house: number): boolean {
  goOnAt(10503);
  // A cost that takes all there is can still be paid: 100 owned at a cost of 100 goes on. Nothing
  // is subtracted here; the client just sends the request.
  if (Number(DataManager.userValue.morale) < cost) {
    LabelAlert.Show(text('city_notfood'));
    return false;
  }
  cityModel()?.doGetUpgradeBuild(building, house);
  return true;
}
