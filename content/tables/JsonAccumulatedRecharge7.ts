import { table } from '../table';

interface Goal {
  /** What has to be recharged in all for the gift of the seventh day. */
  seventhd_recharge: number;
}

/** The event of seven days in a row names one row. */
export default table<Goal>({ 8: { seventhd_recharge: 420 } });
