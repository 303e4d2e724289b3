/*
 * Draws the town map, the panel or house list for the chosen building, and the strip with the
 * warehouse. A choice goes through onSelectTabbar, which asks the model for news of a newly chosen
 * building and calls commitData to redraw everything from the model. That redraw ends in
 * onUpradeTime, which sets the clock to the nearest end of any work. While it runs, the clock
 * redraws times and bars; when it runs out, #end asks for the new levels and commits again, which
 * sets the clock anew. What counts as work, as payable or as lacking is decided in activity.ts.
 */
import { Countdown } from '#controls/Countdown';
import { flash } from '#controls/gear/celebrate';
import { goOnAt, GuidePopup } from '#controls/GuidePopup';
import {
  buttonLooks,
  colors,
  goldBar,
  ground,
  heading,
  mainButton,
  paperText,
  plainButton,
  softText,
} from '#controls/kit';
import { LabelAlert } from '#controls/LabelAlert';
import { pulse } from '#controls/pulse';
import { moduleWindow, windowLayout } from '#controls/window';
import { Building } from '#data/buildings';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { ease } from '#engine/Ease';
import { effects } from '#engine/KeyAnimation';
import { box, caption, hbox, list } from '#engine/layout';
import { sound } from '#engine/Sound';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { secondsLeft } from '#helpers/arrivals';
import { ColorHelper } from '#helpers/ColorHelper';
import { numbered } from '#helpers/parts';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { GlobalModel } from '#managers/GlobalModel';
import { canRise, canTrain, isBuilding, isReady, lackFor, type Step, stepFrom, worksIn } from './activity';
import { buildings, type BuildingRow, closedText } from './buildings';
import { CityHouseItemRender, rankOf } from './CityHouseItemRender';
import type { CityModel } from './CityModel';
import { MaterialRender } from './MaterialRender';
import { CHIMNEY, plotOf, type Site, sites, townMap } from './sites';
import { CityAccelerateTipsPopup } from './upgrades/CityAccelerateTipsPopup';
import { CityUpgradeTipsPopup } from './upgrades/CityUpgradeTipsPopup';

// Registered while the module loads, since the view attaches it by name when it is created. A puff
// climbs 64 and drifts 18 to the right while it grows from 0.4 to 1.3. Its alpha is 0 at both
// ends, so it is not seen to appear or vanish abruptly.
effects.register('ChimneySmoke', {
  y: [
    [0, CHIMNEY.y],
    [180, CHIMNEY.y - 64],
  ],
  x: [
    [0, CHIMNEY.x],
    [180, CHIMNEY.x + 18],
  ],
  alpha: [
    [0, 0],
    [30, 0.85],
    [180, 0],
  ],
  scaleX: [
    [0, 0.4],
    [180, 1.3],
  ],
  scaleY: [
    [0, 0.4],
    [180, 1.3],
  ],
});

/**
 * Provisions and troops are plain numbers in the user's values, not items. These ids let
 * #drawWarehouse list them in the same form as the materials.
 */
const PROVISIONS = 99935;
const TROOPS = 99937;

/**
 * Building types count from 1 and tabs from 0.
 */
const HOUSES = Building.houses - 1;

/** The levels from which on a building looks like more. */
const looks = [1, 4, 8];

/** The player's city, seen from above. Below it stands what can be done with the building that is chosen. */
export class CityView extends moduleWindow(
  viewOf(
    windowLayout(
      'CityModule',
      { title: caption('city_city') },
      townMap(),
      box(
        'InformationFrame',
        { left: 16, right: 16, top: 482, height: 156 },
        ground('row'),
        heading('BuildName', { x: 18, top: 12, fontSize: 26 }),
        softText('BuildLevel', { x: 110, top: 17 }),
        softText('Information', { left: 18, right: 18, top: 50, wrap: true }),
        paperText('UpgradeConsume', { x: 18, top: 86, fontSize: 20 }),
        softText('Duration', { x: 18, top: 116, fontSize: 20 }),
        goldBar('UpgradeProgress', { x: 18, top: 118, width: 210 }),
        paperText('UpgradeProgressValue', { x: 18, top: 86 }),
        hbox(
          '',
          { right: 14, bottom: 12, gap: 10 },
          plainButton('CollegeShop', caption('city_buybook'), { width: 140, height: 58 }),
          plainButton('GetInto', caption('city_getinto'), { width: 140, height: 58 }),
          mainButton('Upgrade', caption('city_upgrade'), { width: 140, height: 58 }),
        ),
      ),
      box(
        'HouseFrame',
        { left: 16, right: 16, top: 482, height: 158 },
        list('HouseList', {
          left: 0,
          right: 0,
          top: 0,
          bottom: 0,
          repeatY: 1,
          vertical: false,
          gapX: 13,
          itemRender: CityHouseItemRender,
        }),
      ),
      box(
        '',
        { left: 16, right: 16, bottom: 16, height: 46 },
        softText('Warehouse', { text: caption('city_warehouse'), x: 8, centerY: 0 }),
        list('MaterialList', {
          left: 60,
          right: 4,
          top: 1,
          height: 44,
          repeatY: 1,
          vertical: false,
          gapX: 4,
          itemRender: MaterialRender,
        }),
        softText('NoneMaterial', { x: 70, centerY: 0 }),
      ),
    ),
  ),
) {
  declare model: CityModel;
  /**
   * The index in buildings of the chosen one, which is its type less 1. A closed building never
   * gets in here.
   */
  #tab = 0;
  /** Counts to the next end of whatever goes on in the city. */
  #clock = new Countdown(
    this,
    () => this.#drawWorks(),
    () => this.#end(),
  );
  #smoke = numbered<CityView, 'Smoke'>(this, 'Smoke', 1, 3).map((puff) =>
    effects.attach('ChimneySmoke', puff),
  );
  /**
   * What #drawSmoke was last told. The works are redrawn again and again while the clock runs, and
   * without this the puffs would start afresh with every redraw.
   */
  #isSmoking = false;
  /** Levels as they were last drawn, by the name of the building. */
  #levels = new Map<string, number>();

  /** The confirmation of an upgrade while it is open. */
  get cityUpgradeTipsPopup(): CityUpgradeTipsPopup | undefined {
    return CityUpgradeTipsPopup.current();
  }

  override initUI(): void {
    // The plate with the title hangs over the picture.
    for (const node of [this.Title.parent, this.BtnClose]) if (node) node.zOrder = 1;
  }

  override initEvent(): void {
    this.TabBar.selectHandler = (tab) => this.onSelectTabbar(tab);
    // The index in sites is handed on as the tab, so sites and buildings must keep the same order.
    sites.forEach((site, tab) =>
      this[`${site}Plate`].addEventListener('click', this, this.onSelectTabbar, [tab]),
    );
    this.Upgrade.addEventListener('click', this, this.upgrade);
    this.GetInto.addEventListener('click', this, this.enter);
    this.CollegeShop.addEventListener('click', this, this.shop);
    this.addEventListener('added', this, () => goOnAt(10501));
    // Provisions, troops and the player's level decide the red marks, the warehouse and the colour
    // of the price, so a change from elsewhere has to redraw the city.
    for (const change of ['UpdatePushResources', 'ForMationEvent'] as const)
      this.hear(GlobalModel.instance, change, this.invalidNow);
  }

  /** Turns to the building that the player was sent to, by its place in the list. */
  openPopup(): void {
    const { instance } = GlobalModel;
    const wanted = instance.gotoModuleType;
    // Cleared once it is read, or the next opening would jump to the same building again. The mark
    // for "nowhere" is -1 because 0 is a real tab.
    instance.gotoModuleType = -1;
    if (wanted >= 0) this.onSelectTabbar(wanted);
  }

  /** A building that is still closed tells so, and the one before stays chosen. */
  onSelectTabbar(tab: number): void {
    // A tab outside the list falls back to the first building.
    const chosen = buildings[tab] ?? buildings[0]!;
    const closed = closedText(chosen);
    if (closed) LabelAlert.Show(closed);
    else if (this.#tab !== chosen.type - 1) {
      this.#tab = chosen.type - 1;
      this.model.askFor(chosen.type);
    }
    // Shows #tab and not the tab that was pressed: after a tap on a closed building the bar goes
    // back to the one still chosen.
    this.TabBar.show(this.#tab);
    this.#light();
    this.commitData();
  }

  /** Moves the light to the chosen building. */
  #light(): void {
    const { x, y } = plotOf(this.#building.node);
    // A tween that still runs would go on writing over the new place. The values set next are the
    // end of the movement, as Tween.from runs from the given values to those that the node has at
    // the call.
    Tween.clear(this.Chosen);
    Object.assign(this.Chosen, { x, y, alpha: 1, scaleX: 1, scaleY: 1 });
    Tween.from(this.Chosen, { alpha: 0, scaleX: 0.6, scaleY: 0.6 }, 220, ease.backOut);
  }

  get #building(): BuildingRow {
    return buildings[this.#tab]!;
  }

  override commitData(): void {
    for (const building of buildings) this.#drawSite(building);
    // Houses have a level each, so they are noted one by one under a name with their number.
    // #drawSite leaves them out for that reason.
    for (const { houseType, level } of this.model.house?.houseInfo ?? [])
      this.#noteLevel('House', text('city_house') + String(houseType), level);
    this.#drawWarehouse();
    this.InformationFrame.visible = this.#tab !== HOUSES;
    this.HouseFrame.visible = this.#tab === HOUSES;
    if (this.#tab === HOUSES) this.#drawHouses();
    else this.#drawBuilding();
    // Has to come after #drawBuilding, which merely shows or hides the progress bar; its value and
    // text are filled in by #drawProgress at the end of the works.
    this.onUpradeTime();
  }

  /**
   * The parts of a site are found by putting its node name before Plate, Name, Red and so on, and
   * its picture by node name and look. Renaming a node therefore means renaming all of these. The
   * text in closed is both the flag and the message, and is empty for an open building.
   */
  #drawSite(building: BuildingRow): void {
    const { node, type, name } = building;
    const closed = closedText(building);
    const level = type === Building.houses ? undefined : this.model.levelOf(type)?.level;
    // Picks the last threshold that the level has reached. Level 5 passes 1 and 4 but not 8, which
    // gives index 1 and so look 2; level 8 gives look 3. An unknown level counts as 1.
    const look = building.levels
      ? looks.findLastIndex((from) => (this.#heightOf(building) ?? 1) >= from) + 1
      : 1;
    this[node].skin = `images/Town/${node}${look}.png`;
    this[node].filters = closed ? ColorHelper.GetGrayScaleFilter() : undefined;
    this[`${node}Plate`].alpha = closed ? 0.85 : 1;
    this[`${node}Name`].text = closed
      ? ''
      : `${text(name)}${level ? ` ${level}${text('city_levellabel')}` : ''}`;
    this[`${node}LimitTips`].text = closed;
    this[`${node}Red`].visible =
      isReady(building) || canRise(building, this.model) || canTrain(building, this.model);
    if (level) this.#noteLevel(node, text(name), level);
  }

  /** The houses are as high as the highest of them. */
  #heightOf({ type }: BuildingRow): number | undefined {
    if (type !== Building.houses) return this.model.levelOf(type)?.level;
    // The 1 keeps Math.max from returning -Infinity while no house is known. Houses of levels 2, 5
    // and 3 give 5.
    return Math.max(1, ...(this.model.house?.houseInfo.map(({ level }) => level) ?? []));
  }

  /** Celebrates a building that stands higher than when the player last looked at it. */
  #noteLevel(site: Site, name: string, level: number): void {
    // A level seen for the first time is compared with itself, so opening the city celebrates
    // nothing. If 3 was noted and 4 comes, the rise is shown once, because 4 is stored before the
    // comparison and the next redraw finds no difference.
    const known = this.#levels.get(name) ?? level;
    this.#levels.set(name, level);
    if (level <= known) return;
    LabelAlert.Show(text('city_risen', name, level));
    sound.playSound(GameConfig.getSoundPath('levelup'));
    flash([this[`${site}Plate`]]);
    const { y, above } = plotOf(site);
    Tween.clear(this[site]);
    // Puts the building at its resting place first, since an interrupted drop would otherwise
    // leave it hanging in between. It then falls in from 26 higher.
    Object.assign(this[site], { y: y - above, alpha: 1 });
    Tween.from(this[site], { y: y - above - 26, alpha: 0.2 }, 420, ease.backOut);
  }

  #drawWarehouse(): void {
    // Morale is the stock of provisions here: it is the number that upgrade costs are compared
    // with.
    const { morale, soldier_num: soldiers } = DataManager.userValue;
    const resources = [
      { bid: ResourceType.ResourceBid, id: PROVISIONS, num: Number(morale) },
      { bid: ResourceType.ResourceBid, id: TROOPS, num: Number(soldiers) },
    ].filter(({ num }) => num > 0);
    // Of the items that the player owns, the strip takes only those whose id stands in this table.
    const kept = new Set<number>(Object.values(DataManager.getJson('JsonCityMaterial')).map(({ id }) => id));
    const materials = DataManager.Directs.filter(({ itemId }) => kept.has(itemId)).map(({ itemId, num }) => ({
      bid: ResourceType.DirectBid,
      id: itemId,
      num,
    }));
    const all = [...resources, ...materials].map((value) => new ResourceValue(value));
    this.MaterialList.array = all;
    this.NoneMaterial.text = all.length ? '' : text('city_nonematerial');
  }

  #drawHouses(): void {
    const houses = this.model.house?.houseInfo ?? [];
    // Sorts a copy, so the order of the list in the model stays as it is.
    this.HouseList.array = houses.toSorted((one, other) => one.houseType - other.houseType);
  }

  #drawBuilding(): void {
    const { type, name, info, levels, enter, shop } = this.#building;
    const record = this.model.levelOf(type);
    const step = record && stepFrom(type, record.level);
    const isBusy = record !== undefined && record.upgradeTime > 0;
    this.BuildName.text = text(name);
    // The width depends on the text, so the name must be set before the level is placed beside it.
    this.BuildLevel.x = this.BuildName.x + this.BuildName.width + 14;
    this.BuildLevel.text = record ? `${text('city_level')}：${record.level}` : '';
    this.Information.text = text(info);
    this.GetInto.visible = enter !== undefined;
    this.CollegeShop.visible = shop !== undefined;
    // A missing step alone doesn't mean the top: it is also missing for a building without levels
    // or without a record yet. Only with both of these at hand does it mean that no higher level
    // exists.
    const isHighest = levels !== undefined && record !== undefined && !step;
    this.Upgrade.visible = levels !== undefined && !isHighest;
    Object.assign(this.GetInto, buttonLooks[levels ? 'plain' : 'main']);
    this.Upgrade.label = text(isBusy ? 'city_accelerate' : 'city_upgrade');

    const isIdle = step !== undefined && !isBusy;
    this.UpgradeConsume.text = isIdle ? `${text('city_upgradeneed')}：${text('city_food')}x${step.cost}` : '';
    // With a price of 200 and 150 provisions the line turns to the bad colour. A building that is
    // already rising shows no price at all.
    this.UpgradeConsume.color =
      colors.paper[isIdle && Number(DataManager.userValue.morale) < step.cost ? 'bad' : 'text'];
    const lack = isIdle ? this.#sayLack(step) : '';
    // A reason why the upgrade can't begin takes the place of its duration.
    const duration = isIdle ? lack || text('city_duration', StringHelper.formatTime1(step.cd)) : '';
    this.Duration.text = isHighest ? text('city_fulllevel') : duration;
    this.Duration.color = colors.paper[lack ? 'bad' : 'soft'];
    this.UpgradeProgress.visible = isBusy;
    this.UpgradeProgressValue.visible = isBusy;
  }

  /**
   * Names the first obstacle: the player's level, then the level of the hall, then busy builders.
   * It is asked only while the chosen building itself is idle, so "busy" means work on another
   * one.
   */
  #sayLack(step: Step): string {
    const lack = lackFor(step, this.model);
    if (lack === 'role') return text('city_needlevel', rankOf(step.role), step.role);
    if (lack) return text('city_governmentlevel', step.main);
    return isBuilding(this.model) ? text('city_busy') : '';
  }

  /** Shows what goes on in the buildings, and counts to its next end. */
  onUpradeTime(): void {
    const times = buildings.flatMap((building) => worksIn(building, this.model)).map(({ left }) => left);
    // Finished work is left out, or its 0 would always be the minimum and hide the ends still to
    // come. Times of 900, 400 and 0 give 400. With nothing left, Math.min returns Infinity, and
    // the clock is stopped after which the works are drawn once by hand.
    const next = Math.min(...times.filter((left) => left > 0));
    if (Number.isFinite(next)) this.#clock.start(next);
    else {
      this.#clock.stop();
      this.#drawWorks();
    }
  }

  #drawWorks(): void {
    for (const building of buildings) {
      const { node } = building;
      // Several jobs may run in one building; the plate tells of the one that ends first. Jobs of
      // 400 and 5000 seconds show 400.
      const [work] = worksIn(building, this.model)
        .filter(({ left }) => left > 0)
        .toSorted((one, other) => one.left - other.left);
      // Something ready to be fetched goes before work that still runs: the plate then says so and
      // hides time and bar, even if another station is busy.
      const isDone = isReady(building);
      this[`${node}Working`].visible = isDone || work !== undefined;
      this[`${node}ProgressTime`].text = isDone
        ? text('city_ready')
        : StringHelper.formatTime1(Math.ceil(work?.left ?? 0));
      this[`${node}ProgressTime`].top = work?.total && !isDone ? 3 : 7;
      this[`${node}ProgressTime`].color = colors.ink[isDone ? 'good' : 'number'];
      this[`${node}Progress`].visible = !isDone && work?.total !== undefined;
      // The share that is left, so the bar empties: 225 of 900 seconds give 0.25. Workshop jobs
      // carry no total and get no bar.
      this[`${node}Progress`].value = work?.total ? work.left / work.total : 0;
      this[`${node}Scaffold`].visible = building.levels !== undefined && work !== undefined;
      pulse(this[`${node}Working`], isDone);
      if (node === 'Blacksmith') this.#drawSmoke(work !== undefined);
    }
    this.#drawProgress();
  }

  /** The forge smokes while somebody works there. */
  #drawSmoke(isWorking: boolean): void {
    if (isWorking === this.#isSmoking) return;
    this.#isSmoking = isWorking;
    this.#smoke.forEach((rising, index) => {
      // The steps of 0, 60 and 120 split the effect's length of 180 into thirds, so the puffs
      // follow each other evenly.
      if (isWorking) rising.play(index * 60, true);
      else rising.stop();
    });
    for (const puff of numbered<CityView, 'Smoke'>(this, 'Smoke', 1, 3)) puff.visible = isWorking;
  }

  #drawProgress(): void {
    const record = this.model.levelOf(this.#building.type);
    if (!record || record.upgradeTime <= 0) return;
    const left = Math.ceil(secondsLeft(record, record.upgradeTime));
    // If the table gives no duration for this level, the time left stands in for it and the bar
    // stays full.
    const total = stepFrom(this.#building.type, record.level)?.cd ?? left;
    this.UpgradeProgress.value = left / total;
    this.UpgradeProgressValue.text = `${text('city_timeremaining')}：${StringHelper.formatTime1(left)}`;
  }

  /** Something is over. The server tells how high a building has become; workshops show what they have made. */
  #end(): void {
    const { model } = this;
    // Work with no time left is still listed until the model gets fresh data, which is how a
    // finished upgrade is recognised here.
    const risen = buildings.filter(
      (building) => building.levels && worksIn(building, model).some(({ left }) => left <= 0),
    );
    if (risen.length) model.doGetGovernment();
    // The hall is passed over because the government was asked for just above. The commit that
    // follows doesn't wait for the answers; it sets the clock to the next end.
    for (const { type } of risen) if (type !== Building.hall) model.askFor(type);
    this.commitData();
  }

  /**
   * The first obstacle that applies is told, and the confirmation opens when there is none. Want
   * of provisions is checked after a running upgrade, so a player who is short of them can still
   * hasten it.
   */
  protected upgrade(): void {
    const { type } = this.#building;
    const record = this.model.levelOf(type);
    const step = record && stepFrom(type, record.level);
    if (!step) return;
    const lack = lackFor(step, this.model);
    const isPoor = Number(DataManager.userValue.morale) < step.cost;
    // A lesson that can't go on would only be in the way.
    if (type === Building.hall && (lack || (isPoor && record.upgradeTime <= 0))) GuidePopup.Hide();
    if (lack === 'role') LabelAlert.Show(text('city_needlevel', rankOf(step.role), step.role));
    else if (lack) LabelAlert.Show(text('city_needgovernmentlevel', step.main));
    else if (record.upgradeTime > 0) CityAccelerateTipsPopup.Show(type);
    else if (isBuilding(this.model)) LabelAlert.Show(text('city_meanwhileupgradetips'));
    else if (isPoor) LabelAlert.Show(text('city_notfood'));
    else CityUpgradeTipsPopup.Show(type, step.cost);
  }

  protected enter(): void {
    this.#building.enter?.();
  }

  protected shop(): void {
    this.#building.shop?.();
  }
}
