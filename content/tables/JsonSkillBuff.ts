import { table } from '../table';

interface Buff {
  name: string;
  /** Picture beside the hero. */
  res: string;
  /** Look of a hero in an army: "1" grey, "2" green, or an animation's number and two more fields; empty for none. */
  buf_icon_id: string;
  /** Kind of the effect; "3,…" are those that take away a choice: "3,1" stunned, "3,3" confused, "3,5" taunting. */
  affect_type: string;
}

const buff = (name: string, res: string, affect_type: string, buf_icon_id = ''): Buff => ({
  name,
  res,
  affect_type,
  buf_icon_id,
});

export default table<Buff>({
  1: buff('攻击提升', 'buff_attack', '1,1', '130201,0,0'),
  2: buff('防御提升', 'buff_defence', '1,2', '130202,0,0'),
  3: buff('灼烧', 'buff_burn', '2,1', '130203,0,0'),
  4: buff('中毒', 'buff_poison', '2,2', '2'),
  5: buff('眩晕', 'buff_stun', '3,1', '1'),
  6: buff('混乱', 'buff_confusion', '3,3', '130206,0,0'),
  7: buff('嘲讽', 'buff_taunt', '3,5', '130207,0,0'),
});
