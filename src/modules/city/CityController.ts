/*
 * Ties the city's model to its view. Answers stored by the model redraw the view, and `refresh`
 * sends the requests that lead to those answers. Entering and leaving the view go through
 * `returnPath`, which also supplies the tab to start with.
 */
import { Building } from '#data/buildings';
import { Controller } from '#framework/Controller';
import { returnPath } from '#helpers/returnPath';
import { GlobalModel } from '#managers/GlobalModel';
import { buildings, closedText } from './buildings';
import type { CityModel } from './CityModel';
import type { CityView } from './CityView';

export class CityController extends Controller<CityModel, CityView> {
  override initialize(): void {
    const { model, view } = this;
    view.addEventListener('added', this, this.onViewStart);
    view.addEventListener('removed', returnPath, returnPath.leave);
    // An event that is left out here causes no redraw by itself. `getBlacksmithUpgradeSuccess` can
    // be absent because the model then asks for the blacksmith again, and that answer is listed.
    // `as const` keeps the names literal, so they can be checked against the model's events.
    for (const event of [
      'getGovernmentSuccess',
      'getHouseSuccess',
      'getSupportSuccess',
      'getTrainingSuccess',
      'getTrainingInfoSuccess',
      'getTrainingInfoUpgradeSuccess',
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
      view.hear(model, event, view.invalidNow);
    // A new level may open more buildings.
    view.hear(GlobalModel.instance, 'playerLevelUp', this.refresh, this);
  }

  /** Each building shows what it is doing, so all that are open are asked. */
  override refresh(): void {
    const { model, view } = this;
    // Draws what is already known first; the answers to the requests below redraw it one by one.
    view.invalidNow();
    for (const building of buildings) {
      if (closedText(building)) continue;
      model.askFor(building.type);
      // These three keep a second record besides the one that `askFor` brings, so they need a
      // request more.
      if (building.type === Building.barracks) model.doGetTrainingInfo();
      if (building.type === Building.forge) model.doGetBlacksmithInfo();
      if (building.type === Building.sealWorkshop) model.doGetDrugstoreInfo();
    }
  }

  protected onViewStart(): void {
    this.view.onSelectTabbar(returnPath.arrive('City').tab);
    this.view.openPopup();
  }
}
