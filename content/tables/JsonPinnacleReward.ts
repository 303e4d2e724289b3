import { advancePill, amount, breakthroughPill, inGold, list } from '../items';
import { numbered, table } from '../table';

interface Reward {
  /** How far a player has come. */
  desc: string;
  /** The final places that this is, as "1" or "3~4". */
  ranking: string;
  rewards_item: string;
}

const ends = [
  ['冠军', '1'],
  ['亚军', '2'],
  ['冠军赛四强', '3~4'],
  ['冠军赛八强', '5~8'],
  ['冠军赛十六强', '9~16'],
  ['冠军赛三十二强', '17~32'],
  ['冠军赛六十四强', '33~64'],
  ['晋级赛第四轮淘汰', '65~128'],
  ['晋级赛第三轮淘汰', '129~256'],
  ['晋级赛第二轮淘汰', '257~512'],
  ['晋级赛第一轮淘汰', '513~1024'],
  ['预选赛淘汰', '1025~9999'],
] as const;

/** What the championship brings when its season is over. */
export default table<Reward>(
  numbered(1, ends, ([desc, ranking], index) => {
    const steps = ends.length - index;
    return {
      desc,
      ranking,
      rewards_item: list(
        inGold(index === 0 ? 2000 : steps * 100),
        amount('item', breakthroughPill, steps * 5),
        amount('item', advancePill, steps * 10),
      ),
    };
  }),
);
