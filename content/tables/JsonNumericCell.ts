import { table } from '../table';

interface Attribute {
  display: string;
  /** 1 a plain number, 2 hundredths of a percent. */
  num_type: number;
}

const plain = (display: string): Attribute => ({ display, num_type: 1 });
const percent = (display: string): Attribute => ({ display, num_type: 2 });

/** The attributes of heroes and gear. What raises the attack raises both of a hero's attacks. */
export default table<Attribute>({
  1: plain('生命'),
  2: plain('攻击'),
  3: plain('法攻'),
  4: plain('速度'),
  5: percent('命中'),
  6: plain('物防'),
  7: plain('法防'),
  8: percent('闪避'),
  9: percent('暴击'),
  10: percent('抗暴'),
  11: percent('生命'),
  12: percent('攻击'),
  13: percent('伤害加成'),
  14: percent('伤害减免'),
  16: percent('物防'),
  17: percent('法防'),
});
