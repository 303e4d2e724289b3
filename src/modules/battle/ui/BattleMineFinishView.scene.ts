/*
 * Lays out a result screen with three ways out, giving `rewards` no content of its own.
 */
import { defeat, resultScene, rewards, victoryStars, waysOut } from '../results/pieces';
import { group } from '#engine/layout';

export default resultScene(
  'BattleMineFinishView',
  'TitleImg',
  'background1',
  group(victoryStars(), rewards(), defeat(), waysOut('Replay', 'NextFloor', 'Confirm')),
);
