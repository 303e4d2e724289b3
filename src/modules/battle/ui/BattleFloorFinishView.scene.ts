/*
 * Lays out a result screen whose rewards are a single sentence. `FlootNum` stands between two
 * fixed texts and `RewStr` ends the line; the `hbox` sets them side by side, so the sentence stays
 * centred however long they are.
 */
import { numberText, paperText } from '#controls/kit';
import { box, group, hbox } from '#engine/layout';
import { defeat, resultScene, rewards, victoryStars, waysOut } from '../results/pieces';

export default resultScene(
  'BattleFloorFinishView',
  'TitleImg',
  'background1',
  group(
    victoryStars(),
    rewards(
      group(
        box(
          '',
          { left: 0, right: 0 },
          hbox(
            'StarBox',
            { centerX: 0, gap: 6, align: 'middle' },
            paperText('', { text: '再通关' }),
            numberText('FlootNum'),
            paperText('', { text: '即可领取' }),
            paperText('RewStr', { bold: true }),
          ),
        ),
      ),
    ),
    defeat(),
    waysOut('Replay', 'Confirm', 'NextFloor'),
  ),
);
