import { GuidePopup } from '#controls/GuidePopup';
import { UseItemAlert } from '#controls/sources/UseItemAlert';
import { lightTabs } from '#controls/tabs';
import type { EquipValue } from '#data/messages/equip';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { EquipHelper } from '#helpers/EquipHelper';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import type { FormationView } from '../FormationView';
import { GearGroup } from './GearGroup';
import { equipment, stones, treasures } from './kinds';
import { wearBest } from './wearBest';

const LAST_LEVEL = 200;

/** What the chosen hero wears, one kind at a time, and the two buttons that dress and strengthen it in one go. */
export class Gear {
  #view: FormationView;
  #equipment: GearGroup<EquipValue>;
  #groups: readonly Pick<GearGroup<EquipValue>, 'draw' | 'isWaiting' | 'raiseNext'>[];

  constructor(view: FormationView) {
    this.#view = view;
    this.#equipment = new GearGroup(view, equipment);
    this.#groups = [this.#equipment, new GearGroup(view, treasures), new GearGroup(view, stones)];
    view.GearTab.selectHandler = (index) => this.#turnTo(index);
    view.GearTab.selectedIndex = 0;
    view.BtnOneEquip.addEventListener('click', this, this.wearBest);
    view.BtnOneLevel.addEventListener('click', this, this.strengthen);
  }

  draw(): void {
    for (const group of this.#groups) group.draw();
    this.#view.OneEquipRed.visible = this.#equipment.hasRoom;
    lightTabs(
      this.#view.GearTab,
      this.#groups.map((group) => group.isWaiting),
    );
  }

  /** Turns to a kind, counted from 0, and to the piece of it that can be raised. */
  open(kind: number): void {
    this.#view.GearTab.selectedIndex = kind;
    this.#groups[kind]?.raiseNext();
  }

  protected wearBest(): void {
    const pid = this.#view.hero?.heroValue?.pid;
    if (!pid) return speaker.toast(text('formation_pleaseupherolabel'));
    wearBest(this.#view.model, pid);
  }

  /** All pieces rise together; the first one that still can tells what the first step costs. */
  protected strengthen(): void {
    const { hero } = this.#view;
    if (!hero?.heroValue) return;
    const { level } = DataManager.userValue;
    const worn = [1, 2, 3, 4].flatMap((slot) => this.#equipment.pieceIn(slot) ?? []);
    if (!worn.length) return speaker.toast(text('formation_nothingWorn'));
    const next = worn.find((piece) => piece.level < 2 * level);
    if (!next) return speaker.toast(text(level < LAST_LEVEL ? 'formation_djbzwfqh' : 'formation_zbyqhdz'));
    const silver = `${ResourceType.ResourceBid},${ResourceType.SilverID}`;
    if (UseItemAlert.CheckShow(silver, EquipHelper.getEquipFee(next)))
      this.#view.model.doHeroEquipOneLevel(hero.heroValue.pid);
    else GuidePopup.Hide();
  }

  #turnTo(index: number): void {
    const { EquipBox, HaloBox, StoneBox } = this.#view;
    [EquipBox, HaloBox, StoneBox].forEach((box, at) => (box.visible = at === index));
  }
}
