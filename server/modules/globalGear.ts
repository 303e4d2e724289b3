/*
 * Raises the values of pieces the player owns: levels, refinement, cultivation, enchantment, gems
 * and stars, and halos that feed on other halos. Most handlers are made by `trains`, which also
 * notes each price function in `trainings`, so that `spentOnPiece` can later replay the steps and
 * total what a piece has cost. A handler finds the piece, takes the price, changes the piece in
 * place and only then builds the reply, because the reply recalculates the stats of the hero who
 * wears it.
 */
import { amount, haloShard, inSilver } from '#content/items';
import artifactRefine from '#content/tables/JsonArtifactRefine';
import artifactStar from '#content/tables/JsonArtifactStar';
import artifactStrength from '#content/tables/JsonArtifactStrength';
import equipEnchant from '#content/tables/JsonEquipEnchant';
import gems from '#content/tables/JsonEquipGemstone';
import equipRefine from '#content/tables/JsonEquipRefine';
import equipStrength from '#content/tables/JsonEquipStrength';
import stoneLevels from '#content/tables/JsonFushiUpLevel';
import mountRefine from '#content/tables/JsonPetgodRefine';
import mountStar from '#content/tables/JsonPetgodStar';
import mountStrength from '#content/tables/JsonPetgodStrength';
import treasureLevels from '#content/tables/JsonTreasureUpLevel';
import halos from '#content/tables/JsonZhenQi';
import type { RequestAddress } from '#data/addresses/address';
import { global } from '#data/addresses/global';
import type { Message } from '#data/codec';
import { haloExp } from '#data/halos';
import type { GenuineValue } from '#data/messages/halo';
import { HeroEquipValue } from '#data/messages/hero';
import { ResourceType as type } from '#data/ResourceType';
import { heroWith, totalsOf } from '../belongings/heroes';
import type { Piece } from '../belongings/pieceStats';
import { piecesOf, qualityOf, removePieces, valueOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { canPay, isUntrained, pushHeroes, take, updatePower } from '../rewards';
import { countGuide, countTask, lesson, task } from '../tasks';

/** What a reply calls the trained piece, and its kind. */
const kinds = {
  equip: type.EquipBid,
  treasure: type.TreasureBid,
  stone: type.StoneNewBid,
  artifact: type.ArtifactBid,
  petgod: type.PetgodBid,
};
type Name = keyof typeof kinds;

/** What a step costs that leads on from this value; nothing at the top. */
type Price = (quality: number, value: number, piece: Piece, player: Player) => string | undefined | false;

/** Why equipment rises no more: it goes up to twice the player's level. */
const TOO_HIGH = 'formation_newzbdjbndyzj';

/** All that can be trained, and what each step costs. */
const trainings: { kind: number; value: 'level' | 'refineLevel' | 'trans' | 'enchant'; priceOf: Price }[] =
  [];

/** Raises one value of a piece, as many steps as are asked for and can be paid. */
function trains(
  address: RequestAddress,
  name: Name,
  value: 'level' | 'refineLevel' | 'trans' | 'enchant',
  priceOf: Price,
  dailyTask?: number,
): void {
  // Whatever is registered here also counts in `spentOnPiece`. A training handled elsewhere has to
  // be added there by hand, as gems and stars are.
  trainings.push({ kind: kinds[name], value, priceOf });
  handle(address as RequestAddress<Message & { pid: number; num?: number }>, ({ pid, num }, player) => {
    const piece = ownPiece(player, kinds[name], pid);
    const quality = qualityOf(kinds[name], piece.id);
    // Kept so that the daily task counts the steps really made, not those asked for.
    const before = piece[value];
    // A missing, zero or negative `num` still means one step.
    for (let step = 0; step < Math.max(num ?? 1, 1); step++) {
      // The price is looked up for each step, since it depends on the value the last step has
      // reached.
      const price = priceOf(quality, piece[value], piece, player);
      // Only later steps end quietly. When five are asked for and three can be paid, three are
      // made; the first goes on to the line below, so that the player learns why nothing happened.
      if (step > 0 && !(price && canPay(player, price))) break;
      // Without a price `refuse` is evaluated before `take` is called, so nothing is taken at the
      // top.
      take(player, price || refuse(priceOf === strengthening ? TOO_HIGH : '已达到上限'));
      piece[value] += 1;
    }
    if (dailyTask) countTask(player, dailyTask, piece[value] - before);
    if (dailyTask === task.strengthen) countGuide(player, lesson.strengthen);
    return trained(player, name, piece);
  });
}

/**
 * Searches only the player's own pieces of this kind, so the pid of another player's piece or of
 * another kind is refused.
 */
const ownPiece = (player: Player, kind: number, pid: number): Piece =>
  piecesOf(player, kind).find((piece) => piece.pid === pid) ?? refuse('物品不存在');

/** The reply: the piece, and the stats of the hero who wears it. */
function trained(player: Player, name: Name, piece: Piece): object {
  // Besides reading stats, this pushes the hero and updates the power, so it has to run after the
  // piece was changed. A piece nobody wears is returned without a hero.
  const stats = wearerOf(player, piece);
  return { [name]: valueOf(kinds[name], piece), hero: stats && new HeroEquipValue(stats) };
}

/** The player learns what the trained piece has made of the hero who wears it. */
function wearerOf(player: Player, { heroPid }: Piece) {
  const wearer = heroWith(player, heroPid);
  if (!wearer) return undefined;
  pushHeroes(player, [wearer]);
  updatePower(player);
  // `pid` comes last so that it is the hero's in any case.
  return { ...totalsOf(player, wearer), pid: heroPid };
}

type Costs = Readonly<Record<string, { cost: string }>>;
/**
 * The row of a level holds the cost of leaving it, and the next row must exist. At quality 5 and
 * level 3, "5_4" has to be in the table and the cost is read from "5_3".
 */
const costIn =
  (table: Costs): Price =>
  (quality, level) =>
    `${quality}_${level + 1}` in table && table[`${quality}_${level}`]!.cost;

type Columns = Readonly<Record<string, object>>;
/**
 * The same rule for tables with one row per level and a cost column per quality, such as `cons_5`.
 */
const columnIn =
  (table: Columns): Price =>
  (quality, level) =>
    level + 1 in table && (table[level] as Record<string, string>)[`cons_${quality}`];

/**
 * The level of the piece limits its cultivation: where the row allows 3, the step from 2 costs one
 * item and at 3 there is no price. Raising the level can open further steps.
 */
const cultivation =
  (table: Readonly<Record<string, { trans_num: number }>>, item: number): Price =>
  (_quality, trans, { level }) =>
    trans < table[level]!.trans_num && amount('item', item);

/**
 * A player of level 40 can strengthen from 79 to 80, but no further, even if the table goes on.
 */
const strengthening: Price = (quality, level, _piece, player) =>
  level < profileOf(player).level * 2 &&
  `${quality}_${level + 1}` in equipStrength &&
  inSilver(equipStrength[`${quality}_${level}`]!.cost);

trains(global.equipStrength, 'equip', 'level', strengthening, task.strengthen);
trains(global.equipRefine, 'equip', 'refineLevel', costIn(equipRefine));
trains(global.equipEnchant, 'equip', 'enchant', costIn(equipEnchant));
trains(global.treasureLevelup, 'treasure', 'level', costIn(treasureLevels));
trains(global.stoneNewLevelup, 'stone', 'level', costIn(stoneLevels));
trains(global.artifactLevelup, 'artifact', 'level', columnIn(artifactStrength));
trains(global.artifactRefine, 'artifact', 'refineLevel', columnIn(artifactRefine));
trains(global.artifactTran, 'artifact', 'trans', cultivation(artifactStrength, 19017));
trains(global.petgodLevelup, 'petgod', 'level', columnIn(mountStrength));
trains(global.petgodRefine, 'petgod', 'refineLevel', columnIn(mountRefine));
trains(global.petgodTran, 'petgod', 'trans', cultivation(mountStrength, 19040));

/**
 * The position is the slot number, so slot 2 pays from `def_cost`. Reordering this would charge
 * the wrong column and distort `spentOnPiece`.
 */
const gemCosts = ['atk_cost', 'hp_cost', 'def_cost', 'mdef_cost'] as const;

handle(global.equipGemStone, ({ pid, type: slot }, player) => {
  const piece = ownPiece(player, type.EquipBid, pid);
  const column = gemCosts[slot] ?? refuse('请求无法读取');
  // The level of the gem in this slot picks the row. A missing row or an empty cost means that the
  // gem is at its top.
  take(player, gems[piece.gems[slot]!]?.[column] || refuse('已达到上限'));
  piece.gems[slot]! += 1;
  return trained(player, 'equip', piece);
});

/** Stars take other pieces of the same row, as they were found. */
function addsStars(address: typeof global.artifactStar | typeof global.petgodStar, name: Name): void {
  const stars = name === 'artifact' ? artifactStar : mountStar;
  handle(address as typeof global.artifactStar, ({ pid, upstarPids }, player) => {
    const piece = ownPiece(player, kinds[name], pid);
    // The star to be reached needs a row of its own, while the number of pieces to give up stands
    // in the row of the current star.
    if (!(piece.star + 1 in stars)) refuse('已达到上限');
    // A set, so that a pid sent twice counts as one piece.
    const offered = new Set(upstarPids);
    const { cons_num: count } = stars[piece.star]!;
    const materials = piecesOf(player, kinds[name]).filter(
      (other) => other !== piece && other.id === piece.id && offered.has(other.pid) && isUntrained(other),
    );
    // Both counts must match: with 2 needed, offering 3 of which 2 are suitable is refused rather
    // than using just those two.
    if (materials.length !== count || offered.size !== count) refuse('formation_newswbz');
    removePieces(
      player,
      kinds[name],
      materials.map((material) => material.pid),
    );
    piece.star += 1;
    return trained(player, name, piece);
  });
}
addsStars(global.artifactStar, 'artifact');
addsStars(global.petgodStar, 'petgod');

/** All that was put into a piece, pieces like it included, as "kind,id,count" joined by "|". */
export function spentOnPiece(player: Player, kind: number, piece: Piece): string {
  const quality = qualityOf(kind, piece.id);
  // Lists the values from which steps were made: a level of 3 gives 0, 1 and 2, each being the
  // value whose price was paid.
  const until = (value: number): number[] => Array.from({ length: value }, (_, step) => step);
  const stars = kind === type.PetgodBid ? mountStar : artifactStar;
  // A piece with 2 stars has used up the pieces asked for at star 0 and at star 1.
  const copies = until(piece.star).reduce((sum, star) => sum + stars[star]!.cons_num, 0);
  // Prices are worked out again with the piece and player as they are now, not read from a log.
  // Steps without a price turn into empty strings, which are filtered out before joining.
  return [
    ...trainings
      .filter((training) => training.kind === kind)
      .flatMap(({ value, priceOf }) =>
        until(piece[value]).map((step) => priceOf(quality, step, piece, player) || ''),
      ),
    ...piece.gems.flatMap((level, slot) => until(level).map((step) => gems[step]![gemCosts[slot]!])),
    copies > 0 ? `${kind},${piece.id},${copies}` : '',
  ]
    .filter(Boolean)
    .join('|');
}

handle(global.haloLevelup, ({ pid, consPids = '' }, player) => {
  const halo = ownPiece(player, type.GenuineEnergyBid, pid);
  const offered = consPids.split(',').map(Number);
  // The halo itself and those worn by a hero are never eaten, even if their pids were sent; such
  // pids are passed over silently.
  const eaten = piecesOf(player, type.GenuineEnergyBid).filter(
    (other) => other !== halo && other.heroPid === 0 && offered.includes(other.pid),
  );
  if (!eaten.length) refuse('请先选择光环');
  const limit = halos[halo.id]!.level_limit;
  // Checked before any halo is removed, so that none is lost to one that cannot rise.
  if (halo.level >= limit) refuse('已达到上限');
  removePieces(
    player,
    type.GenuineEnergyBid,
    eaten.map((other) => other.pid),
  );
  for (const { id, level } of eaten) halo.exp += haloExp.brought(halos[id]!.quality, level);
  // One feeding can bring several levels. If the next two levels needed 100 and 120, 250
  // experience would give both and leave 30. At the limit the surplus stays in `exp`.
  while (halo.level < limit && halo.exp >= haloExp.needed(halo.level)) {
    halo.exp -= haloExp.needed(halo.level);
    halo.level += 1;
  }
  const { expMax, attribute } = valueOf(type.GenuineEnergyBid, halo) as GenuineValue;
  // The halo is spread after the hero's stats, so `pid` in this reply is the halo's and not the
  // hero's.
  return { ...wearerOf(player, halo), ...halo, expMax, attribute };
});

handle(global.haloRelive, ({ pid }, player) => {
  const halo = ownPiece(player, type.GenuineEnergyBid, pid);
  // The price grows with the stars already there: 10 shards for the first star, 30 for the third.
  take(player, amount('item', haloShard, (halo.star + 1) * 10));
  halo.star += 1;
  // Here the halo sits in `value`, so `pid` remains the hero's. For a halo nobody wears only
  // `value` and `heroPid` are sent.
  return {
    ...wearerOf(player, halo),
    value: valueOf(type.GenuineEnergyBid, halo) as GenuineValue,
    heroPid: halo.heroPid,
  };
});

// A hero masters what all four pieces have reached, ten levels at a time.
handle(global.equipMaster, ({ heroPid }, player) => {
  const worn = piecesOf(player, type.EquipBid).filter((piece) => piece.heroPid === heroPid);
  // The weakest piece decides: levels 34, 27, 41 and 30 give 2. With fewer than four pieces there
  // is no mastery, which also keeps `Math.min` from running on an empty list.
  const mastered = (value: 'level' | 'refineLevel'): number =>
    worn.length < 4 ? 0 : Math.floor(Math.min(...worn.map((piece) => piece[value])) / 10);
  return { upLevel: mastered('level'), refineLevel: mastered('refineLevel') };
});
handle(global.haloMaster, () => ({ masters: [] }));
