import { amount, inGold, inSilver, list, recruitOrder } from '../items';
import { table } from '../table';

interface Package {
  name: string;
  /** The `charge_id` of the row in JsonCharge that it is paid with. */
  charge_id: string;
  rewards: string;
}

const content = (size: number): string =>
  list(inGold(60 * size), amount('item', recruitOrder, size), inSilver(50_000 * size));
/** All of this is named where the pass is sold. */
const withPass = list(inGold(300), amount('item', recruitOrder, 5));

/** Packages that are bought with money. The first ones are offered one after the other, each holding more. */
export default table<Package>({
  1: { name: '小试牛刀礼包', charge_id: 'package_1', rewards: content(1) },
  2: { name: '崭露头角礼包', charge_id: 'package_1', rewards: content(2) },
  3: { name: '一鸣惊人礼包', charge_id: 'package_1', rewards: content(3) },
  6002: { name: '集市月卡', charge_id: 'package_30', rewards: withPass },
  107201: { name: '超级通行证', charge_id: 'package_98', rewards: content(20) },
  // What the givers of envelopes get for them.
  108001: { name: '元宝红包', charge_id: 'package_30', rewards: content(3) },
  108002: { name: '银币红包', charge_id: 'package_6', rewards: content(1) },
  108003: { name: '丰年红包', charge_id: 'package_68', rewards: content(6) },
});
