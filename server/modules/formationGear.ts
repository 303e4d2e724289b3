/*
 * Puts gear on heroes, takes it off and strengthens it. A piece belongs to its wearer through
 * `heroPid`, with 0 for a free piece, so wearing changes the pieces and not the hero. Requests for
 * single pieces and the choice of the best all end in `wear`, which keeps the rules about slots,
 * sorts and other heroes' gear. Replies join the hero's new totals from `told` with the lists of
 * what is on and off.
 */
import { inSilver } from '#content/items';
import equipmentRows from '#content/tables/JsonItemArm';
import costs from '#content/tables/JsonEquipStrength';
import type { RequestAddress } from '#data/addresses/address';
import { formation } from '#data/addresses/formation';
import type { Message, Values } from '#data/codec';
import { compareRanks, equipRank } from '#data/equipRank';
import type { EquipValue } from '#data/messages/equip';
import { HeroEquipValue } from '#data/messages/hero';
import { ResourceType as type } from '#data/ResourceType';
import type { OwnedHero } from '../belongings/heroes';
import { pieceKinds } from '../belongings/kinds';
import type { Piece } from '../belongings/pieceStats';
import { piecesOf, qualityOf, valueOf } from '../belongings/things';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import type { Player } from '../core/state';
import { take } from '../rewards';
import { countGuide, countTask, lesson, task } from '../tasks';
import { ownHero, told } from './formation';

/**
 * Any other way, apart from choosing the best, takes the piece off.
 */
const PUT_ON = 1;
const CHOOSE_BEST = 3;

/** What the hero wears now, and what it has taken off. */
interface Change {
  equips: number[];
  unequips: number[];
}

const SLOTS = 6;

/** Puts a piece on in place of the one in its slot or of the same sort, or takes it off. */
function wear(
  player: Player,
  kind: number,
  hero: OwnedHero,
  piecePid: number,
  slot: number,
  isOn: boolean,
): Change {
  const pieces = piecesOf(player, kind);
  const piece = pieces.find(({ pid }) => pid === piecePid) ?? refuse('物品不存在');
  // Gear isn't pulled off another hero; it has to be free or already on this one.
  if (piece.heroPid > 0 && piece.heroPid !== hero.pid) refuse('已被其他武将使用');
  // Taking off needs no slot, so this comes before the slot is checked.
  if (!isOn) {
    piece.heroPid = 0;
    return { equips: [], unequips: [piecePid] };
  }
  if (!(slot >= 1 && slot <= SLOTS)) refuse('请求无法读取');
  const sort = sortOf(kind, piece.id);
  // Up to two pieces can give way at once: if a piece of sort 2 goes into slot 3 while slot 1
  // holds another of sort 2, both slots are cleared. The piece itself is left out, so that it can
  // move between slots without being named as taken off. Pieces without a sort clash by slot
  // alone; otherwise two undefined sorts would count as equal.
  const replaced = pieces.filter(
    (other) =>
      other !== piece &&
      other.heroPid === hero.pid &&
      (other.pos === slot || (sort !== undefined && sortOf(kind, other.id) === sort)),
  );
  for (const other of replaced) other.heroPid = 0;
  // Wearing binds the piece, and taking it off later doesn't undo that.
  Object.assign(piece, { heroPid: hero.pid, pos: slot, isBind: 1 });
  return { equips: [piecePid], unequips: replaced.map(({ pid }) => pid) };
}

/** A hero wears one treasure, stone or halo of each sort. */
function sortOf(kind: number, id: number): number | undefined {
  // Some tables name the sort `minor_type`, others `equip_type`; a row with neither has no sort.
  const { minor_type, equip_type } = pieceKinds[kind]!.table[id] as Partial<Record<string, number>>;
  return minor_type ?? equip_type;
}

/**
 * The slot of equipment comes from its item row, so the request has no say in it.
 */
const slotOf = ({ id }: Piece): number => equipmentRows[id]!.minor_type;

handle(formation.heroEquip, ({ pid, type: way, equipPid, isSubmit }, player) => {
  const hero = ownHero(player, pid);
  const change =
    way === CHOOSE_BEST ? wearBest(player, hero, isSubmit !== 0) : wearOne(player, hero, equipPid, way);
  if (change.equips.length) countGuide(player, lesson.wear);
  return { ...told(player, hero), ...change };
});

function wearOne(player: Player, hero: OwnedHero, equipPid: number, way: number): Change {
  // Looked up here for its slot alone; whether this hero may have it is checked in `wear`.
  const piece =
    piecesOf(player, type.EquipBid).find((other) => other.pid === equipPid) ?? refuse('物品不存在');
  return wear(player, type.EquipBid, hero, equipPid, slotOf(piece), way === PUT_ON);
}

/**
 * The best free piece for every slot; without `binds` only those that can't be traded any more. Two empty lists would take
 * everything off, so what stays on is named, too.
 */
function wearBest(player: Player, hero: OwnedHero, binds: boolean): Change {
  const pieces = piecesOf(player, type.EquipBid);
  const change: Change = { equips: [], unequips: [] };
  let isChanged = false;
  for (const slot of [1, 2, 3, 4]) {
    const fitting = pieces.filter((piece) => slotOf(piece) === slot);
    const worn = fitting.find(({ heroPid }) => heroPid === hero.pid);
    // The comparison starts from the worn piece, and an equal rank keeps what came before. So a
    // worn piece gives way only to a strictly better one.
    const best = fitting
      .filter(({ heroPid, isBind }) => heroPid === 0 && (binds || isBind === 1))
      .reduce(
        (best: Piece | undefined, piece) =>
          best && compareRanks(rankOf(piece), rankOf(best)) <= 0 ? best : piece,
        worn,
      );
    // Either nothing fits this slot or the worn piece is already the best; a worn one is still
    // named, so that it stays on.
    if (!best || best === worn) {
      if (worn) change.equips.push(worn.pid);
      continue;
    }
    isChanged = true;
    const { equips, unequips } = wear(player, type.EquipBid, hero, best.pid, slot, true);
    change.equips.push(...equips);
    change.unequips.push(...unequips);
  }
  // Naming the worn pieces fills `equips` even without a change, which is why a flag of its own
  // decides here.
  if (!isChanged) refuse('没有更好的装备');
  return change;
}

/**
 * The rank takes in the state of the piece and its gems, not just its item row.
 */
const rankOf = (piece: Piece): readonly number[] => equipRank(equipmentRows[piece.id]!, piece, piece.gems);

/** Answers the requests for the other kinds of gear; they name the piece and its slot in ways of their own. */
function wears<Request extends Message & { pid: number; type: number }, Reply extends Message>(
  address: RequestAddress<Request, Reply>,
  kind: number,
  chosen: (request: Request) => [piecePid: number, slot: number],
): void {
  handle(address, (request, player) => {
    const hero = ownHero(player, request.pid);
    const { unequips } = wear(player, kind, hero, ...chosen(request), request.type === PUT_ON);
    // Read after the change: the reply names everything of this kind that is on now, not just the
    // piece from the request.
    const worn = piecesOf(player, kind).filter(({ heroPid }) => heroPid === hero.pid);
    const change: Change = { equips: worn.map(({ pid }) => pid), unequips };
    return { ...told(player, hero), ...change } as unknown as Values<Reply>;
  });
}
// Each line says where its request keeps the piece and the slot.
wears(formation.heroHalo, type.GenuineEnergyBid, ({ genuinePid, pos }) => [genuinePid, pos]);
wears(formation.heroStoneFuShi, type.StoneBid, ({ stonePid, minorType }) => [stonePid, minorType]);
wears(formation.heroWeaponReq, type.TreasureBid, ({ treasurePid, pos }) => [treasurePid, pos]);
wears(formation.herodharmReq, type.StoneNewBid, ({ stoneNewPid, pos }) => [stoneNewPid, pos]);
// This kind and the next use a single slot, so a new piece always replaces the old one.
wears(formation.heroFetishReq, type.ArtifactBid, ({ artifactPid }) => [artifactPid, 1]);
wears(formation.heroMountReq, type.PetgodBid, ({ petgodPid }) => [petgodPid, 1]);

/** All that the hero wears rises step by step, as far as the silver and the player's level go. */
handle(formation.heroEquipOneLevel, ({ heroPid }, player) => {
  const hero = ownHero(player, heroPid);
  const { silver, level } = profileOf(player);
  const worn = piecesOf(player, type.EquipBid).filter((piece) => piece.heroPid === heroPid);
  // Infinity stands for "can't rise", as no sum with it fits into the silver. It covers pieces at
  // twice the player's level, the cap, and levels without a price row.
  const priceOf = (piece: Piece): number =>
    piece.level < level * 2
      ? Number(costs[`${qualityOf(type.EquipBid, piece.id)}_${piece.level}`]?.cost ?? Infinity)
      : Infinity;
  const risen = new Set<Piece>();
  let spent = 0;
  let steps = 0;
  for (;;) {
    // Sorted anew for each step, because the last one changed a level. The lowest piece comes
    // first: levels 3 and 5 go to 4 and 5, then 5 and 5. If the lowest is too dear or at its cap,
    // the next one that can be paid rises instead. The loop ends because each step raises a level
    // and the cap is fixed.
    const next = worn.toSorted((a, b) => a.level - b.level).find((piece) => spent + priceOf(piece) <= silver);
    if (!next) break;
    spent += priceOf(next);
    next.level += 1;
    steps += 1;
    risen.add(next);
  }
  if (!risen.size) refuse('银币不足或装备已达到上限');
  // Paid in one sum after the rises; the loop has kept it within the silver read at the start.
  take(player, inSilver(spent));
  // The task counts single levels, while the reply names each risen piece once.
  countTask(player, task.strengthen, steps);
  countGuide(player, lesson.strengthen);
  const equips = [...risen].map((piece) => valueOf(type.EquipBid, piece) as EquipValue);
  return { equips, hero: new HeroEquipValue(told(player, hero)) };
});
