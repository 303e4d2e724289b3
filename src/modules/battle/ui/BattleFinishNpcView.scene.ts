/*
 * Lays out a result screen with gains and two ways out, `Replay` and `Confirm`.
 */
import { defeat, gains, resultScene, rewards, victoryStars, waysOut } from '../results/pieces';
import { group } from '#engine/layout';

export default resultScene(
  'BattleFinishNpcView',
  'TitleBg2',
  'Close',
  group(victoryStars(), rewards(gains()), defeat(), waysOut('Replay', 'Confirm')),
);
