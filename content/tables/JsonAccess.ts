import { card } from '#data/levies';
import {
  advancePill,
  amount,
  breakthroughPill,
  friendship,
  heroDouble,
  kindOf,
  meritToken,
  refiningStone,
} from '../items';
import { mazes } from '../mazes';
import { stocks } from '../merchant';
import { shopPages } from '../shop';
import { numbered, table } from '../table';
import { way } from './JsonAccessIcon';
import books from './JsonCityCollegeShop';
import seals from './JsonCityDrugstoreMake';
import chests from './JsonEverydayTaskGift';
import catchItems from './JsonItemCatch';
import goods from './JsonShop';

interface Access {
  /** Kind of the items, and their ids joined by ","; "0" stands for every item of the kind. */
  major_type: number;
  item_id: string;
  /** Ways joined by ",". */
  Access_ID: string;
  /** An item "kind,id" that is shown in place of the asked one; empty for none. */
  Access_ID2: string;
}

const items = (ids: readonly (number | string)[]): string[] => ids.map((id) => amount('item', Number(id)));
const resources = (...ids: number[]): string[] => ids.map((id) => amount('resource', id));

const inShop = Object.values(goods).filter(
  ({ is_show, purchase_type }) => is_show && (shopPages as readonly number[]).includes(purchase_type),
);
const atMerchant = Object.values(stocks).flatMap(({ offers }) => offers);

/** Where things come from, the best way first. */
const sources: readonly (readonly [from: number, things: readonly string[]])[] = [
  [way.silver, resources(99901)],
  [way.levy, [...resources(99901), ...items([card.item])]],
  [way.recharge, resources(99902)],
  [way.houses, resources(99904, 99935)],
  [way.barracks, resources(99937)],
  [way.heroSacrifice, [...resources(99903), ...items([advancePill])]],
  [way.heroExchange, items([breakthroughPill, heroDouble])],
  [way.treasureBreakdown, items([19014])],
  [way.stoneBreakdown, items([19012])],
  [way.sealWorkshop, [...items(Object.keys(seals)), ...resources(99907)]],
  [way.bookMarket, items(Object.keys(books))],
  [way.shop, inShop.map(({ purchase_things }) => purchase_things)],
  [way.merchant, atMerchant.map(([thing]) => thing)],
  [way.equipmentBreakdown, items([refiningStone])],
  [way.artifactBreakdown, items([19017])],
  [way.map, [...Object.keys(catchItems).map((id) => amount('catchItem', Number(id))), ...resources(99937)]],
  [way.floors, resources(99901, 99903, 99911)],
  [way.dailyTasks, Object.values(chests).flatMap(({ vitality_reward }) => vitality_reward.split('|'))],
  [way.arena, [...resources(99907, 99921, 99925, 99930), ...items([meritToken])]],
  [way.guild, resources(99908)],
  [way.friends, resources(friendship)],
  [way.maze, mazes.map(({ lord }) => amount('heroFragment', lord.id))],
];

const access = (major_type: number, item_id: string, ...from: number[]): Access => ({
  major_type,
  item_id,
  Access_ID: from.join(),
  Access_ID2: '',
});

/** What comes in so many ways that there is one row for the whole kind, and whatever players may sell. */
const kinds = [
  access(kindOf('equipment'), '0', way.equipmentDraws, way.merchant, way.floors),
  access(kindOf('hero'), '0', way.recruiting),
  access(kindOf('food'), '0', way.shop),
  access(999, '999', way.floors, way.map),
];

const waysTo = new Map<string, number[]>();
for (const [from, things] of sources)
  for (const key of new Set(things.map((thing) => thing.split(',', 2).join())))
    waysTo.set(key, [...(waysTo.get(key) ?? []), from]);

/** Things of one kind that are had in the same ways share a row. */
const rows = new Map<string, Access>();
for (const [key, ways] of waysTo) {
  const [kind, id = ''] = key.split(',');
  if (kinds.some(({ major_type }) => major_type === Number(kind))) continue;
  const row = rows.get(`${kind}:${ways.join()}`);
  if (row) row.item_id += `,${id}`;
  else rows.set(`${kind}:${ways.join()}`, access(Number(kind), id, ...ways));
}

/** Where each item can be had. The first row that fits counts. */
export default table<Access>(numbered(1, [...rows.values(), ...kinds], (row) => row));
