/*
 * Lets the player pick one hero of a quality and confirm the choice, which goes to whoever opened
 * the popup. `onOpened` settles the first quality, and `#offer` fills the picker for it and again
 * for each tab. Unlike a list that answers at a tap, it waits for `confirm`, which reads the hero
 * on show and compares `#quality` with the one asked for.
 */
import type { HeroValue } from '#data/messages/hero';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { entryOf, heroPicker, pickerLayout, strongestFirst } from '../heroes/heroPicker';
import { ANY, firstQuality, nameTabs, type Place, qualityOf, qualityTabs } from './qualityTabs';

interface Question {
  title: string;
  quality: number;
  places: readonly Place[];
  done: (hero: HeroValue) => unknown;
}

/** Lets the player choose a hero who will be fused with others of the same quality. */
export class SySelectHeroPopup extends heroPicker(
  viewOf(pickerLayout('SySelectHeroPopup', 142, qualityTabs(3))),
) {
  /** `isTab` is the quality of who was chosen before, or -1. */
  static Show = <Caller>(
    caller: Caller,
    handler: (this: Caller, hero: HeroValue, position: number) => unknown,
    title: string,
    position: number,
    isTab: number,
    pidArr: readonly Place[],
  ) =>
    SySelectHeroPopup.open({
      title,
      quality: isTab,
      places: pidArr,
      done: (hero) => handler.call(caller, hero, position),
    });
  declare Data: Question;
  #quality = 0;

  override initEvent(): void {
    super.initEvent();
    nameTabs(this.TabList);
    // The three tabs stand for the qualities 2, 3 and 4.
    this.TabList.selectHandler = (tab) => this.#offer(qualityOf(tab));
  }

  override commitData(): void {
    this.showCaptions(this.Data.title, '');
  }

  override onOpened(): void {
    // Every hero counts, also those that `#offer` leaves out, so the first list can be empty.
    const owned = DataManager.Heros.map(({ heroValue }) => heroValue!.quality);
    this.#offer(firstQuality(this.TabList, this.Data.quality, owned));
  }

  override confirm(): void {
    const hero = this.shown?.heroInfo?.heroValue;
    const { quality, done } = this.Data;
    // With no hero on show nothing happens, and the popup stays open.
    if (!hero) return;
    // After the first choice the others must match it: if 3 was asked, a hero from the tab of
    // quality 4 is refused.
    if (quality !== ANY && quality !== this.#quality) return speaker.toast(text('synthesis_heroyes'));
    done(hero);
    this.hide();
  }

  #offer(quality: number): void {
    this.#quality = quality;
    // Heroes already put in and those of the current team are not offered. Without a team only the
    // places count.
    const taken = [
      ...this.Data.places.map(({ pid }) => pid),
      ...pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.upHerosPid),
    ];
    const heroes = DataManager.getMaterialHeroes().filter(
      ({ heroValue }) => heroValue!.quality === quality && !taken.includes(heroValue!.pid),
    );
    this.showHeroes(heroes.toSorted(strongestFirst).map(entryOf));
  }
}
