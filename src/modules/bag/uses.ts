import type { TableRow, TextKey } from '#data/content';
import { broughtKinds, ItemUse, MOST_USED } from '#data/ItemUse';
import type { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { roomFor } from '#helpers/bagRoom';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

// What can be done with the items of the bag. Counts and room are read when the player taps, not when a panel was drawn.

type ItemRow = TableRow<'JsonItemDirect'>;

/** What an item takes and brings. */
type Use = Pick<
  ItemRow,
  'id' | 'minor_type' | 'need_item' | 'need_item_num' | 'islimit' | 'use_level' | 'vip_limit' | 'preview'
>;

/** One of the player's stacks, by its own number. */
export interface Stack {
  bid: number;
  pid: number;
  row: Use;
}

/** Nothing can be done with things of other kinds than items and pieces of heroes. */
export function stackOf({ bid, id, tid: pid }: ResourceValue): Stack | undefined {
  const row = bid === ResourceType.HeroFragmentBid ? useOfPieces(id) : undefined;
  const item = bid === ResourceType.DirectBid ? DataManager.getJsonItem('JsonItemDirect', id) : row;
  return item && { bid, pid, row: item };
}

function useOfPieces(id: number): Use | undefined {
  const pieces = DataManager.getJsonItem('JsonHeroFragment', id);
  return pieces && { id, minor_type: ItemUse.HeroFragment, need_item_num: pieces.need_num, islimit: 1 };
}

interface Warnings {
  full: TextKey;
  short: TextKey;
}

/** By the `islimit` of an item. */
const warnings: Readonly<Record<number, Warnings>> = {
  1: { full: 'bag_herofull', short: 'bag_herolimit' },
  2: { full: 'bag_equipfull', short: 'bag_equiplimit' },
  3: { full: 'bag_halofull', short: 'bag_halolimit' },
  4: { full: 'bag_stonefull', short: 'bag_stonelimit' },
};

/** Above this level no player gets. */
const HIGHEST_VIP = 21;

export const isFragment = ({ minor_type }: Use): boolean =>
  minor_type === ItemUse.Fragment || minor_type === ItemUse.HeroFragment;

/** How much of what an item brings has room; at most so many are used at once. */
function roomOf({ islimit = 0 }: Use): number {
  const kind = broughtKinds[islimit];
  return kind ? roomFor(kind) : MOST_USED;
}

export function ownedIn({ bid, pid }: Stack): number {
  const { Directs, HeroFragments } = DataManager;
  const stacks = bid === ResourceType.HeroFragmentBid ? HeroFragments : Directs;
  return stacks.find((stack) => stack.pid === pid)?.num ?? 0;
}

/** How many times a stack can be used, whatever room there is. */
function timesOf(stack: Stack): number {
  const { row } = stack;
  const owned = ownedIn(stack);
  if (row.minor_type === ItemUse.Key && row.need_item)
    return Math.min(owned, DataManager.getDirectByIdNum(row.need_item));
  return Math.floor(owned / (row.need_item_num ?? 1));
}

/** What can be chosen from; the server may still refuse. */
export const mostUsed = (stack: Stack): number => Math.max(1, Math.min(roomOf(stack.row), timesOf(stack)));

/** Whether a stack can be used now. If not, the player is told why. */
export function canUse(stack: Stack): boolean {
  const reason = refusalOf(stack);
  if (reason) speaker.toast(reason);
  return !reason;
}

function refusalOf(stack: Stack): string | undefined {
  const { use_level = 1, vip_limit = 0, islimit = 0 } = stack.row;
  const { level, vip } = DataManager.userValue;
  if (level < use_level) return text('bag_uselevel', use_level);
  if (vip < vip_limit) return text(vip_limit > HIGHEST_VIP ? 'bag_gm' : 'bag_vip');
  const lack = timesOf(stack) === 0 ? 'bag_shortageofprops' : undefined;
  const warning = roomOf(stack.row) === 0 ? warnings[islimit] : undefined;
  const reason = isFragment(stack.row) ? (lack ?? warning?.short) : (warning?.full ?? lack);
  return reason && text(reason);
}

/** Uses as many as there is room for; `chosen` names the reward of items that let the player choose. */
export function use({ bid, pid, row }: Stack, times: number, chosen?: number): void {
  const room = roomOf(row);
  if (room === 0) speaker.toast(text(warnings[row.islimit!]!.short));
  else if (bid === ResourceType.HeroFragmentBid)
    GlobalModel.instance.doHeroFragmentSynthesis(pid, Math.min(times, room));
  else GlobalModel.instance.doGetUseDirect(pid, Math.min(times, room) * (row.need_item_num ?? 1), chosen);
}
