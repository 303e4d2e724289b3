import { gearStats } from '#data/gearStats';
import { amount, troops } from '../items';
import { levelsOf } from '../table';

interface Step {
  /** What somebody of this step is called, in the colour of a quality. */
  name: string;
  quality: number;
  /** What the step to the next one takes. */
  cons: string;
  /** What every hero has of it, "attribute,value". */
  attr: string;
}

const names = ['初窥门径', '略有小成', '驾轻就熟', '融会贯通', '炉火纯青', '出神入化', '登峰造极'];
const STEPS_OF_A_NAME = 5;
export const HIGHEST_STEP = names.length * STEPS_OF_A_NAME - 1;

const { attack, pdef, mdef, hp } = gearStats;
/** What each art raises with a step, and by how much. */
const raised = [
  [attack, 5],
  [pdef, 5],
  [attack, 4],
  [mdef, 5],
  [hp, 50],
  [hp, 30],
  [attack, 3],
] as const;

/** By art and step. */
export default levelsOf<Step>([1, 2, 3, 4, 5, 6, 7], 0, HIGHEST_STEP, (art, step) => {
  const [attribute, value] = raised[art - 1]!;
  const grade = Math.floor(step / STEPS_OF_A_NAME);
  return {
    name: names[grade]!,
    quality: grade + 1,
    cons: amount('resource', troops, Math.round(50 * (step + 1) * 1.08 ** step)),
    attr: `${attribute},${Math.round(value * step * (1 + step / HIGHEST_STEP))}`,
  };
});
