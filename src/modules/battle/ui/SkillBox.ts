import { ground, heading, inkText, kit } from '#controls/kit';
import { box, dialog, image } from '#engine/layout';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import type { Choice, Choosing } from '../playback/Choosing';
import type { Skill } from '../playback/targets';

const SIZE = 48;
const PITCH = 55;

class SkillSlot extends viewOf(
  dialog(
    'SkillSlot',
    { width: SIZE, height: SIZE, tappable: true },
    image('SkillFrame', { width: SIZE, height: SIZE }),
    image('SkillIcon', { width: SIZE, height: SIZE }),
    image('SkillSelect', { skin: kit('select'), left: -3, right: -3, top: -3, bottom: -3 }),
  ),
) {
  draw(skill: Skill, isSelected: boolean, canPay: boolean): void {
    this.SkillFrame.skin = GameConfig.getFrameImagePath(`item_frame_${skill.quality}`);
    this.SkillIcon.skin = GameConfig.getSkillImagePath(skill.skill_icon);
    this.SkillSelect.visible = isSelected;
    this.filters = canPay ? undefined : ColorHelper.GetGrayScaleFilter();
  }
}

/** The skills that the player can choose from, and what the chosen one does. */
export class SkillBox extends viewOf(
  dialog(
    'SkillBox',
    { width: 640, height: 300, passThrough: true, visible: false },
    box('Slots', { x: 12, y: 249 }),
    box(
      'Detail',
      { x: 264, y: 46, width: 112, height: 186, tappable: false },
      ground('shade'),
      heading('SkillName', { centerX: 0, y: 8, fontSize: 20, color: '#ffe98a' }),
      inkText('SkillRageLabel', { centerX: 0, y: 34, fontSize: 14, color: '#ff8a70' }),
      inkText('SkillDesc', { x: 8, y: 54, width: 96, fontSize: 15, wrap: true }),
    ),
  ),
) {
  /** Draws the choice; hides when there is none. */
  draw(choice: Choice | undefined, choosing: Choosing): void {
    this.visible = choice !== undefined;
    if (!choice) return;
    for (const slot of [...this.Slots.children]) slot.destroy();
    for (const [place, skill] of choice.skills.entries()) {
      const slot = SkillSlot.create();
      slot.name = `Skill${place}`;
      slot.x = place * PITCH;
      slot.draw(skill, place === choice.selected, choice.fighter.attr.rage >= skill.comsume_rage);
      slot.addEventListener('click', choosing, choosing.onSelectSkill, [place]);
      this.Slots.addChild(slot);
    }
    const skill = choice.skills[choice.selected];
    this.Detail.visible = skill !== undefined;
    if (!skill) return;
    this.SkillName.text = StringHelper.unicodeDecode(skill.name);
    this.SkillRageLabel.text = skill.comsume_rage > 0 ? DataManager.GetLanguage('battle_ragelabel') : '';
    this.SkillDesc.text = StringHelper.unicodeDecode(skill.info);
  }
}
