/*
 * Lays out the gear part of the formation screen: three tabs on the left and, beside them, one box
 * of slots for each kind of gear. The slots helper builds the rows of all three boxes from a list
 * of numbers, a set of name stems and a size with a pitch. The node names put together this way
 * keep their literal types, so a view can reach each slot by name. Pluses and arrows start hidden,
 * and showing them is left to the code that fills the view.
 */
import { colors, inkNumberText, kit, outline, plainButton, redDot, softText } from '#controls/kit';
import { box, button, caption, each, image, label, tab } from '#engine/layout';

/** Where slots begin beside the tabs. */
const LEFT = 90;

/** The names of a slot's nodes begin alike in each kind of gear and end with the slot's number. */
interface Names<Slot extends string, Name extends string, Hint extends string, Arrow extends string> {
  /**
   * This stem also names the picture and the level inside the slot: EquipImg with number 1 gives
   * EquipImg1, EquipImgIcon1 and EquipImgLevel1.
   */
  slot: Slot;
  name: Name;
  /**
   * The plus takes no taps itself, since the slot's button around it is what the player presses.
   */
  hint: Hint;
  arrow: Arrow;
}

/** Places for pieces: the picture with its level, a plus where one could be worn, an arrow where one could be bettered. */
const slots = <
  const Slot extends string,
  const Name extends string,
  const Hint extends string,
  const Arrow extends string,
  const N extends readonly number[],
>(
  numbers: N,
  { slot, name, hint, arrow }: Names<Slot, Name, Hint, Arrow>,
  { size, pitch }: { size: number; pitch: number },
) =>
  each(numbers, (number: N[number], index) =>
    box(
      '',
      { left: index * pitch, top: 0, width: pitch, bottom: 0 },
      button(
        `${slot}${number}`,
        { skin: kit('slot'), width: size, height: size, centerX: 0, top: 0, anchorX: 0.5, anchorY: 0.5 },
        image(`${slot}Icon${number}`, { centerX: 0, centerY: 0, width: size - 12, height: size - 12 }),
        inkNumberText(`${slot}Level${number}`, { left: 8, top: 5, fontSize: 18, ...outline(3) }),
        image(`${hint}${number}`, {
          skin: kit('btn_plus'),
          centerX: 0,
          centerY: 0,
          width: 36,
          height: 36,
          visible: false,
          anchorX: 0.5,
          anchorY: 0.5,
          tappable: false,
        }),
        image(`${arrow}${number}`, {
          skin: kit('arrow'),
          rotation: -90,
          right: 4,
          bottom: 4,
          width: 28,
          height: 24,
          visible: false,
          anchorX: 0.5,
          anchorY: 0.5,
          tappable: false,
        }),
      ),
      label(`${name}${number}`, {
        fontSize: 18,
        bold: true,
        color: colors.paper.soft,
        align: 'center',
        leading: -2,
        centerX: 0,
        width: pitch - 2,
        top: size + 6,
      }),
    ),
  );

/**
 * The keys are node names and the values are keys of texts. A new kind also needs its name in the
 * tab's list below and a box of its own.
 */
const kinds = {
  EquipDesc: 'formation_zbpz',
  HaloDesc: 'formation_mgpz',
  StoneDesc: 'formation_fspz',
} as const;

/**
 * Tabs are 46 high and start every 50, so the three begin at 0, 50 and 100 and end at 146, exactly
 * the height of the gear box. A fourth would stick out.
 */
const kindTab = <const Name extends keyof typeof kinds>(name: Name, index: number) =>
  button(
    name,
    {
      label: caption(kinds[name]),
      skin: kit('chip'),
      width: 80,
      height: 46,
      y: index * 50,
      labelSize: 20,
      labelColor: colors.paper.text,
      labelSelectedColor: '#fff3d6',
    },
    redDot('', { right: -3 }),
  );

/**
 * Shared by the two buttons beside the equipment. Four slots with a pitch of 97 take 388, and 104
 * for the buttons makes 492, about what the slots of the other boxes take alone: 4 × 124 = 496 and
 * 6 × 83 = 498.
 */
const both = { width: 104, height: 60, labelSize: 20, right: 0 } as const;

/** What the chosen hero wears: one kind at a time. */
export const gear = box(
  '',
  { left: 16, right: 16, top: 458, height: 146 },
  tab('GearTab', { left: 0, top: 0 }, each(['EquipDesc', 'HaloDesc', 'StoneDesc'], kindTab)),
  box(
    'EquipBox',
    { left: LEFT, right: 0, top: 0, bottom: 0 },
    slots(
      [1, 2, 3, 4],
      { slot: 'EquipImg', name: 'EquipName', hint: 'EquipImgAnim', arrow: 'EquipAmin' },
      { size: 92, pitch: 97 },
    ),
    plainButton('BtnOneEquip', caption('formation_yjcd'), { ...both, top: 0 }, redDot('OneEquipRed')),
    plainButton('BtnOneLevel', caption('formation_yjqh'), { ...both, top: 70 }),
  ),
  box(
    'HaloBox',
    { left: LEFT, right: 0, top: 0, bottom: 0 },
    slots(
      [1, 2, 3, 4],
      { slot: 'WeaponImg', name: 'WeaponDesc', hint: 'WeaponImgAnim', arrow: 'WeaponAmin' },
      { size: 92, pitch: 124 },
    ),
    softText('HaloLevel', { centerX: 0, centerY: 0, fontSize: 22 }),
  ),
  box(
    'StoneBox',
    { left: LEFT, right: 0, top: 0, bottom: 0 },
    slots(
      [1, 2, 3, 4, 5, 6],
      { slot: 'DharmImg', name: 'DharmDesc', hint: 'DharmImgAnim', arrow: 'DharmAmin' },
      { size: 76, pitch: 83 },
    ),
    softText('StoneLevel', { centerX: 0, centerY: 0, fontSize: 22 }),
  ),
);
