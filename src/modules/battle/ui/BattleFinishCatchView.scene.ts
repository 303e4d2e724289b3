/*
 * Lays out a result screen with gains and three ways out, `Catch` being the last.
 */
import { defeat, gains, resultScene, rewards, victoryStars, waysOut } from '../results/pieces';
import { group } from '#engine/layout';

export default resultScene(
  'BattleFinishCatchView',
  'TitleBg2',
  'background1',
  group(victoryStars(), rewards(gains()), defeat(), waysOut('Replay', 'Confirm', 'Catch')),
);
