/*
 * Fuses untrained things into fewer ones of the next quality, and recasts trained things back to
 * the state they were found in. Both fusion requests look up a `Kind`, choose pids from its
 * `spare` list and pass them to `fuse`, which relies on them being spare, of one quality and a
 * multiple of FUSED. A recast goes to `recastHero` or `recastPiece`; each does its checks first,
 * then takes gold, resets the stored object in place and gives back what was spent on it.
 */
import { inGold } from '#content/items';
import runeStones from '#content/tables/JsonFuShi';
import heroRows from '#content/tables/JsonHero';
import equipment from '#content/tables/JsonItemArm';
import fusions from '#content/tables/JsonSynthesis';
import recasts from '#content/tables/JsonSynthesisRecast';
import { synthesis } from '#data/addresses/synthesis';
import { batchQualities, FUSED, Fusible, MOST_FUSIONS, PRIVILEGED, PRIVILEGED_VIP } from '#data/fusion';
import { HeroState } from '#data/HeroState';
import { ResourceType as type } from '#data/ResourceType';
import { amountsOf } from '../amounts';
import { heroesOf, heroInfo, heroWith, newHero } from '../belongings/heroes';
import { spentOn, useUp } from '../belongings/spent';
import { foundPiece, piecesOf, pushThings, qualityOf, removePieces, wornPieces } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { give, giveMade, isUntrained, isUntrainedHero, merged, needRoom, pushHeroes, take } from '../rewards';
import { spentOnPiece } from './globalGear';

/**
 * What `fuse` and its handlers need to know to treat heroes, equipment and stones alike.
 */
interface Kind {
  bid: number;
  /** All that can be used up. */
  spare: (player: Player) => { pid: number; id: number }[];
  /** Those that can be made, by their quality. */
  made: (quality: number) => number[];
}

/**
 * Takes the table first and the quality later, so that the result fits `made`. Rows of another
 * quality yield an empty array, which flatMap drops.
 */
const idsOf = (rows: Readonly<Record<string, { id: number; quality: number }>>) => (quality: number) =>
  Object.values(rows).flatMap((row) => (row.quality === quality ? row.id : []));

const gear = (bid: number, made: Kind['made']): Kind => ({
  bid,
  made,
  spare: (player) => piecesOf(player, bid).filter(isUntrained),
});

/** Heroes that a player can begin as are made of nobody. */
const OF_THE_WORLD = 1;

const kinds: Readonly<Record<number, Kind>> = {
  [Fusible.heroes]: {
    bid: type.HeroBid,
    spare: (player) => heroesOf(player).heroes.filter((hero) => isUntrainedHero(player, hero)),
    // Only heroes at evolve stage 1 qualify, so a fusion can't bring one that has already evolved.
    made: (quality) =>
      Object.values(heroRows).flatMap((row) =>
        row.hero_quality === quality && row.evolve_stage === 1 && row.hero_type === OF_THE_WORLD
          ? row.id
          : [],
      ),
  },
  [Fusible.equipment]: gear(type.EquipBid, idsOf(equipment)),
  [Fusible.stones]: gear(type.StoneBid, idsOf(runeStones)),
};

const UNREADABLE = '请求无法读取';

const qualityIn = ({ bid }: Kind, id: number): number =>
  bid === type.HeroBid ? heroRows[id]!.hero_quality : qualityOf(bid, id);

/** Makes one better thing of every five, and tells what came of it. */
function fuse(player: Player, number: number, quality: number, pids: readonly number[]): number[] {
  const kind = kinds[number]!;
  // If several rows match, the last one counts. This lookup comes before anything is taken, so a
  // quality without a row costs the player nothing.
  const row =
    Object.values(fusions).findLast((other) => other.type === number && other.before_num === quality) ??
    refuse('这个品质无法合成');
  // Must come out whole, as it multiplies the cost and sets how many things are made: ten pids at
  // five to a fusion give 2.
  const count = pids.length / FUSED;
  take(player, row.cost, count);
  if (kind.bid === type.HeroBid) useUp(player, pids);
  else removePieces(player, kind.bid, pids);
  const possible = kind.made(quality + 1);
  // Each result is drawn separately with equal chances, so one batch can bring the same id twice.
  const made = Array.from({ length: count }, () => possible[Math.floor(Math.random() * possible.length)]!);
  giveMade(
    player,
    made.map((id) => ({ bid: kind.bid, id, num: 1 })),
  );
  return made;
}

handle(synthesis.synthesis, ({ pids = '', type: number }, player) => {
  const kind = kinds[number] ?? refuse(UNREADABLE);
  // The set drops repeated pids, so "7,7,8,9,10" leaves four and is refused below instead of
  // counting one thing twice.
  const chosen = [...new Set(pids.split(',').map(Number))];
  const found = kind.spare(player).filter(({ pid }) => chosen.includes(pid));
  // The set holds the distinct qualities found: anything in `others` means a mixed choice. The
  // default 0 appears only if nothing was found, and the length check refuses that before `fuse`
  // could use it.
  const [quality = 0, ...others] = new Set(found.map(({ id }) => qualityIn(kind, id)));
  if (chosen.length !== FUSED || found.length !== FUSED) refuse('所选材料已不能合成');
  if (others.length) refuse('synthesis_pzxtwfhc');
  const [id] = fuse(player, number, quality, chosen);
  return {
    heroId: number === Fusible.heroes ? id : undefined,
    equipId: number === Fusible.equipment ? id : undefined,
    stoneId: number === Fusible.stones ? id : undefined,
  };
});

handle(synthesis.synthesisbatch, ({ quality, type: number, num }, player) => {
  const kind = kinds[number] ?? refuse(UNREADABLE);
  const column = batchQualities[number as Fusible].indexOf(quality);
  // The negated range also refuses NaN, which a plain `num < 1 || num > MOST_FUSIONS` would let
  // through.
  if (column < 0 || !(num >= 1 && num <= MOST_FUSIONS)) refuse(UNREADABLE);
  if (column === PRIVILEGED && profileOf(player).vip < PRIVILEGED_VIP) refuse('VIP等级不足');
  const spare = kind.spare(player).filter(({ id }) => qualityIn(kind, id) === quality);
  const deletePids = spare.slice(0, num * FUSED).map(({ pid }) => pid);
  // All or nothing: for num 3 at five each, 14 spare things are refused, not turned into two
  // fusions.
  if (deletePids.length < num * FUSED) refuse('synthesis_noQuantity');
  const made = fuse(player, number, quality, deletePids);
  return {
    deletePids,
    heroIds: number === Fusible.heroes ? made : [],
    equipIds: number === Fusible.equipment ? made : [],
    stoneIds: number === Fusible.stones ? made : [],
  };
});

// What is recast stays the player's, as it was found; what was spent on it comes back.

const HEROES = 1;
/** What requests call the kinds after the heroes, from 2 on. */
const recastGear = [type.EquipBid, type.TreasureBid, type.StoneNewBid, type.ArtifactBid, type.PetgodBid];

handle(synthesis.synthesisrecast, ({ pids = '', type: number }, player) => {
  const pid = Number(pids);
  return { values: number === HEROES ? recastHero(player, pid) : recastPiece(player, number, pid) };
});

const payRecast = (player: Player, number: number, quality: number): void => {
  const row = Object.values(recasts).findLast(
    (other) => other.recast_type === number && other.quality === quality,
  );
  // Without a matching row the recast costs 0 gold.
  take(player, inGold(row?.costgold ?? 0));
};

function recastHero(player: Player, pid: number) {
  const hero = heroWith(player, pid) ?? refuse('武将不存在');
  if (pid === profileOf(player).hpid || heroInfo(player, hero).state !== HeroState.Idle)
    refuse('所选武将正在使用');
  // Copied before the reset below, because the list is still needed for `give` at the end.
  const spent = [...spentOn(hero)];
  if (!spent.length) refuse('这名武将还没有培养过');
  // Heroes whom its training has taken come back, too.
  needRoom(player, spent);
  // Has to come before the reset, which may change `hero.id` and with it the quality that sets the
  // price.
  payRecast(player, HEROES, heroRows[hero.id]!.hero_quality);
  for (const [kind, piece] of wornPieces(player, pid)) {
    // 0 means worn by nobody; `recastPiece` refuses pieces whose heroPid is above 0.
    piece.heroPid = 0;
    pushThings(player, kind, [piece]);
  }
  // A character is no training: it stays.
  const { name, character, rolled, found = hero.id } = hero;
  // `found` falls back to the present id if the hero has no other on record. Later keys win over
  // those of `newHero`, so pid, name and character survive, while `spent` and `found` are cleared.
  Object.assign(hero, { ...newHero(found), pid, name, character, rolled, spent: [], found: undefined });
  pushHeroes(player, [hero]);
  return give(player, spent);
}

function recastPiece(player: Player, number: number, pid: number) {
  // Type 2 is index 0, equipment. A number outside the list gives undefined and is refused.
  const kind = recastGear[number - 2] ?? refuse(UNREADABLE);
  const piece = piecesOf(player, kind).find((other) => other.pid === pid) ?? refuse('物品不存在');
  if (piece.heroPid > 0) refuse('所选物品正在使用');
  const spent = spentOnPiece(player, kind, piece) || refuse('这件物品还没有培养过');
  needRoom(player, spent);
  payRecast(player, number, qualityOf(kind, piece.id));
  // Changes the stored piece itself, keeping its pid and whether it is bound; the other fields
  // that `foundPiece` sets start afresh.
  Object.assign(piece, { ...foundPiece(kind, piece.id), pid, isBind: piece.isBind });
  pushThings(player, kind, [piece]);
  return give(player, merged(amountsOf(spent)));
}
