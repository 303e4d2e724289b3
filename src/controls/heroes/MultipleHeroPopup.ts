/*
 * Lets the player pick several heroes and hands them to a handler. Show packs its arguments into
 * one Question, which offer uses to decide who appears in the list and showHeroes to decide who is
 * selected at first. After that choose keeps #chosen and the marks on the cells in step, until
 * confirm passes the chosen heroes to done. The last entry of the list has no hero; choosing it
 * leads to ways of getting more.
 */
import { ResourceValue } from '#data/messages/common';
import type { HeroInfo } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import { HeroSelectData } from '#data/selection';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { ColorHelper } from '#helpers/ColorHelper';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { colors, softText } from '../kit';
import { DropForwardAlert } from '../sources/DropForwardAlert';
import { HeroCell } from './HeroCell';
import { entryOf, heroPicker, pickerLayout, strongestFirst } from './heroPicker';

/** What `race` can stand for besides a race: heroes of one quality, copies of one hero, or anybody. */
const QUALITY = -3;
const COPIES = -2;
const ANYBODY = -1;

/**
 * Heroes above this count as this quality when they are matched, and no source is offered for a
 * quality above it.
 */
const HIGHEST_QUALITY = 7;

/**
 * What Show was asked for, kept as the popup's data while it is open.
 */
interface Question {
  title: string;
  /**
   * Decides who fits only if race is QUALITY, but also says which heroes the way to more leads to.
   */
  quality: number;
  /**
   * The most heroes that can be chosen at once.
   */
  count: number;
  /** Those who are chosen already. */
  pids: readonly number[];
  /**
   * One of the negative constants above, or else a value to compare with race_new in JsonHero.
   */
  race: number;
  /**
   * Read only if race is COPIES.
   */
  heroId: number;
  /** Those who may not be chosen. */
  excluded: readonly number[];
  /**
   * This hero is never offered, whatever race says.
   */
  heroPid: number;
  done: (heroes: readonly HeroInfo[]) => void;
}

/** A hero, or the way to get more of them. */
class MultipleHerosRender extends HeroCell {
  declare Data: HeroSelectData;

  /**
   * The entry without a hero is first drawn as an empty cell and then gets its own two texts.
   */
  override commitData(): void {
    const { heroInfo, selected } = this.Data;
    this.drawHero(heroInfo?.heroValue, selected);
    if (heroInfo) return;
    this.write('点击获取', colors.ink.title);
    this.Relive.text = '更多武将';
  }
}

/** Lets the player choose heroes who will be used up for another one. */
export class MultipleHeroPopup extends heroPicker(
  viewOf(pickerLayout('MultipleHeroPopup', 120, softText('Chosen', { centerX: 0, top: 84 }))),
) {
  /** The handler gets the numbers of the heroes and the ids of their kinds, both in the order of choosing. */
  static Show = <Caller, Parameter = undefined>(
    caller: Caller,
    handler: (this: Caller, pids: number[], num: number, parameter: Parameter, ids: number[]) => unknown,
    title = '',
    eq = 0,
    num = 0,
    pids: readonly number[] = [],
    race = QUALITY,
    heroId = 0,
    parameter?: Parameter,
    clearPids: readonly number[] = [],
    setHeroPid = 0,
  ) =>
    MultipleHeroPopup.open({
      title,
      quality: eq,
      count: num,
      pids,
      race,
      heroId,
      excluded: clearPids,
      heroPid: setHeroPid,
      // The num handed back is the number asked for, not the number chosen: with 3 asked for and 2
      // chosen, the handler gets two pids and a num of 3.
      done(heroes) {
        const values = heroes.map(({ heroValue }) => heroValue!);
        handler.call(
          caller,
          values.map(({ pid }) => pid),
          num,
          parameter as Parameter,
          values.map(({ id }) => id),
        );
      },
    });
  declare Data: Question;
  /** In the order of choosing. */
  #chosen: HeroSelectData[] = [];

  override initUI(): void {
    this.ListHero.itemRender = MultipleHerosRender;
  }

  override commitData(): void {
    this.showCaptions(this.Data.title, '');
  }

  /**
   * Leaves out the fighters of the current team as well. The entry without a hero is added after
   * sorting, so it comes last, and it is there even if nobody fits.
   */
  override offer(): HeroSelectData[] {
    const up = pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.upHerosPid);
    const heroes = DataManager.getMaterialHeroes().filter(
      (hero) => ![this.Data.heroPid, ...up].includes(hero.heroValue!.pid) && this.#fits(hero),
    );
    return [...heroes.toSorted(strongestFirst).map(entryOf), new HeroSelectData()];
  }

  /**
   * If quality 7 is asked for, a hero of quality 9 fits, since the smaller of 9 and 7 is 7. Copies
   * are compared by figure, so heroes with different ids can match. A hero without a row in
   * JsonHero belongs to no race.
   */
  #fits({ heroValue }: HeroInfo): boolean {
    const { race, quality, heroId, excluded } = this.Data;
    const hero = heroValue!;
    if (race === QUALITY) return Math.min(hero.quality, HIGHEST_QUALITY) === quality;
    if (excluded.includes(hero.pid)) return false;
    if (race === COPIES) return DataManager.getHeroFigure(hero.id) === DataManager.getHeroFigure(heroId);
    return race === ANYBODY || DataManager.getJsonItem('JsonHero', hero.id)?.race_new === race;
  }

  /**
   * Starts with those of the given pids who are still offered, or with the first hero of the list
   * if no pids were given. The entry without a hero is filtered out first, so it can never be
   * among the chosen.
   */
  override showHeroes(entries: readonly HeroSelectData[]): void {
    const heroes = entries.filter(({ heroInfo }) => heroInfo);
    const { pids } = this.Data;
    this.#chosen = pids.length
      ? heroes.filter(({ heroInfo }) => pids.includes(heroInfo!.heroValue!.pid))
      : heroes.slice(0, 1);
    super.showHeroes(entries, this.#chosen);
    this.#showCount();
  }

  /**
   * A tap on a chosen hero takes it out again. When the number is full, the one chosen first makes
   * room: with A and B chosen out of 2, a tap on C leaves B and C.
   */
  override choose(entry: HeroSelectData): void {
    if (!entry.heroInfo) {
      this.#findMore();
      return;
    }
    if (entry.selected) {
      this.#drop(entry);
    } else {
      if (this.#chosen.length >= this.Data.count) this.#drop(this.#chosen[0]);
      this.#chosen.push(entry);
      this.mark(entry, true);
      this.showDetails(entry);
    }
    this.#showCount();
  }

  override confirm(): void {
    this.hide();
    // Each entry here has a hero, because showHeroes and choose both keep out the one without. If
    // nobody is chosen, the handler gets empty lists.
    this.Data.done(this.#chosen.map(({ heroInfo }) => heroInfo!));
  }

  /**
   * Takes the entry out of #chosen and unmarks its cell together, so that the count and the marks
   * agree. Entries are compared as objects, not by pid.
   */
  #drop(entry: HeroSelectData | undefined): void {
    if (!entry) return;
    this.#chosen = this.#chosen.filter((other) => other !== entry);
    this.mark(entry, false);
  }

  /**
   * Quality 7 still opens the list of sources, while 8 only brings a toast.
   */
  #findMore(): void {
    const { quality } = this.Data;
    if (quality > HIGHEST_QUALITY)
      speaker.toast(text('common_herononum', ColorHelper.GetQualityName(quality)));
    else DropForwardAlert.Show(new ResourceValue({ bid: ResourceType.HeroBid, id: quality }));
  }

  #showCount(): void {
    this.Chosen.text = text('common_yxwj', this.#chosen.length, this.Data.count);
  }
}
