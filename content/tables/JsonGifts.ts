import { amount, inGold, inSilver, list, recruitOrder } from '../items';
import { table } from '../table';

interface Gift {
  name: string;
  /** What it holds, always. */
  drop_fix: string;
}

/** What others name by its number: the first gift, and what the cards bring at once and every day. */
export default table<Gift>({
  20001: {
    name: '推荐有礼',
    drop_fix: list(inGold(200), inSilver(20_000), amount('item', recruitOrder, 2)),
  },
  20002: { name: '月卡', drop_fix: list(inGold(300), amount('item', recruitOrder, 3)) },
  20003: { name: '终身卡', drop_fix: list(inGold(980), amount('item', recruitOrder, 10)) },
  20004: { name: '周卡', drop_fix: list(inGold(60), amount('item', recruitOrder)) },
  20005: { name: '月卡每日', drop_fix: list(inGold(100), inSilver(20_000)) },
  20006: { name: '终身卡每日', drop_fix: list(inGold(120), inSilver(50_000)) },
  20007: { name: '周卡每日', drop_fix: list(inGold(60), inSilver(10_000)) },
});
