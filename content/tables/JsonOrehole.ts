import { table } from '../table';

interface Region {
  /** Seconds for which a mine brings silver and, behind the "|", gold. */
  output_time: string;
}

const HOUR = 3600;
const output_time = `${24 * HOUR}|${12 * HOUR}`;

/** How long the mines of each region last. */
export default table<Region>({ 1: { output_time }, 2: { output_time }, 3: { output_time } });
