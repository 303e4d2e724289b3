/*
 * Draws one place of the support platform as a cell of a list, in one of three states: taken by a
 * hero, free or locked. commitData works out the state from Data and shows the frame that belongs
 * to it. Taps in that frame send a request to the city model, open the popup of the hero or open a
 * choice of heroes. The cell doesn't change its own data, so a hero who comes or goes is seen once
 * new data is handed to it.
 */
import { RoleAnimItemRender } from '#controls/figures/RoleAnimItemRender';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import { HeroFilter } from '#controls/heroes/filters';
import { fit } from '#controls/items/itemCell';
import { colors, inkButton, inkText, kit, outline, qualityColor, qualitySkin, starRow } from '#controls/kit';
import { showPopup } from '#controls/popups';
import { Stationing } from '#data/buildings';
import { ResourceValue } from '#data/messages/common';
import type { HeroInfo } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { GoodsData } from '#data/selection';
import { box, caption, dialog, image, view } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { cityModel } from '../CityModel';
import type { CitySupportData } from './CitySupportData';

const WIDTH = 172;
/**
 * Pins a part to all four edges of what holds it. The coloured frame and the three state boxes lie
 * over each other this way, which is why commitData shows no more than one of the boxes.
 */
const all = { left: 0, right: 0, top: 0, bottom: 0 } as const;

/** A place on the platform: the banner of its hero, room for one, or what opens it. */
export class CitySupportItemRender extends viewOf(
  dialog(
    'CitySupportItemRender',
    { width: WIDTH, height: 224 },
    image('ColorFrame', all),
    box(
      'Frame1',
      all,
      view('Hero', RoleAnimItemRender, { centerX: 0, top: 60 }),
      starRow(13, { centerX: 0, top: 9 }),
      inkText('Name', { centerX: 0, top: 128, bold: true, ...outline(4) }),
      inkText('LevelName', { centerX: 0, top: 153, fontSize: 18, ...outline(2) }),
      inkButton('Leave', caption('city_leave'), {
        centerX: 0,
        bottom: 7,
        width: 124,
        height: 38,
        labelSize: 20,
      }),
    ),
    box(
      'Frame2',
      all,
      box(
        'AddFrame',
        { ...all, tappable: true },
        image('', { skin: 'images/Controls/diban.png', centerX: 0, top: 112, width: 131, height: 64 }),
        image('Add', { skin: kit('adds'), centerX: 0, top: 74, width: 56, height: 56 }),
      ),
    ),
    box(
      'Frame3',
      all,
      image('', { skin: kit('lock'), centerX: 0, top: 66, width: 38, height: 43 }),
      inkText('Tips', {
        left: 12,
        right: 12,
        top: 124,
        fontSize: 20,
        align: 'center',
        wrap: true,
        color: colors.ink.soft,
      }),
    ),
  ),
) {
  declare Data: CitySupportData;

  override initEvent(): void {
    this.Leave.addEventListener('click', this, this.withdraw);
    this.Hero.addEventListener('click', this, this.showHero);
    this.AddFrame.addEventListener('click', this, this.choose);
  }

  override commitData(): void {
    const { heroPid, hallLevel, platformLevel } = this.Data;
    // placesOf sets at most one of the two levels, and neither for a taken place, so the sum is
    // above 0 just when the place is locked. Levels 0 and 5 give 5: the lock is shown, and the
    // button for adding a hero is not.
    const isLocked = hallLevel + platformLevel > 0;
    this.Frame1.visible = heroPid > 0;
    this.Frame2.visible = heroPid === 0 && !isLocked;
    this.Frame3.visible = isLocked;
    // Set back to the plain quality first, since a cell that is used again may still wear the
    // colour of the hero it drew before.
    this.ColorFrame.skin = qualitySkin('item_bg', 1);
    if (heroPid) this.#drawHero();
    // The hall goes first, and a hallLevel of 0 falls through to the platform. With hallLevel 0
    // and platformLevel 5 the tip names the platform and the level 5.
    const building = text(hallLevel ? 'city_government' : 'city_support') + text('city_level');
    this.Tips.text = isLocked ? `${building}\n${text('city_openlevel', hallLevel || platformLevel)}` : '';
  }

  /** Of a hero that the player's list lacks, only what the platform itself knows is told. */
  #drawHero(): void {
    // Without a record both row and rank are undefined. The cell then falls back to quality 1,
    // model 0 and an empty level name, while the hero's name still comes from Data.
    const hero = this.Data.heroInfo?.heroValue;
    const row = hero && DataManager.getJsonItem('JsonHero', hero.id);
    const rank = hero && DataManager.getJsonItem('JsonHerosLevelup', hero.level);
    const quality = row?.hero_quality ?? 1;
    this.ColorFrame.skin = qualitySkin('item_bg', quality);
    this.Hero.onRender(row?.model_id ?? 0, 0.72);
    this.Name.text = this.Data.heroName;
    this.Name.color = qualityColor(quality, 'ink');
    fit(this.Name, WIDTH - 16, [22, 16]);
    this.LevelName.text = rank ? StringHelper.unicodeDecode(rank.name) : '';
    this.LevelName.color = qualityColor(rank?.color ?? 1, 'ink');
    HeroHelper.SetHeroStar12(hero, this);
  }

  protected withdraw(): void {
    // The frames aren't switched here. The popup listens for the model's answer and fills its list
    // again, and that brings this cell its new state.
    cityModel()?.doGetSupportInfoArraying(Stationing.out, this.Data.place, this.Data.heroPid);
  }

  protected showHero(): void {
    const hero = this.Data.heroInfo?.heroValue;
    // The goods for the popup are made from the id and pid in the hero's record, so a tap on a
    // hero without one does nothing.
    if (!hero) return;
    const resourceValue = new ResourceValue({ bid: ResourceType.HeroBid, id: hero.id, tid: hero.pid });
    void showPopup('HeroShowPopup', Object.assign(new GoodsData(), { resourceValue }));
  }

  protected choose(): void {
    // The list may hand the cell another place while the player chooses.
    const { place } = this.Data;
    // Runs once the choice is made. It may be called without a hero, and a missing pid or one of 0
    // counts as none, so no request goes out then.
    const station = (hero?: HeroInfo): void => {
      const pid = hero?.heroValue?.pid;
      if (pid) cityModel()?.doGetSupportInfoArraying(Stationing.in, place, pid);
    };
    HeroSelectPopup.Show(this, station, [HeroFilter.FILTER_SUPPORTUP_HERO]);
  }
}
