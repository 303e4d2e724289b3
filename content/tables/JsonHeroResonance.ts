import { numbered, table } from '../table';

interface Resonance {
  /** 1 for advances, 2 for stars. */
  type: number;
  /** What each of the six heroes in a team has to have. */
  need_value: number;
  desc: string;
  /** Percent that all their attributes but speed rise in fights. */
  bonus: number;
}

const advances = [5, 10, 15, 20, 25, 30];
const stars = [4, 5, 6, 7, 8, 9, 10, 11, 12];

/** What a full team gains when none of its heroes stays behind the others. */
export default table<Resonance>({
  ...numbered(1, advances, (need_value, index) => ({
    type: 1,
    need_value,
    bonus: (index + 1) * 2,
    desc: `六将转生均达${need_value}级：出战属性+${(index + 1) * 2}%`,
  })),
  ...numbered(101, stars, (need_value, index) => ({
    type: 2,
    need_value,
    bonus: index + 1,
    desc: `六将最低为${need_value}星：出战属性+${index + 1}%`,
  })),
});
