import { kindOf, type ItemKind } from '../items';
import { table } from '../table';

interface Access {
  /** Kind of the items, and their ids joined by ","; "0" stands for every item of the kind. */
  major_type: number;
  item_id: string;
  /** Ways joined by ",". */
  Access_ID: string;
  /** An item "kind,id" that is shown in place of the asked one; empty for none. */
  Access_ID2: string;
}

const found = (of: ItemKind, item_id: string, Access_ID: string): Access => ({
  major_type: kindOf(of),
  item_id,
  Access_ID,
  Access_ID2: '',
});

/** Where each item can be had. The first row that fits counts, so rows for a whole kind stand last. */
export default table<Access>({
  1: found('resource', '99901', '8,1'),
  2: found('resource', '99902', '9,7'),
  3: found('resource', '99903', '4,1'),
  4: found('resource', '99907', '5'),
  5: found('resource', '99908', '6'),
  6: found('item', '12071', '4,2'),
  7: found('item', '12082,12130', '2,7,10'),
  8: found('item', '12131,12186', '2,10'),
  9: found('item', '12061,19013', '17,23'),
  10: found('item', '12074,12075,12076,12102', '2'),
  100: found('equipment', '0', '3,1'),
  101: found('item', '0', '2,10'),
  102: found('hero', '0', '3'),
  103: found('catchItem', '0', '2,23'),
  104: found('food', '0', '2,11'),
  105: found('resource', '0', '10'),
});
