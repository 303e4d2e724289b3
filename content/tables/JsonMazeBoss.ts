import { amount, inGold, inSilver, list } from '../items';
import { mazes } from '../mazes';
import { numbered, table } from '../table';

interface MazeBoss {
  name: string;
  reward: string;
  /** The idle floor whose defenders are as strong. */
  floor: number;
  /** The row in JsonHero. */
  hero: number;
}

/** Who waits at the end of each maze. */
export default table<MazeBoss>(
  numbered(1, mazes, ({ number, floor, lord }) => ({
    name: lord.name,
    hero: lord.id,
    floor,
    reward: list(amount('heroFragment', lord.id, 2), inSilver(2000 * number), inGold(2 + number)),
  })),
);
