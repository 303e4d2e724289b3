/*
 * Sample announcements: a gain, a loss and a nine-digit number.
 */
import { CombatPower } from './CombatPower';

export default {
  CombatPower: () => CombatPower.Show(1234),
  'CombatPower, loss': () => CombatPower.Show(-56),
  'CombatPower, large': () => CombatPower.Show(123_456_789),
};
