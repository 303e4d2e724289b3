import { saleCell } from './saleCell';

export interface StraightPackage {
  chargeId?: string;
  name?: string;
  rewards?: string;
  /** Its price in yuan. */
  needNum: number;
  state: number;
  /** What payments name it by, where its price doesn't. */
  gid?: number;
}

const SOLD = 2;

/** A package that is paid for with money, as a list's cell. */
export const StraightPackageRender = saleCell(
  'StraightPackageRender',
  { title: 'Htext1', rewards: 'ImgList', buy: 'Buy' },
  ({ name = '', rewards = '', needNum, state }: StraightPackage) => ({
    name,
    rewards,
    price: needNum,
    state: state === SOLD ? 2 : 1,
  }),
);
