import { numbered, qualities, table } from '../table';

interface Recast {
  /** Heroes, equipment, treasures, stones, artifacts and mounts, from 1 on. */
  recast_type: number;
  quality: number;
  /** In gold. */
  costgold: number;
}

const things = [1, 2, 3, 4, 5, 6].flatMap((type) => qualities.map((quality) => [type, quality] as const));

/** What it costs to take all training out of something. */
export default table<Recast>(
  numbered(1, things, ([recast_type, quality]) => ({ recast_type, quality, costgold: quality * 20 })),
);
