import { ErrandType } from '#data/errands';
import { amount, inSilver, inSouls, list, masterOrder, recruitOrder } from '../items';
import { numbered, table } from '../table';

interface Errand {
  name: string;
  quality: number;
  /** One of `ErrandType`. */
  type: number;
  need_stamina: number;
  /** Seconds; fights take none. */
  need_time: number;
  /** How many heroes can go, and how many of them have to be of this quality and side; 0 for any side. */
  max: number;
  need_num: number;
  need_quality: number;
  race: number;
  rewards: string;
}

const MINUTE = 60;
const HOUR = 60 * MINUTE;

type Line = [name: string, quality: number, stamina: number, ...rewards: string[]];

/** `asked` tells how many heroes of which quality have to go. */
const trip = (
  seconds: number,
  max: number,
  asked: readonly [count: number, quality: number],
  [name, quality, need_stamina, ...rewards]: Line,
  race = 0,
): Errand => ({
  name,
  quality,
  type: race ? ErrandType.side : ErrandType.anybody,
  need_stamina,
  need_time: seconds,
  max,
  need_num: asked[0],
  need_quality: asked[1],
  race,
  rewards: list(...rewards),
});

const fight = ([name, quality, need_stamina, ...rewards]: Line): Errand => ({
  name,
  quality,
  type: ErrandType.fight,
  need_stamina,
  need_time: 0,
  max: 0,
  need_num: 0,
  need_quality: 0,
  race: 0,
  rewards: list(...rewards),
});

const errands: Errand[] = [
  // Anybody can do these.
  trip(MINUTE, 2, [1, 1], ['巡视营寨', 1, 20, inSilver(3000)]),
  trip(10 * MINUTE, 2, [1, 2], ['采买军粮', 2, 30, inSilver(8000), inSouls(100)]),

  trip(HOUR, 3, [2, 2], ['护送粮队', 3, 60, inSilver(20_000), inSouls(300)]),
  trip(4 * HOUR, 5, [3, 4], ['寻访名士', 5, 100, amount('item', recruitOrder, 2), inSouls(1000)]),
  trip(8 * HOUR, 6, [4, 5], ['远使西域', 6, 150, amount('item', masterOrder), inSouls(3000)]),

  trip(HOUR, 3, [1, 3], ['联络旧部', 3, 60, inSouls(500)], 1),
  trip(2 * HOUR, 3, [2, 3], ['屯田许下', 4, 80, inSilver(50_000), inSouls(600)], 2),
  trip(2 * HOUR, 3, [2, 3], ['操练水军', 4, 80, amount('item', recruitOrder), inSouls(600)], 3),
  trip(HOUR, 3, [1, 3], ['招抚流民', 3, 60, inSilver(30_000), inSouls(300)], 4),
  trip(6 * HOUR, 4, [2, 5], ['北伐先锋', 5, 120, amount('item', recruitOrder, 3), inSouls(1200)], 1),

  fight(['剿灭山贼', 2, 40, inSilver(15_000), inSouls(200)]),
  fight(['夜袭敌营', 4, 80, amount('item', recruitOrder), inSouls(500)]),
  fight(['千里追击', 6, 120, amount('item', recruitOrder, 2), inSouls(1500)]),
];

/** What heroes can be sent out for. */
export default table<Errand>(numbered(1, errands, (errand) => errand));
