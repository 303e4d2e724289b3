import { ResourceType } from '#data/ResourceType';
import { table } from '../table';
import equipment from './JsonItemArm';
import heroes from './JsonHero';

interface Entry {
  /** What it is, as in `ResourceType`: a hero or a piece of equipment. */
  major_type: number;
}

/** Who can be collected: everyone who can be met, and golden heroes once more in red. */
const collectable = Object.values(heroes).filter(
  ({ id, hero_type, evolve_stage }) =>
    hero_type === 1 && (evolve_stage === 1 || heroes[id - 1]!.limit_id > 0),
);

const entries = (major_type: number, rows: readonly { id: number }[]): Record<string, Entry> =>
  Object.fromEntries(rows.map(({ id }) => [id, { major_type }]));

/** All that the handbook lists. */
export default table<Entry>({
  ...entries(ResourceType.HeroBid, collectable),
  ...entries(ResourceType.EquipBid, Object.values(equipment)),
});
