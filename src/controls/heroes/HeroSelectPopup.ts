import type { HeroInfo } from '#data/messages/hero';
import type { HeroSelectData } from '#data/selection';
import { viewOf } from '#engine/View';
import { speaker } from '#framework/speaker';
import { DataManager } from '#managers/DataManager';
import { GuidePopup } from '../GuidePopup';
import { filterHeroes, takenIds, type Asked, type HeroFilter } from './filters';
import { entryOf, heroPicker, noblestFirst, ownHeroes, pickerLayout, raceTabs } from './heroPicker';

interface Question extends Asked {
  title: string;
  button: string;
  done: (hero?: HeroInfo) => unknown;
}

/** Steps of the tutorial that end when the picker shows a hero, when one is tapped, and when it closes. */
const guided = { shown: [10203, 10503, 10802], tapped: [10204, 10803], closed: [10205, 10505, 10804] };

/** Lets the player choose one of the heroes that `HeroFilter`s leave. */
export class HeroSelectPopup extends heroPicker(viewOf(pickerLayout('HeroSelectPopup', 142, raceTabs)), {
  closing: false,
}) {
  /**
   * The handler gets the hero, or nothing when the player chose none. `heroId` is the hero for whom another one is looked
   * for, the last two name the hero who is to be replaced.
   */
  static Show = <Caller>(
    caller: Caller,
    handler: (this: Caller, hero?: HeroInfo) => unknown,
    filterArr: readonly HeroFilter[] = [],
    title = '',
    btnLabel = '',
    heroId = 0,
    upSameId = 0,
    upSamePid = 0,
  ) =>
    HeroSelectPopup.open({
      filters: filterArr,
      title,
      button: btnLabel,
      heroId,
      upSameId,
      upSamePid,
      done: (hero) => handler.call(caller, hero),
    });
  declare Data: Question;

  override commitData(): void {
    this.showCaptions(this.Data.title, this.Data.button);
  }

  override close(): void {
    super.close();
    this.Data.done();
  }

  override hide(): void {
    goOn(guided.closed);
    super.hide();
  }

  override offer(race: number): HeroSelectData[] {
    return filterHeroes(ownHeroes(race), this.Data).toSorted(noblestFirst).map(entryOf);
  }

  override choose(entry: HeroSelectData): void {
    // Showing the hero may end one step and begin the next, which wants a tap of its own.
    const step = DataManager.userValue.step_point;
    super.choose(entry);
    goOn(guided.tapped, step);
  }

  override showDetails(entry: HeroSelectData | undefined): void {
    goOn(guided.shown);
    super.showDetails(entry);
  }

  override confirm(): void {
    const hero = this.shown?.heroInfo;
    if (!hero) return;
    if (takenIds(this.Data).includes(hero.heroValue!.id)) {
      speaker.toast(DataManager.GetLanguage('common_jzdwhero'));
      return;
    }
    this.hide();
    this.Data.done(hero);
  }
}

function goOn(steps: readonly number[], step = DataManager.userValue.step_point): void {
  if (steps.includes(step)) GuidePopup.instance.onDelayGuide();
}
