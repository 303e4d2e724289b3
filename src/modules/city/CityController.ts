import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { buildings, closedText } from './buildings';
import type { CityModel } from './CityModel';
import type { CityView } from './CityView';
import { CityTrainingGroundPopup } from './formations/CityTrainingGroundPopup';
import { CitySupportPopup } from './platform/CitySupportPopup';
import { CityBlacksmithPopup } from './workshop/CityBlacksmithPopup';
import { CityDrugstorePopup } from './workshop/CityDrugstorePopup';

/** Those that ask for more than the buildings tell. */
const openPopups = () => [
  CityBlacksmithPopup.current(),
  CityDrugstorePopup.current(),
  CitySupportPopup.current(),
  CityTrainingGroundPopup.current(),
];

export class CityController extends Controller<CityModel, CityView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', returnPath, returnPath.leave);
    for (const event of [
      'getGovernmentSuccess',
      'getHouseSuccess',
      'getSupportSuccess',
      'getTrainingSuccess',
      'getTrainingGroundSuccess',
      'getUpgradeBuildSuccess',
      'getQuickUpgradeBuildSuccess',
      'getBlacksmithSuccess',
      'getBlacksmithInfoSuccess',
      'getBlacksmithMakeSuccess',
      'getDrugstoreSuccess',
      'getDrugstoreInfoSuccess',
      'getDrugstoreMakeSuccess',
    ] as const)
      model.addEventListener(event, view, view.invalidNow);
  }

  /** Each building shows what it is doing, so all that are open are asked. */
  override refresh(): void {
    const { model } = this;
    this.view.openPopup();
    this.view.invalidNow();
    for (const building of buildings) if (!closedText(building)) model.askFor(building.type);
    for (const popup of openPopups()) popup?.refresh();
  }

  protected onViewStart(): void {
    this.view.onSelectTabbar(returnPath.arrive('City').tab);
  }
}
