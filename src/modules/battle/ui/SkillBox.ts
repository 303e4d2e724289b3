/*
 * Lets the player choose a skill with a tap, or drag it to a target. `draw` fills slots that are
 * made once in `initUI`, and keeps the `Choosing` object to which presses are passed on. A press
 * selects at once; moving far enough then shows the skill's picture under the pointer, and letting
 * go dispatches "drop" with stage coordinates. Whether that picture is visible is the only sign
 * that a drag is under way.
 */
import { fit } from '#controls/items/itemCell';
import { colors, ground, heading, inkText, kit, outline } from '#controls/kit';
import { box, dialog, image } from '#engine/layout';
import type { Pointer } from '#engine/Stage';
import { viewOf } from '#engine/View';
import { ColorHelper } from '#helpers/ColorHelper';
import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';
import { GameConfig } from '#managers/GameConfig';
import type { Choice, Choosing } from '../playback/Choosing';
import type { Skill } from '../playback/targets';

const SIZE = 48;
const PITCH = 55;
const PLACES = 6;
/** Two skills leave room for their words beside the pictures. */
const FEW = { count: 2, pitch: 118, text: 62 };
/** Where the description hides nobody who matters: armies have their leaders in the middle, and guards behind. */
const BETWEEN_HEROES = 260;
const BEHIND_ARMY = 8;
/** Moves up to this length are taps. */
const DRAG_DISTANCE = 12;

class SkillSlot extends viewOf(
  dialog(
    'SkillSlot',
    { width: SIZE, height: SIZE, tappable: true },
    image('SkillFrame', { width: SIZE, height: SIZE }),
    image('SkillIcon', { width: SIZE, height: SIZE }),
    image('SkillSelect', { skin: kit('select'), left: -3, right: -3, top: -3, bottom: -3 }),
    inkText('SkillRageLabel', { fontSize: 18, color: colors.ink.bad, ...outline(3) }),
    inkText('SkillName', { ...outline(3) }),
  ),
) {
  draw(skill: Skill, isSelected: boolean, canPay: boolean, isBeside: boolean): void {
    this.SkillFrame.skin = GameConfig.getFrameImagePath(`item_frame_${skill.quality}`);
    this.SkillIcon.skin = GameConfig.getSkillImagePath(skill.skill_icon);
    this.SkillSelect.visible = isSelected;
    this.SkillName.text = StringHelper.unicodeDecode(skill.name);
    fit(this.SkillName, isBeside ? FEW.text : PITCH, [isBeside ? 20 : 18, 13]);
    this.SkillRageLabel.text = skill.comsume_rage > 0 ? DataManager.GetLanguage('battle_ragelabel') : '';
    // Comes after the texts are set and the name is fitted, because placing reads their widths,
    // the name's height and whether there is a rage label.
    this.#placeWords(isBeside);
    // This only greys the slot. A press on it is still passed on, which is why `#onDrag` checks
    // what was really selected.
    this.filters = canPay ? undefined : ColorHelper.GetGrayScaleFilter();
  }

  #placeWords(isBeside: boolean): void {
    const { SkillName, SkillRageLabel } = this;
    // A wide slot is 118 - 8 = 110, so taps beside the picture count too and 8 stay free before
    // the next slot.
    this.width = isBeside ? FEW.pitch - 8 : SIZE;
    for (const word of [SkillName, SkillRageLabel])
      word.x = isBeside ? SIZE + 6 : (SIZE - word.textWidth) / 2;
    SkillRageLabel.y = isBeside ? 24 : -6;
    // The name's lower edge stays at 50 whatever its size: a name 20 high starts at y = 30.
    if (!isBeside) SkillName.y = SIZE + 2 - SkillName.height;
    else SkillName.y = SkillRageLabel.text ? 0 : (SIZE - SkillName.height) / 2;
  }
}

/**
 * The skills that the player can choose from, and what the chosen one does. A skill can also be dragged to its target;
 * "drop" tells where it was let go.
 */
export class SkillBox extends viewOf(
  dialog(
    'SkillBox',
    { width: 640, height: 300, passThrough: true, visible: false },
    box('Slots', { x: 12, y: 248, passThrough: true }),
    inkText('Tip', { y: 251, fontSize: 18, color: colors.ink.number }),
    box(
      'Detail',
      { y: 34, width: 120, height: 208, tappable: false },
      ground('plate_ink'),
      heading('SkillName', { centerX: 0, y: 6, fontSize: 20, color: '#ffe98a' }),
      inkText('SkillRageLabel', { centerX: 0, y: 30, fontSize: 18, color: colors.ink.bad }),
      inkText('SkillDesc', { x: 6, y: 52, width: 108, fontSize: 18, wrap: true }),
    ),
    image('SkillDragImg', {
      width: SIZE,
      height: SIZE,
      anchorX: 0.5,
      anchorY: 0.5,
      visible: false,
      tappable: false,
    }),
  ),
) {
  #slots: SkillSlot[] = [];
  #choosing: Choosing | undefined;
  #pressed = { place: 0, x: 0, y: 0 };

  override initUI(): void {
    for (let place = 0; place < PLACES; place++) {
      const slot = SkillSlot.create();
      Object.assign(slot, { name: `Skill${place}` });
      // The place arrives in `#onPress` as the first argument, ahead of the pointer.
      slot.addEventListener('mousedown', this, this.#onPress, [place]);
      slot.addEventListener('mousemove', this, this.#onDrag);
      slot.addEventListener('mouseup', this, this.#onDrop);
      this.#slots.push(this.Slots.addChild(slot));
    }
  }

  /** Draws the choice; hides when there is none. */
  draw(choice: Choice | undefined, choosing: Choosing, isArmy = false): void {
    this.#choosing = choosing;
    this.visible = choice !== undefined;
    // At 260 the detail, 120 wide, has its middle at 320, half the width of the box.
    this.Detail.x = isArmy ? BEHIND_ARMY : BETWEEN_HEROES;
    if (!choice) {
      // A drag ends with the choice: while the picture is hidden, `#onDrop` reports nothing.
      this.SkillDragImg.visible = false;
      return;
    }
    const { skills, selected, fighter } = choice;
    const isBeside = skills.length <= FEW.count;
    const pitch = isBeside ? FEW.pitch : PITCH;
    // Goes through all slots and not just the skills, so those left over from a longer choice are
    // hidden.
    for (const [place, slot] of this.#slots.entries()) {
      const skill = skills[place];
      slot.x = place * pitch;
      slot.visible = skill !== undefined;
      if (skill) slot.draw(skill, place === selected, fighter.attr.rage >= skill.comsume_rage, isBeside);
    }
    // Right behind the last slot: two skills give 12 + 2 * 118 + 4 = 252.
    this.Tip.x = this.Slots.x + skills.length * pitch + 4;
    this.Tip.text = isBeside ? choosing.tip.replace('，', '，\n') : '';
    this.#drawDetail(skills[selected]);
  }

  #drawDetail(skill: Skill | undefined): void {
    this.Detail.visible = skill !== undefined;
    if (!skill) return;
    this.SkillName.text = StringHelper.unicodeDecode(skill.name);
    this.SkillRageLabel.text = skill.comsume_rage > 0 ? DataManager.GetLanguage('battle_ragelabel') : '';
    this.SkillDesc.text = StringHelper.unicodeDecode(skill.info);
    // Set along with the detail, so a drag shows the picture of the selected skill.
    this.SkillDragImg.skin = GameConfig.getSkillImagePath(skill.skill_icon);
  }

  #onPress(place: number, { stageX: x, stageY: y }: Pointer): void {
    // Remembered even if the skill doesn't get selected; `#onDrag` compares this place with the
    // selection.
    this.#pressed = { place, x, y };
    this.#choosing?.onSelectSkill(place);
  }

  #onDrag({ stageX, stageY }: Pointer): void {
    const { SkillDragImg } = this;
    const { place, x, y } = this.#pressed;
    // A skill that the hero can't pay for has not been selected.
    const isSelected = this.#choosing?.choice?.selected === place;
    // A move by 6 and 8 is 10 long and still a tap; one by 9 and 12 is 15 long and starts the
    // drag. Coming back closer doesn't end it.
    if (isSelected && Math.hypot(stageX - x, stageY - y) > DRAG_DISTANCE) SkillDragImg.visible = true;
    // Follows the pointer while still hidden too, so that it appears in the right spot.
    Object.assign(SkillDragImg, this.globalToLocal(stageX, stageY));
  }

  #onDrop({ stageX, stageY }: Pointer): void {
    // Without a drag this was a tap, and the press has already dealt with it.
    if (!this.SkillDragImg.visible) return;
    this.SkillDragImg.visible = false;
    this.dispatchEvent('drop', [stageX, stageY]);
  }
}
