/*
 * Shows one hero in full, or only a button for choosing one when there is no hero to show. Whoever
 * holds the card sets Data, and commitData redraws everything from it. A tap on the picture opens
 * the hero's details, while the button opens a selection whose result goes to the Formation model
 * as a request. The card itself changes only when it is given new Data.
 */
import { HeroFilter } from '#controls/heroes/filters';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import { ground, inkNumberText, inkText, kit, plainButton, qualityColor } from '#controls/kit';
import type { HeroInfo } from '#data/messages/hero';
import { FrameAnimation } from '#engine/FrameAnimation';
import { box, caption, dialog, each, hbox, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { HeroHelper } from '#helpers/HeroHelper';
import { StringHelper } from '#helpers/StringHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { ModuleManager } from '#managers/ModuleManager';
import { showHero } from './develop/heroRows';

const STARS = [1, 2, 3, 4, 5, 6, 7] as const;
/** Great heroes who have evolved so far stand in a light of their own. */
const lights: Partial<Record<number, string>> = { 32: 'sg_jinjietow', 100: 'sg_jinjiethree' };
/**
 * Quality and evolve level must both fit: quality 5 at level 32 is lit, quality 4 at 32 isn't, and
 * neither is quality 5 at 50, since the levels are looked up exactly.
 */
const LIT_QUALITY = 5;
const FRAME = 103;
/** All around the card. */
const LIGHT = { scale: 3, x: -75, y: -25 };

/** Who can fill a place: nobody of the team, no copy of them, and no figure that assists it. */
const FREE = [
  ...[HeroFilter.SELECT_THESAM_HERO, HeroFilter.FILTER_SAME_TEAM_HERO],
  ...[HeroFilter.SELECT_HERO_UPSAMEID, HeroFilter.SELECT_HERO_SAMEIDASSISTHERO],
];

/**
 * Made on the first call of getInstance and kept from then on, so all callers share its Data and
 * its light.
 */
let instance: FormationHeroView | undefined;

/** The hero in full, for the pages about one hero; each of them adds the one card there is. */
export class FormationHeroView extends viewOf(
  dialog(
    'FormationHeroView',
    { width: 300, height: 460 },
    box('Light', { left: 0, top: 0, width: 300, height: 400 }),
    image('HeroImg', { centerX: 0, top: 0 }),
    box('IsHeroClick', { left: 0, right: 0, top: 0, height: 400, tappable: true }),
    box('NameBg', { left: 0, right: 0, bottom: 0, height: 100 }, ground('plate_ink')),
    hbox(
      'StarBox',
      { centerX: 0, bottom: 66, height: 24 },
      each(STARS, (star) => image(`star${star}`, { width: 24, height: 24 })),
    ),
    hbox(
      '',
      { centerX: 0, bottom: 36, height: 30, gap: 8, align: 'middle' },
      image('ImgRace', { width: 26, height: 26 }),
      inkText('Race', { fontSize: 20 }),
      inkText('Name', { fontSize: 24, bold: true }),
      inkNumberText('Relive', { fontSize: 24 }),
    ),
    inkNumberText('Ability', { centerX: 0, bottom: 10 }),
    plainButton('BtnAddHero', caption('formation_upherolabel'), { centerX: 0, centerY: 0 }),
  ),
) {
  declare Data: HeroInfo | undefined;
  #glow = new FrameAnimation();

  static get getInstance(): FormationHeroView {
    return (instance ??= FormationHeroView.create<FormationHeroView>());
  }

  override initEvent(): void {
    this.BtnAddHero.addEventListener('click', this, this.choose);
    this.IsHeroClick.addEventListener('click', this, this.showHero);
  }

  override commitData(): void {
    const hero = this.Data?.heroValue;
    const row = hero && DataManager.getJsonItem('JsonHero', hero.id);
    const { HeroImg, NameBg, ImgRace, Race, Relive, StarBox, Name, Ability, BtnAddHero } = this;
    for (const part of [NameBg, ImgRace, Race, Relive, StarBox, Name, Ability])
      part.visible = row !== undefined;
    // The button also appears when the hero's id has no row in JsonHero, not just when Data is
    // empty.
    BtnAddHero.visible = row === undefined;
    HeroImg.skin = row ? GameConfig.getHeroBreandImagePath(row.model_id) : '';
    // Has to run before the return below: an empty card must also lose the light of the hero shown
    // before.
    this.#shine(hero && hero.quality >= LIT_QUALITY ? lights[row?.evolve_level ?? 0] : undefined);
    if (!hero || !row) return;
    Name.text = StringHelper.unicodeDecode(row.name);
    Name.color = qualityColor(hero.quality, 'ink');
    Relive.text = `+${hero.reliveLevel}`;
    Race.text = HeroHelper.getHeroRaceName(row.race_new) ?? '';
    // The cast only satisfies the type that kit expects; the skin's name still ends with the row's
    // real race number.
    ImgRace.skin = kit(`side_${row.race_new as 1}`);
    HeroHelper.SetHeroStar(hero, this);
    Ability.text = text('formation_battleNum', StringHelper.formatNumber(HeroHelper.GetAbilityNum(hero)));
  }

  protected choose(): void {
    const put = (hero?: HeroInfo): void => {
      const model = ModuleManager.getModelByName('Formation');
      // The index is read when the choice is made, not when the popup opens. It counts from 0, and
      // doHeroUp adds 1 for the server: index 2 asks for place 3.
      if (hero) model?.doHeroUp(model.curSelectHeroIndex, hero.heroValue!.pid);
    };
    HeroSelectPopup.Show(this, put, FREE, '', text('formation_upherolabel'));
  }

  protected showHero(): void {
    // Calls the imported showHero, not this method, so it doesn't recurse. Taps on an empty card
    // do nothing.
    if (this.Data?.heroValue) showHero(this.Data.heroValue);
  }

  #shine(light: string | undefined): void {
    // One animation object serves all heroes, so it is emptied and taken off the card before
    // another light is loaded.
    this.#glow.clear();
    this.#glow.removeSelf();
    if (!light) return;
    Object.assign(this.#glow, { interval: FRAME, ...LIGHT });
    // The rest of the card doesn't wait for the atlas. The light joins it once loading has
    // succeeded; otherwise the hero stands without one.
    void this.#glow.loadAtlas(GameConfig.getAnimationPath(light)).then((isThere) => {
      if (!isThere) return;
      this.Light.addChild(this.#glow);
      this.#glow.play();
    });
  }
}
