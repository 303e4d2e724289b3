import regions from '#content/tables/JsonOrehole';
import rows from '#content/tables/JsonOreholeCreate';
import weariness from '#content/tables/JsonOreholeOverLoad';
import { BattleType } from '#data/battles';
import { earned, lossAfter, type Spot, yieldsOf } from '#data/mines';
import { Slot } from '#data/Slot';
import type { Amount } from '../amounts';
import { now } from '../core/clock';
import { light } from '../core/redDots';
import { type Player, record, type World } from '../core/state';
import { type LineUp, opponentOf, weakened } from '../fight/lineUps';
import { roleOf } from '../players/strangers';
import { raids } from '../raids';
import { Feat, noteFeat } from './feats';
import { miners, minersOf } from './miners';
import { send, tell, wordsOf } from './stories';

// Players of all servers hold mines, each at most one. Invented ones come and go, and now and then try to take one from a
// real player, whose mines are less well defended the longer they are held.

export type Mine = (typeof rows)[string];

/** Somebody holds a mine. Times are moments of the server's clock. */
export interface Holding {
  by: number;
  since: number;
  protectedUntil: number;
  /** When an invented player comes for it. */
  raidAt: number;
  /** Cards that let it bring more for a while. */
  boosts: { percent: number; from: number; until: number }[];
}

const HOUR = 3600;
/** Invented players move at these intervals, so many of them. */
const STEP = HOUR / 4;
const MOVES = 2;
/** How much of the time in which nobody looked is made up for. */
const MADE_UP = 48 * HOUR;
/** The part of the mines that somebody holds. */
const TAKEN = 0.75;
const LONGEST_HELD = 20 * HOUR;
/** Most who come fail as long as the holder isn't tired. */
const rivals = raids({ battleType: BattleType.mine, invented: miners, respite: 5 * HOUR, rivals: 8 });

const mines = Object.values(rows);
const anyOf = <T>(list: readonly T[]): T => list[Math.floor(Math.random() * list.length)]!;

export const pagesOf = (region: number): number =>
  Math.max(0, ...mines.filter(({ r_id }) => r_id === region).map(({ page }) => page));
export const minesOn = (region: number, page: number): Mine[] =>
  mines.filter((mine) => mine.r_id === region && mine.page === page);
export const mineAt = ({ regionId, pageId, pagePos }: Spot): Mine | undefined =>
  minesOn(regionId, pageId).find(({ pos }) => pos === pagePos);

type Holdings = Record<number, Holding>;

const kept = record('mines', (_world: World) => {
  const holdings: Holdings = {};
  for (const mine of mines) resettle(holdings, mine, now() - Math.floor(Math.random() * LONGEST_HELD));
  return { holdings, at: now() };
});

/** Who holds which mine now, by the mine's id. */
export function holdingsOf(world: World): Readonly<Holdings> {
  const field = kept(world);
  field.at = Math.max(field.at, now() - MADE_UP);
  while (field.at + STEP <= now()) {
    field.at += STEP;
    live(world, field.holdings, field.at);
  }
  return field.holdings;
}

function live(world: World, holdings: Holdings, at: number): void {
  for (const mine of mines) {
    const holding = holdings[mine.id];
    if (holding && world.players.has(holding.by) && holding.raidAt <= at) raid(world, mine, holding, at);
  }
  for (let move = 0; move < MOVES; move += 1) {
    const mine = anyOf(mines);
    if (!world.players.has(holdings[mine.id]?.by ?? 0)) resettle(holdings, mine, at);
  }
}

/** Another invented player comes, or nobody. */
function resettle(holdings: Holdings, { id, r_id }: Mine, since: number): void {
  delete holdings[id];
  const busy = new Set(Object.values(holdings).map(({ by }) => by));
  const idle = minersOf[r_id]!.filter((one) => !busy.has(one.id));
  if (Math.random() < TAKEN) holdings[id] = newHolding(anyOf(idle).id, since);
}

const newHolding = (by: number, since: number): Holding => ({
  by,
  since,
  protectedUntil: 0,
  boosts: [],
  raidAt: since + rivals.pause(),
});

function raid(world: World, mine: Mine, holding: Holding, at: number): void {
  holding.raidAt = at + rivals.pause();
  if (holding.protectedUntil > at) return;
  const busy = Object.values(kept(world).holdings).map(({ by }) => by);
  const { rival, won, key } = rivals.fight(world, defendersOf(world, holding, at), busy);
  decide(world, mine, { attacker: rival, won, key, at });
}

export const defendersOf = (world: World, { by, since }: Holding, at = now()): LineUp =>
  weakened(opponentOf(world, by)!, 1 - lossAfter(weariness, at - since));

/** What a mine has brought its holder by then: gold, and silver. */
export function gainsOf({ output, r_id }: Mine, { since, boosts }: Holding, at = now()): Amount[] {
  return yieldsOf(output, regions[r_id]!.output_time).map((one) => {
    const upTo = (moment: number): number => earned(one, Math.min(moment, at) - since);
    const more = boosts.map(({ percent, from, until }) => ((upTo(until) - upTo(from)) * percent) / 100);
    return { bid: one.bid, id: one.id, num: Math.floor(more.reduce((sum, part) => sum + part, upTo(at))) };
  });
}

interface Own {
  mine: Mine;
  holding: Holding;
}

const heldBy = (holdings: Holdings, id: number): Own | undefined => {
  const own = Object.entries(holdings).find(([, { by }]) => by === id);
  return own && { mine: rows[own[0]]!, holding: own[1] };
};

export const ownMine = ({ world, id }: Player): Own | undefined => heldBy(holdingsOf(world), id);

light(Slot.ownMine, (player) => ownMine(player) !== undefined);

/** Ends a holding. What it has brought is still to be given. */
export function vacate(world: World, mine: Mine, at = now()): Amount[] {
  const { holdings } = kept(world);
  const holding = holdings[mine.id]!;
  delete holdings[mine.id];
  const gains = gainsOf(mine, holding, at);
  noteFeat(world, Feat.gold, mine.r_id, holding.by, gains[0]!.num);
  return gains;
}

/** The mine is free, and its new holder leaves another one for it. */
export function settle(world: World, mine: Mine, by: number, at = now()): void {
  const player = world.players.get(by);
  const older = player && heldBy(kept(world).holdings, by);
  if (older) {
    const gains = vacate(world, older.mine, at);
    const text = `你离开${older.mine.name}，前往${mine.name}，带走${wordsOf(gains)}。`;
    tell(player, ['更换矿场', true], text, { at });
    send(player, '更换矿场', text, gains);
  }
  kept(world).holdings[mine.id] = newHolding(by, at);
}

/**
 * Gives the player a mine that has brought something for so many hours, and for which nobody comes at once; none when real
 * players hold them all.
 */
export function holdSince(player: Player, region: number, hours: number): void {
  const { world } = player;
  const holdings = holdingsOf(world);
  const isReal = ({ id }: Mine): boolean => world.players.has(holdings[id]?.by ?? 0);
  const mine = mines.find((one) => one.r_id === region && !isReal(one));
  if (!mine) return;
  settle(world, mine, player.id, now() - hours * HOUR);
  holdings[mine.id]!.raidAt = now() + rivals.pause();
}

interface Attack {
  attacker: number;
  won: boolean;
  /** Shows the fight again. */
  key: string;
  at?: number;
}

/** What follows from a fight for a mine. Both sides are told, as far as they are real. */
export function decide(world: World, mine: Mine, { attacker, won, key, at = now() }: Attack): void {
  const holder = kept(world).holdings[mine.id]!.by;
  const [theirs, ours] = [world.players.get(attacker), world.players.get(holder)];
  const [name, other] = [attacker, holder].map((id) => roleOf(world, id)!.nickname);
  if (!won) {
    noteFeat(world, Feat.withstood, mine.r_id, holder);
    if (theirs) tell(theirs, ['抢夺失败', false], `你未能从${other}手中夺下${mine.name}。`, { key, at });
    if (ours) tell(ours, ['守矿成功', true], `${name}来抢${mine.name}，被你击退。`, { key, at });
    return;
  }
  const gains = vacate(world, mine, at);
  settle(world, mine, attacker, at);
  noteFeat(world, Feat.taken, mine.r_id, attacker);
  if (theirs) tell(theirs, ['抢夺成功', true], `你从${other}手中夺下${mine.name}。`, { key, at });
  if (!ours) return;
  const text = `${name}夺走了你的${mine.name}，你带走${wordsOf(gains)}。`;
  tell(ours, ['矿场失守', false], text, { key, at });
  send(ours, '矿场失守', text, gains);
}
