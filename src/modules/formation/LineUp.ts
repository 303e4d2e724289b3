import { ableToJoin } from '#controls/heroes/filters';
import { HeroSelectPopup } from '#controls/heroes/HeroSelectPopup';
import { onPick } from '#controls/lists';
import { HeroState } from '#data/HeroState';
import type { HeroInfo } from '#data/messages/hero';
import type { HeroUpData } from '#data/teams';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { FormationHeadItemRender } from './FormationHeadItemRender';
import type { FormationView } from './FormationView';

/** The places of the team: a tap chooses a hero, fills an empty place or exchanges the chosen hero. */
export class LineUp {
  #view: FormationView;

  constructor(view: FormationView) {
    this.#view = view;
    view.ListHead.itemRender = FormationHeadItemRender;
    onPick(view.ListHead, this, this.tap);
  }

  /** The place whose hero is looked at. */
  get chosen(): HeroUpData | undefined {
    return DataManager.upHeros?.[this.#view.model.curSelectHeroIndex];
  }

  /** Tells whose place is to be looked at: the one that was chosen last, as long as somebody stands there. */
  fill(): number {
    const places = DataManager.upHeros ?? [];
    this.#view.ListHead.array = places;
    return this.chosen?.heroInfo
      ? this.#view.model.curSelectHeroIndex
      : places.findIndex(({ heroInfo }) => heroInfo);
  }
  draw(): void {
    this.#view.ListHead.refresh();
  }

  /** Tells whether there is a hero to look at. */
  choose(index: number): boolean {
    const places = DataManager.upHeros;
    if (!places?.[index]?.heroInfo) return false;
    this.#view.model.curSelectHeroIndex = index;
    for (const place of places) place.selected = place === places[index];
    this.draw();
    return true;
  }

  /** Offers heroes who could take the chosen one's place. The player's own never leaves the team. */
  replace(): void {
    const place = this.chosen;
    const { id = 0, pid = 0 } = place?.heroInfo?.heroValue ?? {};
    if (pid === DataManager.userValue.hpid) return speaker.toast(text('formation_leader'));
    if (place) this.#offer(place, id, pid);
  }

  protected tap(place: unknown, index: number): void {
    const { heroInfo, openLevel, selected } = place as HeroUpData;
    if (selected && heroInfo && this.#view.closePage()) return;
    if (selected && heroInfo) this.replace();
    else if (heroInfo) this.#view.onSelectHead(index);
    else if (openLevel > DataManager.userValue.level)
      speaker.toast(text('formation_unlocklevellabel', openLevel));
    else this.#offer(place as HeroUpData);
  }

  #offer({ upPos }: HeroUpData, replacedId = 0, replacedPid = 0): void {
    if (!DataManager.Heros.some(({ state }) => state === HeroState.Idle))
      return speaker.toast(text('formation_newwszyxkx'));
    const put = (hero?: HeroInfo): void => {
      if (hero) this.#view.model.doHeroUp(upPos, hero.heroValue!.pid);
    };
    const caption = text('formation_upherolabel');
    HeroSelectPopup.Show(this, put, ableToJoin, '', caption, 0, replacedId, replacedPid);
  }
}
