import { table } from '../table';

/** How a skill plays: every column is a list of numbers joined by ",". */
interface SkillCell {
  /** How the hero moves (1 stays, 2 runs to the target, 3 to the middle) and the body's motion. */
  action_id: string;
  scene_change: string;
  /** Eight fields; the fourth is the animation on the acting hero, the seventh its sound. */
  use_effect_id: string;
  /** Flight, animation, turned along the flight, sound and its delay; empty for no projectile. */
  trajectory_effect_id: string;
  /** Seven fields: 1 when every target is hit on its own, …, the fourth the animation, the sixth the sound. */
  hit_effect_id: string;
  /** The stage and moment at which damage shows, then the frames of the hits. */
  damage_time: string;
  damage_type: string;
  /** Shaking of the screen: on, axis, stage, start and length in frames. */
  injur_id: string;
  /** Side (1 enemies, 2 own), range, rule, order, sub-range. */
  select_target: string;
}

const strike: SkillCell = {
  action_id: '2,6',
  scene_change: '0,0,0',
  use_effect_id: '0,0,0,0,0,0,0,0',
  trajectory_effect_id: '',
  hit_effect_id: '1,0,0,130001,0,130001,0',
  damage_time: '1,1,2',
  damage_type: '1,1,0',
  injur_id: '0,0,0,0,0',
  select_target: '1,0,1,1,5',
};

/** A hero gathers strength before it. */
const GATHERING = '0,0,0,130121,0,0,0,0';
/** The ground shakes as the blow lands. */
const SHAKE = '1,1,3,2,4';
const SHAKE_AT_ONCE = '1,1,3,0,4';
/** What flies at somebody hits as it arrives. */
const ON_ARRIVAL = '1,1,0';

export default table<SkillCell>({
  2001: strike,
  /** Something flies at one enemy. */
  2002: {
    ...strike,
    action_id: '1,6',
    trajectory_effect_id: '5,130155,0,130002,0',
    hit_effect_id: '1,0,0,130156,0,130001,0',
    damage_time: ON_ARRIVAL,
  },
  /** A heavy blow that shakes the ground. */
  2003: {
    ...strike,
    action_id: '2,7',
    use_effect_id: GATHERING,
    hit_effect_id: '1,0,0,130156,0,130003,0',
    injur_id: SHAKE,
  },
  /** A sweep at all enemies from the middle of the field. */
  2004: {
    ...strike,
    action_id: '3,7',
    scene_change: '2,1,1',
    use_effect_id: GATHERING,
    injur_id: SHAKE,
    select_target: '1,0,4,1,0',
  },
  /** Fire or lightning on all enemies from afar. */
  2005: {
    ...strike,
    action_id: '1,7',
    scene_change: '2,1,1',
    use_effect_id: GATHERING,
    trajectory_effect_id: '5,130155,0,130002,0',
    hit_effect_id: '1,0,0,130156,0,130003,0',
    damage_time: ON_ARRIVAL,
    injur_id: SHAKE_AT_ONCE,
    select_target: '1,0,4,1,0',
  },
  /** Healing for the weakest of the own side, and for all of it. */
  2006: {
    ...strike,
    action_id: '1,6',
    hit_effect_id: '1,0,0,130121,0,130004,0',
    select_target: '2,0,2,2,0',
  },
  2007: {
    ...strike,
    action_id: '1,7',
    use_effect_id: GATHERING,
    hit_effect_id: '1,0,0,130121,0,130004,0',
    select_target: '2,0,4,1,0',
  },
});
