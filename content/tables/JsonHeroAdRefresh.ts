import { table } from '../table';

interface Province {
  /** Battle backgrounds joined by ",". */
  scenes: string;
}

/** What fights look like in a province, by its area code. */
export default table<Province>({
  110000: { scenes: 'battle1,battle2' },
  310000: { scenes: 'battle3' },
  440000: { scenes: 'battle4,battle5' },
  510000: { scenes: 'battle6,battle7' },
});
