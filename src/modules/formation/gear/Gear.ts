import { CustomAlert } from '#controls/CustomAlert';
import { GuidePopup } from '#controls/GuidePopup';
import { FormationRedAlert } from '#controls/redDots/FormationRedAlert';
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
import { isBetterEquip } from './isBetterEquip';
import { equipment, stones, treasures } from './kinds';

const CHOOSE_BEST = 3;
const LAST_LEVEL = 200;

/** What the chosen hero wears, one kind at a time, and the two buttons that dress and strengthen it in one go. */
export class Gear {
  #view: FormationView;
  #equipment: GearGroup<EquipValue>;
  #groups: readonly Pick<GearGroup<EquipValue>, 'draw' | 'isWaiting'>[];

  constructor(view: FormationView) {
    this.#view = view;
    this.#equipment = new GearGroup(view, equipment);
    this.#groups = [this.#equipment, new GearGroup(view, treasures), new GearGroup(view, stones)];
    view.EquipDesc.label = text('formation_zbpz');
    view.HaloDesc.label = text('formation_mgpz');
    view.StoneDesc.label = text('formation_fspz');
    view.BtnOneEquip.label = text('formation_yjcd');
    view.BtnOneLevel.label = text('formation_yjqh');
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

  protected wearBest(): void {
    const pid = this.#view.hero?.heroValue?.pid;
    if (!pid) return speaker.toast(text('formation_pleaseupherolabel'));
    if (!this.#bindsGoods()) return this.#view.model.doHeroEquip(pid, CHOOSE_BEST);
    CustomAlert.Show({
      ...{ title: text('formation_tsyu'), text: text('formation_xdwwgh') },
      ...{ confirm: text('formation_equipreplacelabel'), cancel: text('formation_qxf') },
      done: (isBinding) => this.#view.model.doHeroEquip(pid, CHOOSE_BEST, 0, 0, isBinding ? 1 : 0),
    });
  }

  /** All pieces rise together; the first one that still can tells what the first step costs. */
  protected strengthen(): void {
    const { hero } = this.#view;
    if (!hero?.heroValue) return;
    const { level } = DataManager.userValue;
    const slots = [1, 2, 3, 4];
    const next = slots
      .flatMap((slot) => this.#equipment.pieceIn(slot) ?? [])
      .find((piece) => piece.level < 2 * level);
    if (!next) return speaker.toast(text(level < LAST_LEVEL ? 'formation_djbzwfqh' : 'formation_zbyqhdz'));
    const silver = `${ResourceType.ResourceBid},${ResourceType.SilverID}`;
    if (UseItemAlert.CheckShow(silver, EquipHelper.getEquipFee(next)))
      this.#view.model.doHeroEquipOneLevel(hero.heroValue.pid);
    else GuidePopup.Hide();
  }

  /** Whether pieces that the hero would put on can still be traded, which ends when somebody wears them. */
  #bindsGoods(): boolean {
    return FormationRedAlert.instance.EquipTopArr.some((spare, index) => {
      if (!spare || spare.isBind === 1) return false;
      const worn = this.#equipment.pieceIn(index + 1);
      const isGoods = DataManager.getJsonItem('JsonItemArm', spare.equipId)?.isSubmit === 1;
      return isGoods && (!worn || isBetterEquip(spare, worn));
    });
  }

  #turnTo(index: number): void {
    const { EquipBox, HaloBox, StoneBox } = this.#view;
    [EquipBox, HaloBox, StoneBox].forEach((box, at) => (box.visible = at === index));
  }
}
