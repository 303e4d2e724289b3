import {
  buff,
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

  buff_attack: buff('sword-brandish', '#c4572c'),
  buff_defence: buff('shield', '#3f6f9c'),
  buff_burn: buff('flame', '#d8701f'),
  buff_poison: buff('poison-bottle', '#4f8f2f'),
  buff_stun: buff('knocked-out-stars', '#a88a2c'),
  buff_confusion: buff('misdirection', '#8450b8'),
  buff_taunt: buff('angry-eyes', '#a8321f'),
} satisfies Record<string, Recipe>;
