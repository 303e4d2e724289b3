import { colors, kit, plainButton, redDot, softText } from '#controls/kit';
import { box, button, each, image, label, tab } from '#engine/layout';

/** The fields of a slot are named alike in each kind of gear, with the slot's number at the end. */
interface Kind<Img extends string, Name extends string, Hint extends string, Arrow extends string> {
  img: Img;
  name: Name;
  hint: Hint;
  arrow: Arrow;
  size: number;
  pitch: number;
}

/** Places for pieces: picture, name below, a plus where something could be worn, an arrow where something could be raised. */
const slots = <
  const Img extends string,
  const Name extends string,
  const Hint extends string,
  const Arrow extends string,
  const N extends readonly (1 | 2 | 3 | 4 | 5 | 6)[],
>(
  slotNumbers: N,
  { img, name, hint, arrow, size, pitch }: Kind<Img, Name, Hint, Arrow>,
) =>
  each(slotNumbers, (slot, index) =>
    box(
      '',
      { left: index * pitch, top: 0, width: pitch, bottom: 0 },
      button(
        `${img}${slot}` as `${Img}${N[number]}`,
        { skin: kit('slot'), width: size, height: size, centerX: 0, top: 0, anchorX: 0.5, anchorY: 0.5 },
        image('', { centerX: 0, centerY: 0, width: size - 12, height: size - 12 }),
        image(`${hint}${slot}` as `${Hint}${N[number]}`, {
          ...{ skin: kit('btn_plus'), centerX: 0, centerY: 0, width: 36, height: 36, visible: false },
          ...{ anchorX: 0.5, anchorY: 0.5, tappable: false },
        }),
        image(`${arrow}${slot}` as `${Arrow}${N[number]}`, {
          ...{
            skin: kit('arrow'),
            rotation: -90,
            right: 4,
            bottom: 4,
            width: 28,
            height: 24,
            visible: false,
          },
          ...{ anchorX: 0.5, anchorY: 0.5, tappable: false },
        }),
      ),
      label(`${name}${slot}` as `${Name}${N[number]}`, {
        ...{ fontSize: 18, bold: true, color: colors.paper.soft, align: 'center', wrap: true, leading: -2 },
        ...{ centerX: 0, width: pitch - 2, top: size + 6 },
      }),
    ),
  );

const kindTab = <const Name extends string>(name: Name, index: number) =>
  button(
    name,
    {
      ...{ skin: kit('chip'), width: 80, height: 46, y: index * 50 },
      ...{ labelSize: 20, labelColor: colors.paper.text, labelSelectedColor: '#fff3d6' },
    },
    redDot('', { right: -3 }),
  );

/** What the chosen hero wears: one kind at a time. */
export const gear = box(
  '',
  { left: 16, right: 16, top: 458, height: 146 },
  tab('GearTab', { left: 0, top: 0 }, each(['EquipDesc', 'HaloDesc', 'StoneDesc'], kindTab)),
  box(
    'EquipBox',
    { left: 90, right: 0, top: 0, bottom: 0 },
    slots([1, 2, 3, 4], {
      ...{ img: 'EquipImg', name: 'EquipName', hint: 'EquipImgAnim', arrow: 'EquipAmin' },
      ...{ size: 92, pitch: 97 },
    }),
    plainButton('BtnOneEquip', '一键穿戴', { right: 0, top: 0, width: 104, height: 60, labelSize: 20 }),
    plainButton('BtnOneLevel', '一键强化', { right: 0, top: 70, width: 104, height: 60, labelSize: 20 }),
  ),
  box(
    'HaloBox',
    { left: 90, right: 0, top: 0, bottom: 0 },
    slots([1, 2, 3, 4], {
      ...{ img: 'WeaponImg', name: 'WeaponDesc', hint: 'WeaponImgAnim', arrow: 'WeaponAmin' },
      ...{ size: 92, pitch: 124 },
    }),
    softText('HaloLevel', { centerX: 0, centerY: 0, fontSize: 22 }),
  ),
  box(
    'StoneBox',
    { left: 90, right: 0, top: 0, bottom: 0 },
    slots([1, 2, 3, 4, 5, 6], {
      ...{ img: 'DharmImg', name: 'DharmDesc', hint: 'DharmImgAnim', arrow: 'DharmAmin' },
      ...{ size: 76, pitch: 83 },
    }),
    softText('StoneLevel', { centerX: 0, centerY: 0, fontSize: 22 }),
  ),
);
