/*
 * Ties each tab to its pool: what kind of thing it gives, which rows of `JsonShopSummon` stand
 * behind its draws, and the keys of its texts. The view looks entries up by tab index, so heroes
 * must stay at 0 and equipment at 1, as in the tab bar. `contentOf` works from a row alone and
 * serves both banner and preview.
 */
import { Pool, PoolRow } from '#data/draws';
import { ResourceValue } from '#data/messages/common';
import { ResourceType } from '#data/ResourceType';
import { itemOf } from '#helpers/items';
import { DataManager } from '#managers/DataManager';

const HERO = { bid: ResourceType.HeroBid };
const EQUIPMENT = { bid: ResourceType.EquipBid };

/** By tab: what is drawn, the rows of its pools, and the texts that belong to them. */
export const pools = [
  {
    pool: Pool.heroes,
    bid: ResourceType.HeroBid,
    full: 'gashapon_herolimit',
    general: PoolRow.heroes,
    special: PoolRow.specialHeroes,
    one: 'gashapon_ordinaryone',
    ten: 'gashapon_ordinaryten',
    some: 'gashapon_ordinarysome',
    specialOne: 'gashapon_recruitone',
    specialTen: 'gashapon_recruitten',
    /** The draws below the large ones. */
    lesser: { row: PoolRow.heroes, title: 'gashapon_ordinaryrecruitment', tips: 'gashapon_ordinarytips' },
  },
  {
    pool: Pool.equipment,
    bid: ResourceType.EquipBid,
    full: 'gashapon_equiplimit',
    general: PoolRow.equipment,
    special: PoolRow.specialEquipment,
    one: 'gashapon_treasurehuntone',
    ten: 'gashapon_treasurehuntten',
    some: 'gashapon_treasurehuntsome',
    specialOne: 'gashapon_specialhuntone',
    specialTen: 'gashapon_specialhuntten',
    lesser: {
      row: PoolRow.specialEquipment,
      title: 'gashapon_specialtreasurehunt',
      tips: 'gashapon_specialqualityequip',
    },
  },
] as const;

/** What can come from a pool, the best first. */
export function contentOf(row: number): ResourceValue[] {
  const preview = DataManager.getJsonItem('JsonShopSummon', row)?.preview ?? '';
  // `parseInt` reads the leading number of an entry and ignores what follows it.
  const ids = preview.split(',').map((entry) => Number.parseInt(entry));
  // The first id decides for the whole row, so a row mustn't mix heroes and equipment.
  const { bid } = DataManager.getJsonItem('JsonHero', ids[0]!) ? HERO : EQUIPMENT;
  const qualityOf = (value: ResourceValue): number => itemOf(value)?.quality ?? 0;
  const godOf = ({ id }: ResourceValue): number => DataManager.getJsonItem('JsonHero', id)?.if_god ?? 0;
  // Equal quality gives 0, which lets `||` go on to `if_god`. Qualities 5, 7, 7 with `if_god` 0,
  // 0, 1 come out as third, second, first.
  return ids
    .map((id) => new ResourceValue({ bid, id, num: 1 }))
    .toSorted((one, other) => qualityOf(other) - qualityOf(one) || godOf(other) - godOf(one));
}
