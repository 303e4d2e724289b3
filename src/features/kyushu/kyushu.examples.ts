/*
 * Opens both popups for viewing; the attack gets an empty family name, and its done does nothing.
 */
import { WorldFalseAttackPopup } from './WorldFalseAttackPopup';
import { WorldFalsePopup } from './WorldFalsePopup';

export default {
  WorldFalsePopup: () => WorldFalsePopup.Show(),
  WorldFalseAttackPopup: () =>
    WorldFalseAttackPopup.Show({
      familyName: '',
      playerName: '青青子衿悠悠我心',
      level: 45,
      rewards: '9,99901,100000|9,99903,1000|9,99902,25',
      done: () => {},
    }),
};
