import { StringHelper } from '#helpers/StringHelper';
import { DataManager } from '#managers/DataManager';

export const vipName = (level: number): string =>
  StringHelper.unicodeDecode(DataManager.getJsonItem('JsonVipLevelup', level)?.display_name);

/** Levels above it mark those who run the game. */
const HIGHEST_VIP = 21;

/** What stands beside a player's name, who may be one of those. */
export const vipBadge = (vip: number): string => (vip > HIGHEST_VIP ? `GM${vip - HIGHEST_VIP}` : `VIP${vip}`);

/** How far the player is on the way to the next level, which the highest one doesn't have. */
export function vipProgress(): { points: number; needed: number; next: string } {
  const { vip, vip_point: points } = DataManager.userValue;
  const next = DataManager.getJsonItem('JsonVipLevelup', vip + 1);
  const needed = (next ?? DataManager.getJsonItem('JsonVipLevelup', vip))?.need_charge ?? 0;
  return { points, needed, next: next ? vipName(vip + 1) : '' };
}
