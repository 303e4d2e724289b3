import { abilities, describe } from '../skills';
import { table } from '../table';

interface Skill {
  name: string;
  info: string;
  quality: number;
  skill_icon: string;
  /** Rage that it takes; 0 for a normal attack. */
  comsume_rage: number;
  /** Rows of JsonSkillCell joined by ",". */
  skill_cell_group: string;
}

export default table<Skill>(
  Object.fromEntries(
    Object.entries(abilities).map(([id, ability]) => [
      id,
      {
        name: ability.name,
        info: describe(ability),
        quality: ability.quality,
        skill_icon: ability.icon,
        comsume_rage: ability.rage,
        skill_cell_group: String(ability.cell),
      },
    ]),
  ),
);
