/*
 * Turns what a player holds into something else: items into their content, fragments into heroes,
 * heroes and pieces into materials. The handlers that change the bag find the thing by its pid,
 * check the request, and only then take from the bag and give the result. The order matters,
 * because a refused request must not already have cost anything. Two more handlers describe a hero
 * and seat one among the partners of the current team.
 */
import { advancePill, amount, inSilver, inSouls, list, refiningStone } from '#content/items';
import fragments from '#content/tables/JsonHeroFragment';
import gifts from '#content/tables/JsonGifts';
import heroRows from '#content/tables/JsonHero';
import equipment from '#content/tables/JsonItemArm';
import items from '#content/tables/JsonItemDirect';
import treasures from '#content/tables/JsonTreasure';
import { global } from '#data/addresses/global';
import { HeroState } from '#data/HeroState';
import { broughtKinds, ItemUse, MOST_USED } from '#data/ItemUse';
import { ResourceValue } from '#data/messages/common';
import { ResourceType as type } from '#data/ResourceType';
import { type Amount, amountsOf } from '../amounts';
import { battleNumOf, currentTeam, gainsOf, heroesOf, heroInfo } from '../belongings/heroes';
import { learn } from '../belongings/itemLessons';
import { spentOn } from '../belongings/spent';
import { piecesOf, qualityOf, removePieces, stacksOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { give, merged, needRoom, removeHeroes, roomFor, take, updatePower } from '../rewards';
import { spentOnPiece } from './globalGear';
import { openAssistSlots } from './globalLists';

/**
 * Counted after doubled pids are dropped, so it limits different things in one request.
 */
const MOST_RESOLVED = 15;

/**
 * Kept with the player, which is what makes the gift a single one across requests.
 */
const giftsOf = record('gifts', () => ({ hasCreationGift: false }));

type Rows = Readonly<Record<string, { id: number; quality: number }>>;
const oneOf = (bid: number, table: Rows, quality: number): Amount[] =>
  Object.values(table)
    .filter((row) => row.quality === quality)
    .map(({ id }) => ({ bid, id, num: 1 }));

/** Some piece of equipment or treasure of a quality. */
function anyValuable(quality: number): Amount {
  // Each row has the same chance, so the table with more rows of this quality comes up more often.
  // At least one row must have the quality, as an empty pool would give undefined.
  const all = [...oneOf(type.EquipBid, equipment, quality), ...oneOf(type.TreasureBid, treasures, quality)];
  return all[Math.floor(Math.random() * all.length)]!;
}

/**
 * Without a preview, only these kinds may still be opened; they then bring a random valuable.
 */
const openable: readonly number[] = [ItemUse.Chest, ItemUse.Key];
/**
 * Using one of these teaches something and puts nothing into the bag.
 */
const lessons: readonly number[] = [ItemUse.Lesson, ItemUse.Anvil, ItemUse.Mould];

/** What one use of an item brings. */
function contentOf({ minor_type, preview = '', quality }: (typeof items)[string], chosen: number): Amount[] {
  const content = amountsOf(preview);
  // Must come before the plain preview below, which would hand out every option at once. An id
  // that is not among the options is refused.
  if (minor_type === ItemUse.Choice)
    return [content.find(({ id }) => id === chosen) ?? refuse('bag_selectreward')];
  if (preview) return content;
  if (openable.includes(minor_type)) return [anyValuable(quality)];
  return refuse('该物品不能直接使用');
}

// `num` counts pieces, of which fragments take several for one use.
handle(global.getUseDirect, ({ pid, num, minorId }, player) => {
  const stack = stacksOf(player, type.DirectBid).find((other) => other.pid === pid) ?? refuse('物品不存在');
  const row = items[stack.id]!;
  const { need_item, need_item_num = 1, islimit = 0, use_level = 0, vip_limit = 0 } = row;
  const { level, vip } = profileOf(player);
  if (level < use_level || vip < vip_limit) refuse('等级不足，无法使用');
  // Items with a limit bring things that need room, so the room left for that kind caps the uses;
  // others have only the general cap.
  const room = islimit ? roomFor(player, broughtKinds[islimit]!) : MOST_USED;
  if (room < 1) refuse('格位不足，请先扩充或分解');
  // A request below 1 counts as 1, and one above the stack as the whole stack. With 10 pieces for
  // one use, 25 asked and 23 held, floor(23 / 10) gives 2 uses, which room may lower further.
  const times = Math.min(Math.floor(Math.min(Math.max(num, 1), stack.num) / need_item_num), room);
  if (times < 1) refuse('bag_shortageofprops');
  if (lessons.includes(row.minor_type)) {
    // Learning comes before taking, so if it refuses, the item is still in the bag. One is used up
    // whatever number was asked for.
    learn(player, stack.id);
    take(player, [{ bid: type.DirectBid, id: stack.id, num: 1 }]);
    return { values: [] };
  }
  // Drawn once for each use, so random contents differ between uses. It runs before the items are
  // taken, since a wrong choice is refused in here.
  const brought = Array.from({ length: times }, () => contentOf(row, minorId)).flat();
  // Two uses at 10 pieces each take 20 from the stack, and 2 of the second item if one is needed.
  take(player, [
    { bid: type.DirectBid, id: stack.id, num: times * need_item_num },
    ...(need_item ? [{ bid: type.DirectBid, id: need_item, num: times }] : []),
  ]);
  return { values: give(player, brought) };
});

handle(global.heroFragmentSynthesis, ({ pid, count }, player) => {
  const stack =
    stacksOf(player, type.HeroFragmentBid).find((other) => other.pid === pid) ?? refuse('物品不存在');
  const { need_num } = fragments[stack.id]!;
  // With 30 fragments for a hero, 130 held and 5 asked, this makes 4 heroes; 120 fragments go and
  // 10 stay.
  const num = Math.min(Math.max(count, 1), Math.floor(stack.num / need_num));
  if (num < 1) refuse('bag_shortageofprops');
  // Fragments carry the id of the hero they make, so no lookup is needed.
  const made = [{ bid: type.HeroBid, id: stack.id, num }];
  needRoom(player, made);
  take(player, [{ bid: type.HeroFragmentBid, id: stack.id, num: num * need_num }]);
  return { values: give(player, made) };
});

// The window of the gift has no other way out, so it can be taken twice; the second time brings nothing.
handle(global.createGift, (_request, player) => {
  const taken = giftsOf(player);
  if (taken.hasCreationGift) return { values: [] };
  // Noted before giving, so that a further request finds the gift taken.
  taken.hasCreationGift = true;
  return { values: give(player, gifts[20001]!.drop_fix) };
});

/** The kinds that can be broken down, in the order of their numbers, and what one of quality 1 is worth as it was found. */
const resolvable = [
  { kind: type.HeroBid, returns: list(inSouls(80), amount('item', advancePill)) },
  { kind: type.EquipBid, returns: list(amount('item', refiningStone, 2), inSilver(500)) },
  { kind: type.TreasureBid, returns: list(amount('item', 19014, 2), inSilver(500)) },
  { kind: type.StoneNewBid, returns: list(amount('item', 19012, 2), inSilver(500)) },
  { kind: type.ArtifactBid, returns: list(amount('item', 19017, 2), inSilver(500)) },
];

// Without `view` this only answers what the things would bring and changes nothing; with it they
// are really broken down.
handle(global.resolve, ({ pids = '', type: number, view }, player) => {
  // The client counts the kinds from 1, so the order of the table above must not change.
  const { kind, returns } = resolvable[number - 1] ?? refuse('请求无法读取');
  // A pid sent twice would otherwise be paid for twice.
  const chosen = [...new Set(pids.split(',').map(Number))];
  // One thing that is missing or in use refuses the whole request.
  const found = chosen.map((pid) => freeThing(player, kind, pid) ?? refuse('所选物品正在使用'));
  if (chosen.length > MOST_RESOLVED) refuse('breakdown_axzydsx');
  // Worth grows with the square of quality: things of quality 2 and 3 together count as 4 + 9 = 13
  // of quality 1.
  const worth = found.reduce((sum, { quality }) => sum + quality ** 2, 0);
  const brought = merged([...amountsOf(returns, worth), ...found.flatMap(({ spent }) => spent)]);
  if (!view) return { values: brought.map((amount) => new ResourceValue(amount)) };
  needRoom(player, brought);
  if (kind === type.HeroBid) removeHeroes(player, chosen);
  else removePieces(player, kind, chosen);
  return { values: give(player, brought) };
});

/** A hero or piece that nobody uses, and what was put into it. */
function freeThing(
  player: Player,
  kind: number,
  pid: number,
): { quality: number; spent: readonly Amount[] } | undefined {
  // Pieces are free while no hero wears them, which a heroPid of 0 says.
  if (kind !== type.HeroBid) {
    const piece = piecesOf(player, kind).find((other) => other.pid === pid && other.heroPid === 0);
    return (
      piece && { quality: qualityOf(kind, piece.id), spent: amountsOf(spentOnPiece(player, kind, piece)) }
    );
  }
  // Besides being idle, the hero must not be the one whom the profile names in hpid.
  const hero = heroesOf(player).heroes.find((other) => other.pid === pid);
  if (!hero || pid === profileOf(player).hpid || heroInfo(player, hero).state !== HeroState.Idle)
    return undefined;
  // Graded by the row in `found` where there is one, so a hero whose id has changed since is not
  // worth more for it.
  return { quality: heroRows[hero.found ?? hero.id]!.hero_quality, spent: spentOn(hero) };
}

handle(global.heroAttribute, ({ heroPid }, player) => {
  const hero = heroesOf(player).heroes.find(({ pid }) => pid === heroPid) ?? refuse('武将不存在');
  return { hero: [heroInfo(player, hero)], attrAdd: [...gainsOf(hero)].map(String).join('|') };
});

handle(global.heroPartnerUp, ({ pid, pos }, player) => {
  const hero = heroesOf(player).heroes.find((other) => other.pid === pid) ?? refuse('武将不存在');
  // Positions count from 1, while the array of partners starts at 0.
  if (pos < 1 || pos > openAssistSlots(player)) refuse('该位置尚未开启');
  // Only idle heroes pass, so one who already has a place cannot take a second.
  if (heroInfo(player, hero).state !== HeroState.Idle) refuse('所选武将正在使用');
  // Replaces whoever held the position. Power is worked out afterwards, so the answer already
  // counts the new partner.
  currentTeam(player).partners[pos - 1] = pid;
  updatePower(player);
  return { pid, state: HeroState.Partner, battleNum: battleNumOf(player) };
});
