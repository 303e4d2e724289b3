import { numbered, table } from '../table';

interface Region {
  name: string;
  level_limit: number;
}

const regions = ['司隶', '兖州', '冀州', '荆州', '益州'];

/** The regions of the Kyushu world. */
export default table<Region>(numbered(1, regions, (name, index) => ({ name, level_limit: 20 + index * 10 })));
