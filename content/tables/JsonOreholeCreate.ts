import { inGold, inSilver, list } from '../items';
import { numbered, type Quality, table } from '../table';

interface Mine {
  /** Its region, 1 to 3, the page and the place on it. */
  r_id: number;
  page: number;
  pos: number;
  name: string;
  quality: number;
  /** Gold first, then silver: what it brings in the times of JsonOrehole. */
  output: string;
}

const DAY = 24 * 3600;

const ores: Partial<Record<Quality, [name: string, goldAnHour: number]>> = {
  2: ['赤铜矿', 1],
  3: ['玄铁矿', 2],
  4: ['白银矿', 3],
  5: ['紫晶矿', 4],
  6: ['赤金矿', 6],
  7: ['龙脉', 10],
};

const mine = (r_id: number, page: number, pos: number, quality: Quality): Mine => {
  const [name, goldAnHour] = ores[quality]!;
  return {
    r_id,
    page,
    pos,
    name,
    quality,
    output: list(inGold(12 * goldAnHour), inSilver((DAY * (quality - 1)) / 2)),
  };
};

/** Pages of five mines, each by its quality. */
const pages = (r_id: number, qualities: readonly (readonly Quality[])[]): Mine[] =>
  qualities.flatMap((page, index) => page.map((quality, place) => mine(r_id, index + 1, place + 1, quality)));

const same = (quality: Quality): Quality[] => Array.from({ length: 5 }, () => quality);
const kings: Quality[] = [5, 5, 6, 5, 5];

/** All mines that players can hold. The last page of the last region has one alone. */
export default table<Mine>(
  numbered(
    1,
    [
      ...pages(1, [same(2), same(2), same(3), same(3)]),
      ...pages(2, [same(4), same(4), same(4), same(5)]),
      ...pages(3, [...Array.from({ length: 20 }, () => kings), [7]]),
    ],
    (row) => row,
  ),
);
