import { MultipleHeroPopup } from '#controls/heroes/MultipleHeroPopup';
import type { HItemListRender4 } from '#controls/items/strips';
import { useUp } from '#controls/precious';
import type { HeroValue } from '#data/messages/hero';
import { ResourceType } from '#data/ResourceType';
import type { Button } from '#engine/Button';
import type { Label } from '#engine/Label';
import { HeroHelper } from '#helpers/HeroHelper';
import { itemOf } from '#helpers/items';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

interface Need {
  hero: HeroValue;
  count: number;
  /** Whom `MultipleHeroPopup` offers. */
  who: number;
  hint: string;
  /** Who was chosen elsewhere. */
  taken?: () => number[];
}

/** Beside two buttons. */
const ROOM = 234;

/** The heroes that a step uses up, as the player chooses them; the nodes are those of a `heroRow`. */
export class Materials {
  pids: number[] = [];
  #need: Need | undefined;

  #hint: Label;
  #heroes: HItemListRender4;
  #button: Button;
  #changed: () => void;
  #room: number;

  /** `changed` runs after the player has chosen. */
  constructor(hint: Label, heroes: HItemListRender4, button: Button, changed = (): void => {}, room = ROOM) {
    this.#room = room;
    this.#hint = hint;
    this.#heroes = heroes;
    this.#button = button;
    this.#changed = changed;
    heroes.isClick = false;
    heroes.isWhole = true;
    for (const node of [hint, button]) node.addEventListener('click', this, this.choose);
  }

  /** Begins anew; without a need nothing is shown. */
  need(need: Need | undefined): void {
    this.#need = need;
    this.#button.visible = need !== undefined;
    this.show([]);
  }

  get areEnough(): boolean {
    return this.pids.length >= (this.#need?.count ?? 0);
  }

  useUp(use: () => void): void {
    Materials.useUp(this.pids, use);
  }
  /** Asks first when some of the heroes are precious. */
  static useUp(pids: readonly number[], use: () => void): void {
    const heroes = pids.flatMap((pid) => {
      const hero = DataManager.getHeroByPid(pid)?.heroValue;
      return (hero && itemOf({ bid: ResourceType.HeroBid, id: hero.id })) ?? [];
    });
    useUp(heroes, use);
  }

  show(pids: readonly number[]): void {
    this.pids = [...pids];
    this.#hint.text = pids.length ? '' : (this.#need?.hint ?? '');
    if (pids.length) this.#heroes.setData(undefined, HeroHelper.newHeroVo(pids), this.#room, 40);
    else this.#heroes.clear();
    this.#changed();
  }

  protected choose(): void {
    if (!this.#need) return;
    const { hero, count, who, taken } = this.#need;
    const title = text('synthesis_jlxz');
    const { id, pid } = hero;
    const quality = Math.min(hero.quality, 7);
    MultipleHeroPopup.Show(
      this,
      this.show,
      title,
      quality,
      count,
      this.pids,
      who,
      id,
      undefined,
      taken?.(),
      pid,
    );
  }
}
