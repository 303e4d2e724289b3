import { inGold, inSilver, inSouls, list } from '../items';
import { numbered, table } from '../table';

interface Building {
  name: string;
  quality: number;
  /** What a raid brings. */
  reward: string;
}

const buildings = ['村落', '粮仓', '银矿', '要塞', '王城'];

/** Targets of the Kyushu world; what is seen of each before stands in JsonWorldnewScout under the same id. */
export default table<Building>(
  numbered(1, buildings, (name, index) => ({
    name,
    quality: index + 2,
    reward: list(inSilver(6000 * (index + 1)), inSouls(200 * (index + 1)), inGold(2 * (index + 1))),
  })),
);
