/*
 * Lays out a result screen with stars, one centred line of a description and a name, and a label
 * for closing; it has neither rewards nor `waysOut`.
 */
import { numberText, paperText, softText } from '#controls/kit';
import { box, group, hbox } from '#engine/layout';
import { resultScene, victoryStars } from '../results/pieces';

export default resultScene(
  'BattleRPGView',
  'BodyImg',
  'background1',
  group(
    victoryStars(),
    box(
      'BaseRewardImg',
      { left: 0, right: 0 },
      hbox(
        'BattleBox',
        { centerX: 0, gap: 12, align: 'middle' },
        paperText('BatlleDesc', { fontSize: 28 }),
        numberText('BattleName', { fontSize: 32 }),
      ),
    ),
    softText('CloseLabel', { centerX: 0 }),
  ),
);
