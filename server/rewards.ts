import heroRows from '#content/tables/JsonHero';
import itemRows from '#content/tables/JsonItemDirect';
import resourceRows from '#content/tables/JsonResBase';
import { global } from '#data/addresses/global';
import { fullBags } from '#data/fullBags';
import { HeroState } from '#data/HeroState';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { twinOf } from '#data/twins';
import { isUntrained as isUntrainedInfo, isUnusedPiece } from '#data/untrained';
import { type Amount, type Amounts, amountsOf } from './amounts';
import { addHero, battleNumOf, heroesOf, heroInfo, type OwnedHero } from './belongings/heroes';
import { pieceKinds, stackKinds } from './belongings/kinds';
import type { Piece } from './belongings/pieceStats';
import {
  capacitiesOf,
  countOf,
  newPid,
  newPiece,
  piecesOf,
  pushThings,
  removePieces,
  stacksOf,
  wornPieces,
} from './belongings/things';
import { refuse } from './core/handlers';
import { log } from './core/log';
import { neededExp, profileOf, pushValues, resources } from './core/profile';
import { updateRedDots } from './core/redDots';
import type { Player } from './core/state';
import { noteSpending } from './ledger';

/** What a player has earned by then is paid before anything else is given, so that the client shows each gain alone. */
export const settling: ((player: Player) => void)[] = [];

/**
 * Gives the player these things and tells the client what it holds now. What comes back is for the reply:
 * `return { values: give(player, row.rewards) };`
 */
export function give(player: Player, what: Amounts, times = 1): ResourceValue[] {
  const amounts = amountsOf(what, times).filter(({ num }) => num > 0);
  for (const settle of settling) settle(player);
  for (const amount of amounts) add(player, amount);
  return amounts.map((amount) => new ResourceValue(amount));
}

/** As `give`, for what the player has made: nobody buys that, or silver would turn into gold. */
export function giveMade(player: Player, what: Amounts): ResourceValue[] {
  const values = give(player, what);
  for (const { bid, num } of values) {
    if (!(bid in pieceKinds)) continue;
    const made = piecesOf(player, bid).slice(-num);
    for (const piece of made) piece.isBind = 1;
    pushThings(player, bid, made);
  }
  return values;
}

/** Takes a price and tells the client what is left. Refuses the request when the player can't pay all of it. */
export function take(player: Player, price: Amounts, times = 1): void {
  const amounts = payable(player, price, times);
  for (const amount of amounts) if (!hasEnough(player, amount)) refuse(lackOf(amount));
  for (const amount of amounts) remove(player, amount);
  const gold = amounts.find(({ bid, id }) => bid === ResourceType.ResourceBid && id === ResourceType.GoldID);
  if (gold) noteSpending(player, gold.num);
}

export const canPay = (player: Player, price: Amounts, times = 1): boolean =>
  payable(player, price, times).every((amount) => hasEnough(player, amount));

/** The price as the player can pay it: what is short of an item comes from its twin, if that suffices. */
function payable(player: Player, price: Amounts, times: number): Amount[] {
  const split = (amount: Amount): Amount[] => {
    const { bid, id, num } = amount;
    const twin = bid === ResourceType.DirectBid ? { bid, id: twinOf(id, itemRows[id]), num: 0 } : undefined;
    const owned = held(player, amount);
    if (!twin?.id || num <= owned || num > owned + held(player, twin)) return [amount];
    return [
      { bid, id, num: owned },
      { ...twin, num: num - owned },
    ];
  };
  return merged(merged(amountsOf(price, times)).flatMap(split));
}

/** A price below nothing can't be paid: it would be a gift. */
const hasEnough = (player: Player, amount: Amount): boolean =>
  amount.num >= 0 && held(player, amount) >= amount.num;

/** The same thing named twice is one amount. */
export function merged(amounts: readonly Amount[]): Amount[] {
  const sums = new Map<string, Amount>();
  for (const { bid, id, num } of amounts) {
    const key = `${bid},${id}`;
    sums.set(key, { bid, id, num: num + (sums.get(key)?.num ?? 0) });
  }
  return [...sums.values()];
}

type Counted = (typeof resources)[keyof typeof resources];

const fieldOf = (id: number): Counted | undefined => resources[id as keyof typeof resources];

function add(player: Player, { bid, id, num }: Amount): void {
  const made = <T>(make: () => T): T[] => Array.from({ length: num }, make);
  if (bid === ResourceType.ResourceBid) change(player, id, num);
  else if (bid === ResourceType.HeroBid)
    pushHeroes(
      player,
      made(() => addHero(player, id)),
    );
  else if (bid in pieceKinds)
    pushThings(
      player,
      bid,
      made(() => newPiece(player, bid, id)),
    );
  else if (bid in stackKinds) stack(player, bid, id, num);
  else log.warn(`Nobody can own "${bid},${id}".`);
}

function remove(player: Player, { bid, id, num }: Amount): void {
  if (bid === ResourceType.ResourceBid) change(player, id, -num);
  else if (bid in stackKinds) stack(player, bid, id, -num);
  else {
    const pids = spare(player, bid, id).slice(0, num);
    if (bid === ResourceType.HeroBid) removeHeroes(player, pids);
    else removePieces(player, bid, pids);
  }
}

/** Messages carry no higher number. Silver travels as a text. */
const MOST = 2 ** 31 - 1;

function change(player: Player, id: number, num: number): void {
  const field = fieldOf(id);
  if (!field) return log.warn(`Nobody can own the resource ${id}.`);
  const profile = profileOf(player);
  const count = Number(profile[field]) + num;
  if (field === 'morale' || field === 'soldier_num') profile[field] = String(count);
  else profile[field] = field === 'silver' ? count : Math.min(count, MOST);
  if (field === 'exp') levelUp(player);
  else pushValues(player, field);
}

/** Experience fills one level after the other. */
function levelUp(player: Player): void {
  const profile = profileOf(player);
  const { level } = profile;
  while (profile.max_exp > 0 && profile.exp >= profile.max_exp) {
    profile.exp -= profile.max_exp;
    profile.level += 1;
    profile.max_exp = neededExp(profile.level);
  }
  if (profile.level === level) return pushValues(player, 'exp');
  pushValues(player, 'exp', 'max_exp', 'level');
  // A level may come without a request, and what it brings waits behind a red dot.
  updateRedDots(player);
}

function stack(player: Player, kind: number, id: number, num: number): void {
  const stacks = stacksOf(player, kind);
  let stored = stacks.find((other) => other.id === id);
  if (!stored) stacks.push((stored = { pid: newPid(player), id, num: 0 }));
  stored.num += num;
  if (stored.num <= 0) stacks.splice(stacks.indexOf(stored), 1);
  pushThings(player, kind, [stored]);
}

function held(player: Player, { bid, id }: Amount): number {
  const field = bid === ResourceType.ResourceBid ? fieldOf(id) : undefined;
  if (field) return Number(profileOf(player)[field]);
  return bid in stackKinds ? countOf(player, bid, id) : spare(player, bid, id).length;
}

/** Pieces and heroes that can be paid with: nobody uses them, and nothing was put into them. */
function spare(player: Player, kind: number, id: number): number[] {
  const isHero = kind === ResourceType.HeroBid;
  const fitting = isHero
    ? heroesOf(player).heroes.filter((hero) => isUntrainedHero(player, hero))
    : piecesOf(player, kind).filter(isUntrained);
  return fitting.filter((other) => other.id === id).map(({ pid }) => pid);
}

export const isUntrained = (piece: Piece): boolean =>
  isUnusedPiece({ ...piece, gemstone: piece.gems.join() });

/** The player's own hero is never used up. */
export function isUntrainedHero(player: Player, hero: OwnedHero): boolean {
  const info = heroInfo(player, hero);
  return (
    info.state === HeroState.Idle &&
    hero.pid !== profileOf(player).hpid &&
    isUntrainedInfo(info, heroRows[hero.id]?.hero_star ?? 0)
  );
}

export const pushHeroes = (player: Player, heroes: readonly OwnedHero[]): void =>
  player.push(global.pushHero, { heroList: heroes.map((hero) => heroInfo(player, hero)) });

/** How many more heroes or pieces of a kind the player's bag holds. What is worn takes no room, but every hero does. */
export function roomFor(player: Player, kind: number): number {
  const isHero = kind === ResourceType.HeroBid;
  const capacity = capacitiesOf(player)[isHero ? HERO_CAPACITY : (pieceKinds[kind]?.capacity ?? 0)];
  const held = isHero
    ? heroesOf(player).heroes.length
    : piecesOf(player, kind).filter(({ heroPid }) => heroPid === 0).length;
  return Math.max(0, (capacity ?? Infinity) - held);
}

/** Refuses the request when the bags can't hold all of this. */
export function needRoom(player: Player, what: Amounts, times = 1): void {
  for (const { bid, num } of merged(amountsOf(what, times))) {
    const full = fullBags[bid];
    if (full && roomFor(player, bid) < num) refuse(full);
  }
}

/** The row of JsonCapacity for heroes. */
const HERO_CAPACITY = 2;

/** All heroes, as the client asks for them. */
export const heroList = (player: Player) => ({
  heroList: heroesOf(player).heroes.map((hero) => heroInfo(player, hero)),
  maxNum: capacitiesOf(player)[HERO_CAPACITY],
});

/** Heroes that are gone for good leave behind what they wore. No push removes one, so the whole list comes anew. */
export function removeHeroes(player: Player, pids: readonly number[]): void {
  for (const pid of pids) for (const [, piece] of wornPieces(player, pid)) piece.heroPid = 0;
  const owned = heroesOf(player);
  owned.heroes = owned.heroes.filter(({ pid }) => !pids.includes(pid));
  player.push(global.heroInfo, heroList(player));
}

/** The player's strength has changed with that of the team. */
export function updatePower(player: Player): void {
  const profile = profileOf(player);
  const battleNum = battleNumOf(player);
  if (battleNum === profile.battleNum) return;
  profile.battleNum = battleNum;
  player.push(global.pushPlayerBattleNum, { battleNum: String(battleNum) });
}

/** The client answers the first two with the way to get more. */
function lackOf({ bid, id }: Amount): string {
  if (bid === ResourceType.ResourceBid && (id === ResourceType.GoldID || id === ResourceType.HeroSoulID))
    return `${bid}_${id}`;
  const table = { [ResourceType.ResourceBid]: resourceRows, [ResourceType.HeroBid]: heroRows }[bid];
  const row = (table ?? (stackKinds[bid] ?? pieceKinds[bid])?.table)?.[id];
  return `${(row as { name?: string } | undefined)?.name ?? '材料'}不足`;
}
