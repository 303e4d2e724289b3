/*
 * Asks the player for one hero and hands it to the caller as a list with a single entry, or hands
 * over nothing when the popup is closed. `Show` opens it only if `canFight` agrees, and wraps the
 * caller's handler into `Data.done`. From there `choose` marks the tapped entry, and either
 * `confirm` or `close` answers through `done`.
 */
import type { HeroSelectData } from '#data/selection';
import { sound } from '#engine/Sound';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import { UICustomEffect } from '#managers/UICustomEffect';
import { canFight } from '../HeroFightSelectPopup';
import { HeroCell } from './HeroCell';
import { entryOf, heroPicker, ownHeroes, pickerLayout, raceTabs, strongestFirst } from './heroPicker';

interface Question {
  title: string;
  button: string;
  done: (heroes?: HeroSelectData[]) => unknown;
}

/** A hero with the side that it belongs to. */
class HeroFightSelectItemRender extends HeroCell {
  declare Data: HeroSelectData;

  /**
   * `drawHero` has to run first: it fills `Race` and `Relive` with role and rank, which are then
   * replaced by the race and the level.
   */
  override commitData(): void {
    const hero = this.Data.heroInfo?.heroValue;
    this.drawHero(hero, this.Data.selected);
    const race = DataManager.getJsonItem('JsonHero', hero?.id ?? 0)?.race_new;
    this.Race.text = DataManager.findLanguage(`restraint_race${race}`) ?? '';
    this.Relive.text = `${hero?.level}级`;
  }
}

/** Lets the player send one hero into a fight. */
export class HeroFightOnceSelectPopup extends heroPicker(
  viewOf(pickerLayout('HeroFightOnceSelectPopup', 142, raceTabs)),
  { closing: UICustomEffect.scaleCloseEffect },
) {
  /** The handler gets the hero in a list, or nothing when the player chose none. Without a popup no fight can begin. */
  static Show<Caller, Parameter = undefined>(
    _layer: unknown,
    caller: Caller,
    handler: (this: Caller, heroes?: HeroSelectData[], parameter?: Parameter) => unknown,
    _filterArr?: unknown,
    title = '',
    btnLabel = '',
    parameter?: Parameter,
  ): HeroFightOnceSelectPopup | undefined {
    if (!canFight()) return undefined;
    return HeroFightOnceSelectPopup.open({
      title,
      button: btnLabel || DataManager.GetLanguage('common_gofightlabel'),
      // When the player chose none, the handler is called without arguments, so `parameter` is
      // missing as well.
      done: (heroes) => (heroes ? handler.call(caller, heroes, parameter) : handler.call(caller)),
    });
  }
  declare Data: Question;

  override initUI(): void {
    this.ListHero.itemRender = HeroFightSelectItemRender;
  }

  override commitData(): void {
    this.showCaptions(this.Data.title, this.Data.button);
  }

  /**
   * Closing counts as an answer: `done` without heroes tells the caller that none was chosen.
   */
  override close(): void {
    super.close();
    this.Data.done();
  }

  override offer(race: number): HeroSelectData[] {
    return ownHeroes(race).toSorted(strongestFirst).map(entryOf);
  }

  /**
   * At most the latest entry carries position 1. The old mark is cleared before the new one is
   * set, so tapping the same hero twice leaves it at 1; the other way round it would end at 0.
   */
  override choose(entry: HeroSelectData): void {
    if (this.shown) this.shown.selectTeamPos = 0;
    entry.selectTeamPos = 1;
    super.choose(entry);
  }

  /** The button stays, to say what is missing. */
  override showDetails(entry: HeroSelectData | undefined): void {
    super.showDetails(entry);
    // Set last, so that it holds whatever the base method does with `Bottom`.
    this.Bottom.visible = true;
  }

  override confirm(): void {
    if (!this.shown) {
      speaker.toast(DataManager.GetLanguage('common_nofightherouptips'));
      return;
    }
    // `hide` and not `close`, because `close` calls `done` with nothing and the handler would run
    // twice for one choice.
    this.hide();
    this.Data.done([this.shown]);
    sound.playSound(GameConfig.getSoundPath('battle_buttom'));
  }
}
