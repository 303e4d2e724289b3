/*
 * Builds the rows for everything in the bag that is not worn, from materials and chests to
 * fragments, seals, drawings and workshop tools. Every row is made by item(), directly or through
 * fragment, seal or stations, so the shared defaults sit in one place. Ids are written out here or
 * taken from constants that other modules share, such as material and haste; for anvils and moulds
 * just the first id is taken and the rest are counted up from it. All of them meet in one object,
 * where a later row silently replaces an earlier one with the same id. The export then adds the
 * trading mark.
 */
import { ItemUse } from '#data/ItemUse';
import { books } from '../books';
import { haste } from '../buildings';
import { heroes, idOfHero } from '../heroes';
import { amount, inGold, inSilver, list, mineCards } from '../items';
import { worthOfItems } from '../market';
import { numbered, table, type Table } from '../table';
import { anvils, drawing, grades, material, moulds, prescription } from '../workshops';

/**
 * The fields without a question mark are filled by item() for each row; the optional ones come in
 * through its last argument and are absent, not 0 or empty, where a row does not name them.
 */
interface Item {
  name: string;
  /**
   * Shown text only. Numbers and colours in it are mostly typed by hand, so they have to be
   * changed together with the fields they describe: 13008 promises 10000 silver and its preview is
   * inSilver(10_000). The texts of fragment and seal are built from their arguments and stay in
   * step by themselves.
   */
  info: string;
  /**
   * For a chest without a preview this also tells what it holds: 13002 has quality 2 and its text
   * promises a green thing, 13004 has 4 and promises a purple one. Raising the number changes the
   * contents as well as the colour.
   */
  quality: number;
  /**
   * Not unique: 12078 and the seals share "stamper", so a row cannot be told by its icon.
   */
  head_icon: string;
  /** One of `ItemUse`. */
  minor_type: number;
  /** Above 1 the bag keeps all pieces in one place. */
  max_stack: number;
  /** Place among items of the same quality. */
  list_sort: number;
  /** Pieces that make one whole thing. */
  need_item_num?: number;
  /** The item that has to be there as well. */
  need_item?: number;
  /** An item that costs can be paid with as well. */
  isWorldId?: number;
  /** What one use brings, or what can be chosen from. Other chests hold something of their own quality. */
  preview?: string;
  /** What there has to be room for: 1 heroes, 2 equipment, 3 halos, 4 stones. */
  islimit?: number;
  /** From which levels on it can be used. */
  use_level?: number;
  /**
   * Set for 13009 alone, to 3, which its text repeats as VIP3.
   */
  vip_limit?: number;
}

/**
 * Spreads `more` last so that a row can override the defaults: 12071 passes list_sort 1 and gets 1
 * instead of 10, while its max_stack stays 9999. With the spread placed first, the defaults would
 * win. The kind is a key of ItemUse, so a misspelt one does not compile, and the row stores the
 * value behind it.
 */
const item = (
  name: string,
  quality: number,
  kind: keyof typeof ItemUse,
  head_icon: string,
  info: string,
  more: Partial<Item> = {},
): Item => ({
  name,
  quality,
  minor_type: ItemUse[kind],
  head_icon,
  info,
  max_stack: 9999,
  list_sort: 10,
  ...more,
});

/** Pieces of a weapon or the like, of which so many make a whole one. */
const fragment = (
  name: string,
  quality: number,
  head_icon: string,
  need_item_num: number,
  id: number,
): Item =>
  item(`${name}碎片`, quality, 'Fragment', head_icon, `集齐${need_item_num}个可合成${name}。`, {
    need_item_num,
    preview: amount('equipment', id),
    islimit: 2,
  });

/**
 * In spite of the name, it takes just the heroes of the kingdom 吴 with exactly this quality. The
 * ids are those of a hero's first stage, since JsonHero derives the later stages by adding 1 and
 * 2. It feeds the choice in 13005, so a new hero of 吴 with quality 5 turns up there without a
 * change here.
 */
const heroesOf = (quality: number): string[] =>
  heroes
    .filter((hero) => hero.quality === quality && hero.kingdom === '吴')
    .map(({ id }) => amount('hero', id));

/** The tools of a workshop, one of each grade. */
const stations = (first: number, name: string, kind: 'Anvil' | 'Mould', icon: string, info: string) =>
  numbered(first, grades, (grade, index) => item(`${grade}${name}`, index + 2, kind, icon, info));

/** A seal of office, which earns its owner respect. */
const seal = (name: string, quality: number, prestige: number): Item =>
  item(name, quality, 'Bundle', 'stamper', `呈交官府，可得${prestige}声望。`, {
    preview: amount('resource', 99907, prestige),
  });

/**
 * The order is part of the data: the place in the list gives both the id, from 19211 on, and the
 * quality, 3 + floor(index / 2). 玄武阵 at index 0 becomes 19211 with quality 3, 天覆阵 at index 7
 * becomes 19218 with quality 6. Add new ones at the end, because an insertion would shift the ids
 * of all that follow.
 */
const scrolls = ['玄武阵', '凤凰阵', '白虎阵', '青龙阵', '麒麟阵', '风扬阵', '地载阵', '天覆阵'];

/**
 * Looks the id up by name, so the row for 甘宁 needs no hero id of its own.
 */
const heroNamed = (name: string): string => amount('hero', idOfHero(name));

/** The things in the bag that are not worn. */
const all: Table<Item> = {
  12061: item('精炼石', 3, 'Material', 'ore', '精炼装备的材料，提升装备的基础属性。'),
  12071: item('转生丹', 5, 'Material', 'pill', '武将转生所需的丹药，由献祭武将获得。', {
    list_sort: 1,
  }),
  12072: item('升星石', 4, 'Material', 'star-swirl', '武将升星所需的灵石。'),
  12073: item('高级升星石', 5, 'Material', 'star-formation', '高阶武将升星所需的灵石。'),
  12074: item('洗髓丹', 4, 'Material', 'round-potion', '为武将洗出新的性格，可替换也可保留原性格。'),
  12075: item('成长丹', 4, 'Material', 'medicine-pills', '服用后可永久提升武将的成长属性。'),
  12076: item('征收令', 4, 'Material', 'compass', '外出征收的凭证，每枚可增加10次征收。'),
  12078: item('官印', 4, 'Material', 'stamper', '提高武将升级的成功率，每枚5%。'),
  12082: item('招募令', 5, 'Material', 'tied-scroll', '广发告示，招揽天下英雄。', {
    list_sort: 2,
  }),
  12083: item('光环碎片', 4, 'Material', 'sun', '凝聚光环的碎片，可在声望商铺兑换光环。'),
  12085: item(
    '破境丹',
    6,
    'Material',
    'dragon-orb',
    '金色武将突破与置换所需的灵丹，可用多余的金色武将兑换。',
    {
      list_sort: 1,
    },
  ),
  12087: item('替身符', 6, 'Material', 'two-shadows', '武将升星时，可代替一名同名武将。'),
  12094: item('纯净之源', 5, 'Material', 'drop', '至纯之水，金色武将突破所需的材料。'),
  12102: item('刷新令', 3, 'Material', 'cycle', '可免费刷新一次远征任务。'),
  12130: item('高级招募令', 6, 'Material', 'scroll-unfurled', '以重礼相邀，必有名将来投。', {
    list_sort: 1,
  }),
  12131: item('高级军械令', 6, 'Material', 'checkered-flag', '调取军械库中珍藏的神兵利器。', {
    list_sort: 4,
  }),
  [mineCards.praise]: item('传颂帖', 4, 'Token', 'public-speaker', '四处传颂你的善政，提升你在矿区的口碑。'),
  [mineCards.protection]: item('护矿令', 4, 'Token', 'guards', '遣兵守矿，8小时内无人能夺走你的矿场。'),
  [mineCards.gain[0]]: item('初级丰矿符', 3, 'Token', 'gold-nuggets', '24小时内，矿场产量提高10%。'),
  [mineCards.gain[1]]: item('中级丰矿符', 4, 'Token', 'gold-nuggets', '24小时内，矿场产量提高20%。'),
  [mineCards.gain[2]]: item('高级丰矿符', 5, 'Token', 'gold-nuggets', '24小时内，矿场产量提高30%。'),
  12186: item('军械令', 5, 'Material', 'flying-flag', '凭此令可从军械库领取装备。', { list_sort: 4 }),
  19001: item('挑战书', 3, 'Material', 'scroll-quill', '递上战书，与高手一较高下。'),
  19012: item('符石碎片', 4, 'Material', 'crystal-cluster', '分解符石所得，可升级符石，也可兑换新的符石。'),
  19013: item('附魔尘', 4, 'Material', 'powder', '细碎的灵砂，为装备附上神秘的力量。'),
  19014: item('宝物碎片', 4, 'Material', 'gems', '分解宝物所得，可升级宝物，也可兑换新的宝物。'),
  19017: item('神物灵液', 5, 'Material', 'standing-potion', '培养神物所需的灵液。'),
  19028: item('战功令', 5, 'Material', 'medallist', '记录战功的令牌，可兑换稀有奖励。'),
  19030: item(
    '阵法残卷',
    4,
    'Material',
    'secret-book',
    '记载着古代阵法的残卷，可在阵法商铺兑换战法残页与阵卷。',
  ),
  19040: item('御马丹', 5, 'Material', 'saddle', '培养坐骑所需的丹药，骏马的最爱。'),
  20001: item('充值卡碎片', 6, 'Material', 'card-pickup', '可在充值商铺兑换元宝与珍宝。'),

  13001: item('粗布行囊', 1, 'Chest', 'knapsack', '打开后可获得少量银币。', { preview: inSilver(5000) }),
  13002: item('木箱', 2, 'Chest', 'chest', '打开后随机获得一件绿色物品。', { islimit: 2 }),
  13003: item('铜锁宝箱', 3, 'Key', 'locked-chest', '用铜钥匙打开，随机获得一件蓝色物品。', {
    need_item: 13010,
    islimit: 2,
  }),
  13004: item('银丝宝匣', 4, 'Chest', 'open-treasure-chest', '打开后随机获得一件紫色物品。', { islimit: 2 }),
  13005: item('名将自选礼盒', 5, 'Choice', 'present', '从多名橙色武将中任选其一。', {
    preview: list(...heroesOf(5)),
    islimit: 1,
  }),
  13006: item('金玉宝匣', 6, 'Chest', 'jewel-crown', '30级后可打开，必得一件金色珍宝。', {
    islimit: 2,
    use_level: 30,
  }),
  13007: item('天机宝盒', 7, 'Choice', 'cubes', '天机不可泄露，打开后可任选一件红色宝物。', {
    preview: list(...[40107, 40207, 40307, 40407].map((id) => amount('treasure', id))),
  }),
  13008: item('银两袋', 3, 'Bundle', 'swap-bag', '沉甸甸的钱袋，每袋可得10000银币。', {
    preview: inSilver(10_000),
  }),
  13009: item('贵宾锦囊', 5, 'Chest', 'pouch-with-beads', '为贵宾准备的锦囊，VIP3以上可打开，内有元宝。', {
    preview: inGold(20),
    vip_limit: 3,
  }),
  13010: item('铜钥匙', 3, 'Material', 'key', '可开启铜锁宝箱。'),

  13101: fragment('铁剑', 2, 'broadsword', 10, 30102),
  13102: fragment('虎头盔', 4, 'tiger-head', 30, 30304),
  13103: fragment('青龙偃月刀', 6, 'halberd', 80, 30106),
  13104: item('甘宁信物', 5, 'HeroFragment', 'ringing-bell', '集齐50个信物，锦帆甘宁便来相投。', {
    need_item_num: 50,
    preview: heroNamed('甘宁'),
    islimit: 1,
  }),

  [material.charcoal]: item('木炭', 2, 'Material', 'coal-pile', '火力持久，锻铁制印皆不可少。'),
  [material.iron]: item('生铁', 2, 'Material', 'metal-bar', '锻造兵甲、浇铸官印的铁料。'),
  [material.steel]: item('百炼钢', 4, 'Material', 'gold-bar', '千锤百炼而成的精钢。'),
  [material.sandalwood]: item('檀木', 2, 'Material', 'log', '木质细密，宜刻印章。'),
  [material.cinnabar]: item('朱砂', 3, 'Material', 'powder', '调制印泥的朱红矿砂。'),
  [material.jade]: item('玉料', 5, 'Material', 'rock', '温润的美玉，用于名贵的印章与兵器。'),
  12211: seal('亭长木印', 2, 10),
  12212: seal('县丞铜印', 3, 30),
  12213: seal('郡守铁印', 4, 80),
  12214: seal('州牧玉印', 5, 250),
  12215: seal('都督玉玺', 6, 800),

  [haste[0]]: item('工匠令', 3, 'Material', 'hammer-nails', '调来工匠，建筑升级加快30分钟。'),
  [haste[1]]: item('巧匠令', 4, 'Material', 'hammer-nails', '调来巧匠，建筑升级加快60分钟。'),
  [haste[2]]: item('鲁班令', 5, 'Material', 'hammer-nails', '调来名匠，建筑升级加快120分钟。'),
  ...Object.fromEntries(
    Object.entries(books).map(([id, { name, quality }]) => [
      id,
      item(name, quality, 'Lesson', 'white-book', '研读后收入主城的书院，多余的可用来突破。'),
    ]),
  ),

  [drawing.arms]: item('兵器图纸', 3, 'Lesson', 'sword-mold', '学习后可在铁匠铺打造刀剑。'),
  [drawing.armour]: item('甲胄图纸', 3, 'Lesson', 'armor-blueprint', '学习后可在铁匠铺打造铠甲。'),
  [drawing.famousArms]: item('神兵图谱', 5, 'Lesson', 'secret-book', '学习后可在铁匠铺打造神兵。'),
  [prescription.wood]: item('木印印方', 3, 'Lesson', 'scroll-quill', '学习后可在官印坊刻制木印。'),
  [prescription.metal]: item('铜铁印方', 4, 'Lesson', 'scroll-quill', '学习后可在官印坊浇铸金属官印。'),
  [prescription.jade]: item('玉印印方', 5, 'Lesson', 'scroll-quill', '学习后可在官印坊琢磨玉印。'),
  ...stations(anvils[0]!, '铁砧', 'Anvil', 'anvil', '放置后可在铁匠铺使用，品级越高，成功率越高。'),
  ...stations(moulds[0]!, '印模', 'Mould', 'wax-seal', '放置后可在官印坊使用，品级越高，成功率越高。'),

  ...numbered(19211, scrolls, (name, index) =>
    item(`${name}卷`, 3 + Math.floor(index / 2), 'Material', 'tied-scroll', `提升${name}等级所需的阵卷。`),
  ),
};

/**
 * Trading is decided by the market's list: an id that is a key of worthOfItems gets isSubmit 1,
 * whatever worth stands there, and the others get 0. The mark is spread in after the row and would
 * override one set above. Each row is copied, so `all` itself stays without it.
 */
export default table(
  Object.fromEntries(
    Object.entries(all).map(([id, row]) => [
      id,
      // 1 when players can trade it.
      { ...row, isSubmit: Number(id in worthOfItems) },
    ]),
  ),
);
