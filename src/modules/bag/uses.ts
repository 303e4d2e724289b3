import type { TableRow, TextKey } from '#data/content';
import { broughtKinds, ItemUse, MOST_USED } from '#data/ItemUse';
import { ResourceType } from '#data/ResourceType';
import { speaker } from '#framework/speaker';
import { roomFor } from '#helpers/bagRoom';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { GlobalModel } from '#managers/GlobalModel';

// What can be done with the items of the bag. Counts and room are read when the player taps, not when a panel was drawn.

export type ItemRow = TableRow<'JsonItemDirect'>;

/** One of the player's stacks, by its own number. */
export interface Stack {
  pid: number;
  row: ItemRow;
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

export const isFragment = ({ minor_type }: ItemRow): boolean =>
  minor_type === ItemUse.Fragment || minor_type === ItemUse.HeroFragment;

/** How much of what an item brings has room; at most so many are used at once. */
function roomOf({ islimit = 0 }: ItemRow): number {
  const kind = broughtKinds[islimit];
  return kind ? roomFor(kind) : MOST_USED;
}

/** How many times a stack can be used, whatever room there is. */
function timesOf({ pid, row }: Stack): number {
  const owned = DataManager.getDirectByPid(pid)?.num ?? 0;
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

/** Makes as many of a hero as there are pieces and room for. */
export function joinFragments(pid: number): void {
  const { itemId = 0, num = 0 } = DataManager.HeroFragments.find((stack) => stack.pid === pid) ?? {};
  const count = Math.floor(num / (DataManager.getJsonItem('JsonHeroFragment', itemId)?.need_num ?? Infinity));
  const room = roomFor(ResourceType.HeroBid);
  if (count === 0) speaker.toast(text('bag_shortageofprops'));
  else if (room === 0) speaker.toast(text('bag_herolimit'));
  else GlobalModel.instance.doHeroFragmentSynthesis(pid, Math.min(count, room));
}

/** Uses as many as there is room for; `chosen` names the reward of items that let the player choose. */
export function use({ pid, row }: Stack, times: number, chosen?: number): void {
  const room = roomOf(row);
  if (room === 0) speaker.toast(text(warnings[row.islimit!]!.short));
  else GlobalModel.instance.doGetUseDirect(pid, Math.min(times, room) * (row.need_item_num ?? 1), chosen);
}
