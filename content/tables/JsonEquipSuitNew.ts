import { gearStats } from '#data/gearStats';
import { list } from '../items';
import { numbered, table } from '../table';

interface Suit {
  name: string;
  /** What two, three and four worn pieces of the set add: the number of pieces, then attributes "id,value". */
  ast_attr1: string;
  ast_attr2: string;
  ast_attr3: string;
}

/** The sets of equipment. */
export default table<Suit>(
  numbered(1, ['虎贲', '七绝', '麒麟', '轩辕'], (name, index) => {
    const size = (index + 1) * 100;
    return {
      name,
      ast_attr1: list('2', `${gearStats.hp},${size * 10}`),
      ast_attr2: list('3', `${gearStats.pdef},${size}`, `${gearStats.mdef},${size}`),
      ast_attr3: list('4', `${gearStats.attack},${size * 2}`),
    };
  }),
);
