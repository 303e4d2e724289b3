import { baseOf, sizeOf } from '../equipment';
import { numbered, table } from '../table';

interface Equipment {
  name: string;
  info: string;
  quality: number;
  /** Grade: the better of two pieces of one quality. */
  qualifications: number;
  /** Slot on the hero: 1 weapon, 2 armour, 3 helmet, 4 boots. */
  minor_type: number;
  /** The set that it belongs to; 0 for none. */
  suit: number;
  head_icon: string;
  /** 1 when players can trade it. */
  isSubmit: number;
  /** The one attribute that it raises, "id,value". */
  attr: string;
  /** The same by its name, and what 100 levels add to it. */
  base_hp?: number;
  grow_hp?: number;
  base_attack?: number;
  grow_attack?: number;
  base_physical_defend?: number;
  grow_physical_defend?: number;
  base_magic_defend?: number;
  grow_magic_defend?: number;
}

type Piece = [name: string, icon: string];

const raises = [
  (size: number) => ({ base_attack: size, grow_attack: size * 20 }),
  (size: number) => ({ base_physical_defend: size, grow_physical_defend: size * 20 }),
  (size: number) => ({ base_magic_defend: size, grow_magic_defend: size * 20 }),
  (size: number) => ({ base_hp: size * 10, grow_hp: size * 200 }),
];

/** Seven pieces from plain to mythical, with ids from `first` on. */
const slot = (first: number, minor_type: number, info: string, pieces: Piece[]) =>
  numbered<Piece, Equipment>(first, pieces, ([name, head_icon], index) => ({
    name,
    info,
    head_icon,
    minor_type,
    quality: index + 1,
    qualifications: index + 1,
    suit: index < 3 ? 0 : index - 2,
    isSubmit: Number(index >= 4),
    attr: baseOf(minor_type, sizeOf(index + 1)),
    ...raises[minor_type - 1]!(sizeOf(index + 1)),
  }));

export default table<Equipment>({
  ...slot(30101, 1, '武器，提升武将的攻击。', [
    ['木剑', 'wood-stick'],
    ['铁剑', 'broadsword'],
    ['青钢剑', 'shining-sword'],
    ['古锭刀', 'crescent-blade'],
    ['方天画戟', 'sharp-halberd'],
    ['青龙偃月刀', 'halberd'],
    ['轩辕剑', 'rune-sword'],
  ]),
  ...slot(30201, 2, '铠甲，提升武将的物理防御。', [
    ['布衣', 'shirt'],
    ['皮甲', 'leather-armor'],
    ['锁子甲', 'layered-armor'],
    ['明光铠', 'breastplate'],
    ['玄铁重铠', 'chest-armor'],
    ['龙鳞金甲', 'scale-mail'],
    ['麒麟战铠', 'spiked-armor'],
  ]),
  ...slot(30301, 3, '头盔，提升武将的法术防御。', [
    ['布巾', 'bandana'],
    ['皮盔', 'light-helm'],
    ['铁盔', 'heavy-helm'],
    ['虎头盔', 'tiger-head'],
    ['凤翅盔', 'crested-helmet'],
    ['紫金冠', 'jewel-crown'],
    ['天帝冠冕', 'imperial-crown'],
  ]),
  ...slot(30401, 4, '战靴，提升武将的生命。', [
    ['草鞋', 'sandal'],
    ['皮靴', 'leather-boot'],
    ['铁靴', 'metal-boot'],
    ['踏云靴', 'boots'],
    ['追风靴', 'wingfoot'],
    ['飞燕履', 'walking-boot'],
    ['凌霄战靴', 'steeltoe-boots'],
  ]),
});
