/*
 * Builds one GearGroup for each of three kinds of gear and shows the box that belongs to the
 * selected tab. A redraw goes to every group, hidden ones too, since the lit tabs tell about all
 * of them. The two buttons take the pid of the view's current hero and hand it to wearBest and
 * strengthenAll.
 */
import { lightTabs } from '#controls/tabs';
import type { EquipValue } from '#data/messages/equip';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';
import type { FormationView } from '../FormationView';
import { GearGroup } from './GearGroup';
import { equipment, stones, treasures } from './kinds';
import { strengthenAll } from './strengthenAll';
import { wearBest } from './wearBest';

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
    // Comes after the groups are drawn: hasRoom and isWaiting read the hints and arrows that their
    // draw has just set.
    this.#view.OneEquipRed.visible = this.#equipment.hasRoom;
    lightTabs(
      this.#view.GearTab,
      this.#groups.map((group) => group.isWaiting),
    );
  }

  /** Turns to a kind, counted from 0, and to the piece of it that can be raised. */
  open(kind: number): void {
    this.#view.GearTab.selectedIndex = kind;
    // Relies on the arrows of the last draw; a kind without a group raises nothing.
    this.#groups[kind]?.raiseNext();
  }

  protected wearBest(): void {
    const pid = this.#view.hero?.heroValue?.pid;
    if (!pid) return speaker.toast(text('formation_pleaseupherolabel'));
    wearBest(this.#view.model, pid);
  }

  protected strengthen(): void {
    const pid = this.#view.hero?.heroValue?.pid;
    if (pid) strengthenAll(this.#view.model, pid);
  }

  /**
   * The boxes stand in the order of #groups: index 1 shows HaloBox alone, as open(1) raises in the
   * second group.
   */
  #turnTo(index: number): void {
    const { EquipBox, HaloBox, StoneBox } = this.#view;
    [EquipBox, HaloBox, StoneBox].forEach((box, at) => (box.visible = at === index));
  }
}
