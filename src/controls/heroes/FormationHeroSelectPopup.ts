/*
 * Builds the hero picker for the line-up out of the player's own heroes of one race, with those
 * already in the line-up at the front. `Show` turns the caller's filters and handler into `Data`;
 * `offer` uses the filters to thin out the heroes outside the line-up, and `confirm` uses the same
 * data to refuse heroes that are taken. A hero that passes goes back through `Data.done`, without
 * a call to `hide`.
 */
import { caption } from '#engine/layout';
import type { HeroInfo } from '#data/messages/hero';
import type { HeroSelectData } from '#data/selection';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { softText } from '../kit';
import { type Asked, filterHeroes, HeroFilter, takenIds } from './filters';
import { entryOf, heroPicker, noblestFirst, ownHeroes, pickerLayout, raceTabs } from './heroPicker';

/** Heroes with fewer stars are not offered. */
const FEWEST_STARS = 2;

/** What makes no difference here. */
const ignored: readonly HeroFilter[] = [
  HeroFilter.SELECT_HERO_QUALITY_SIX,
  HeroFilter.FILTER_SUPPORTUP_HERO,
  HeroFilter.SELECT_UPPUS,
];

/** Offers the heroes of the line-up before all others, and stays open for the next choice. */
export class FormationHeroSelectPopup extends heroPicker(
  viewOf(
    pickerLayout(
      'FormationHeroSelectPopup',
      168,
      raceTabs,
      softText('TsDesc', { text: caption('formation_djwjjxpy'), centerX: 0, top: 138 }),
    ),
  ),
) {
  static Show = <Caller>(
    caller: Caller,
    handler: (this: Caller, hero: HeroInfo) => unknown,
    filterArr: readonly HeroFilter[] = [],
  ) =>
    FormationHeroSelectPopup.open({
      filters: filterArr.filter((code) => !ignored.includes(code)),
      // The handler runs with `caller` as its `this`, so a method can be passed without binding it
      // first.
      done: (hero) => handler.call(caller, hero),
    });
  declare Data: Asked & { done: (hero: HeroInfo) => unknown };

  override commitData(): void {
    this.showCaptions('', '');
  }

  /**
   * The two groups are sorted apart and then joined, so a hero of the line-up stays ahead of a
   * nobler one outside it. The caller's filters touch only the second group.
   */
  override offer(race: number): HeroSelectData[] {
    // This comes before the split, so a hero with 1 star is left out even if it stands in the
    // line-up.
    const heroes = ownHeroes(race).filter(({ heroValue }) => heroValue!.qualifications >= FEWEST_STARS);
    const pids = pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.upHerosPid);
    const isUp = ({ heroValue }: HeroInfo): boolean => pids.includes(heroValue!.pid);
    const others = filterHeroes(
      heroes.filter((hero) => !isUp(hero)),
      this.Data,
    );
    return [heroes.filter(isUp), others].flatMap((group) =>
      group.toSorted(noblestFirst).map((hero) => Object.assign(entryOf(hero), { IsScBool: isUp(hero) })),
    );
  }

  /**
   * The check goes by `id`, which is the kind of hero, and not by `pid`, so a second hero of a
   * taken kind is refused too.
   */
  override confirm(): void {
    const hero = this.shown?.heroInfo;
    if (!hero) return;
    if (takenIds(this.Data).includes(hero.heroValue!.id)) speaker.toast(text('common_jzdwhero'));
    else this.Data.done(hero);
  }
}
