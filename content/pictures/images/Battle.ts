/*
 * Gathers the pictures of a battle: words that rise from fighters, the pieces of an army and the
 * marks of lasting effects. The drawing is done in the battle kit, and this module fixes wording,
 * size and tone.
 */
import {
  buffs,
  calligraphy,
  inkStroke,
  piece,
  rageFill,
  sides,
  soldier,
  sparkle,
  tones,
  versus,
} from '../kit/battle';
import type { Recipe } from '../picture';

/**
 * `satisfies` checks that each entry is a recipe but keeps the exact keys in the type, which an
 * annotation as a record would lose.
 */
export default {
  // Words that rise from a fighter.
  crit: calligraphy('暴击', 42, tones.gold),
  dodge: calligraphy('闪避', 38, tones.ice),
  block: calligraphy('格挡', 38, tones.iron),
  hitback: calligraphy('反击', 38, tones.blood),
  confusion: calligraphy('混乱', 38, tones.violet),
  poison: calligraphy('中毒', 38, tones.poison),
  burn: calligraphy('灼烧', 38, tones.fire),
  blood: calligraphy('流血', 38, tones.blood),
  '130117-1': calligraphy('怒气升', 36, tones.fire),
  '130117-2': calligraphy('怒气降', 36, tones.ash),

  vs: versus(),
  star_light: sparkle(120),
  ink: inkStroke(),

  // The pieces of an army.
  atk_bg: piece(sides.own),
  def_bg: piece(sides.enemy),
  Ring_1_over: rageFill(),
  soldier: soldier(),

  buff_attack: buffs.attack,
  buff_defence: buffs.defence,
  buff_burn: buffs.burn,
  buff_poison: buffs.poison,
  buff_stun: buffs.stun,
  buff_confusion: buffs.confusion,
  buff_taunt: buffs.taunt,
} satisfies Record<string, Recipe>;
