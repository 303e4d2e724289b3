import { gearStats } from '#data/gearStats';
import { raising } from '../growth';
import { advancePill, amount } from '../items';
import { levelsOf } from '../table';

interface Step {
  id: string;
  /** How often the hero was born again in all, and the level in this life. */
  relife_up: number;
  relife: number;
  /** What the hero has with this step, as attributes "id,value" joined by "|". */
  attr: string;
  /** An attribute that comes with this step and stays; empty for none. */
  extra_attr: string;
  /** The advance level that it takes. */
  need_relive_level: number;
  /** Its cost; the second counts when the first is empty. */
  relife_cons: string;
  relife_up_cons: string;
}

const STEPS = 20;
const STEPS_A_LIFE = 5;

/** A hero's rebirth, by hero type and step. */
export default levelsOf<Step>([1, 2], 0, STEPS, (type, step) => {
  const life = Math.floor(step / STEPS_A_LIFE);
  const isBorn = step > 0 && step % STEPS_A_LIFE === 0;
  return {
    id: `${type}_${step}`,
    relife_up: life,
    relife: step % STEPS_A_LIFE,
    attr: raising(step * 30),
    extra_attr: isBorn ? `${gearStats.attack},${life * 100}` : '',
    need_relive_level: 5 + Math.ceil(step / 2),
    relife_cons: amount('item', advancePill, (step + 1) * 20),
    relife_up_cons: '',
  };
});
