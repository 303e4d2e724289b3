import { books } from '../books';
import { haste } from '../buildings';
import { kindOf, type ItemKind } from '../items';
import { table } from '../table';
import { material } from '../workshops';
import formations from './JsonCityTrainingGroundFormation';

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
  11: found('item', '12072,12073,12076,12078,12083,19001,19017,19028,19030,19040', '2,10'),
  12: found('item', '12094,19012,19014', '4,2'),
  13: found('item', '13001,13002,13003,13004,13005,13006,13007,13010,20001', '1,10'),
  14: found('resource', '99904,99935', '11'),
  15: found('resource', '99906', '23'),
  16: found('resource', '99911', '1,7'),
  17: found('resource', '99921,99925,99930', '5,10'),
  19: found('item', '12085', '18'),
  18: found('catchItem', '17001,17002,17003,17004,17005,17006,17007', '2,23'),
  20: found('formation', '13501,13502,13503,13504,13505,13506,13507', '19,20'),
  21: found('item', Object.values(material).join(), '17,23'),
  22: found('item', '12211,12212,12213,12214,12215', '22'),
  23: found('resource', '99937', '11,23'),
  24: found('item', haste.join(), '17'),
  25: found('item', Object.keys(books).join(), '21'),
  26: found(
    'item',
    Object.values(formations)
      .map(({ itemid }) => itemid)
      .join(),
    '19',
  ),
  100: found('equipment', '0', '3,1'),
  101: found('item', '0', '2,10'),
  102: found('hero', '0', '3'),
  103: found('catchItem', '0', '2,23'),
  104: found('food', '0', '2,17'),
  105: found('resource', '0', '10'),
  // Whatever players may sell.
  106: { major_type: 999, item_id: '999', Access_ID: '1,23,10', Access_ID2: '' },
});
