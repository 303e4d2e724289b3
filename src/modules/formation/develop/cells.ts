/*
 * Draws the two cells by which training is chosen, the heads of heroes and the tabs. Both are
 * handed a record whose `isRedBool` merely permits a red dot; a second check, made while drawing,
 * decides whether there is cause for one. A head asks about its own hero, but a tab asks about the
 * hero selected in the formation's model, so tabs must be drawn again when that selection changes.
 */
import { HeroCell } from '#controls/heroes/HeroCell';
import { fit } from '#controls/items/itemCell';
import { buttonLooks, kit, redDot } from '#controls/kit';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
import type { HeroInfo } from '#data/messages/hero';
import { Image } from '#engine/Image';
import { button, dialog } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ModuleManager } from '#managers/ModuleManager';
import { canTrain } from './tabs';

export interface FormationDHeadData {
  heroInfo: HeroInfo;
  select: boolean;
  /**
   * Permits the dot; `canTrain` must agree before it shows.
   */
  isRedBool: boolean;
}

export interface FormationDTabData {
  name: string;
  type: number;
  /** Its flag among the red dots; -1 for none. */
  redType: number;
  /** The level that opens it. */
  level: number;
  select: boolean;
  isRedBool: boolean;
}

/** The dot in a hero's corner, which covers no name. */
const DOT = 22;

/** A hero who can be trained. */
export class FormationDHeadItemRender extends HeroCell {
  declare Data: FormationDHeadData;
  #dot = new Image();

  override initUI(): void {
    Object.assign(this.#dot, { skin: kit('red_dot'), right: 0, top: 0, tappable: false });
    this.addChild(this.#dot);
  }

  override commitData(): void {
    const { heroInfo, select, isRedBool } = this.Data;
    const hero = heroInfo.heroValue;
    this.drawHero(hero, select);
    // The pid is read only where a dot is permitted, so `heroValue` must be there in that case.
    this.#dot.visible = isRedBool && canTrain(hero!.pid);
    // Room for the dot is taken off both sides: a cell 100 wide leaves its name 100 - 2 * 22 = 56.
    if (this.#dot.visible) fit(this.Name, this.width - 2 * DOT, [22, 14]);
  }
}

/** A kind of training. */
export class FormationDTabRender extends viewOf(
  dialog(
    'FormationDTabRender',
    { width: 58, height: 54 },
    button('BtnTab', {
      skin: kit('tab'),
      left: 0,
      right: 0,
      top: 0,
      bottom: 0,
      tappable: false,
      labelSize: 22,
      labelColor: buttonLooks.plain.labelColor,
      labelSelectedColor: '#fff3d6',
    }),
    redDot('Red', { right: -3, top: -3 }),
  ),
) {
  declare Data: FormationDTabData;

  override commitData(): void {
    const { name, select, isRedBool, redType } = this.Data;
    // Stands at 0 while there is no formation model or it has no hero selected.
    const pid = ModuleManager.getModelByName('Formation')?.selectHeroPid ?? 0;
    this.BtnTab.label = name;
    this.BtnTab.selected = select;
    this.Red.visible = isRedBool && FormationRedAlert.instance.isHeroIdBool(pid, redType);
  }
}
