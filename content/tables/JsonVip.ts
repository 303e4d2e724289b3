import { rows, table } from '../table';

interface VipRights {
  /** Quick clearing of floors: hours of income, times a day, and the gold for each time but the first. */
  fast_time: number;
  fast_frequency: number;
  fast_cost: number;
  /** What idle income gains, as a part of the whole. */
  hang_up_experience: number;
  hang_up_gold_coin: number;
  /** Times a day that silver can be bought. */
  Goldcoin_time: number;
  /** Times a day that exploration can be bought. */
  tansuo_time: number;
  /** Levies that come back by themselves. */
  explore_max: number;
  /** Attacks on other towns at one time. */
  same_siege_num: number;
  /** Prayers a day. */
  pray_time: number;
  /** Attacks on mines that can be bought a day. */
  factory_fighttime: number;
}

export default table<VipRights>(
  rows(0, 12, (level) => ({
    fast_time: 2,
    fast_frequency: 1 + level,
    fast_cost: 50,
    hang_up_experience: level * 0.05,
    hang_up_gold_coin: level * 0.05,
    Goldcoin_time: 5 + level * 5,
    tansuo_time: 5 + 5 * Math.ceil(level / 2),
    explore_max: 20 + level * 5,
    same_siege_num: 1 + Math.floor(level / 3),
    pray_time: 10 + level,
    factory_fighttime: 3 + level,
  })),
);
