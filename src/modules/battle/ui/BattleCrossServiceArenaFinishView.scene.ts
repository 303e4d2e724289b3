/*
 * Lays out the result screen of a battle after which one of three rewards can be picked. The cards
 * stand inside the rewards, between the stars and the part for a defeat.
 */
import { heading, kit } from '#controls/kit';
import { box, each, group, image } from '#engine/layout';
import { defeat, resultScene, rewards, victoryStars, waysOut } from '../results/pieces';

/**
 * The literal type gives each card a typed name, such as `Reward1` and `RewardName1`. The numbers
 * also place the cards: (card - 2) * 174 is -174, 0 and 174, which leaves 14 between cards 160
 * wide.
 */
const cards = [1, 2, 3] as const;

export default resultScene(
  'BattleCrossServiceArenaFinishView',
  'TitleImg',
  'background1',
  group(
    victoryStars(),
    rewards(
      group(
        box(
          'Cards',
          { left: 0, right: 0, height: 190 },
          heading('', { text: '请选择一个奖励', centerX: 0, top: 0 }),
          each(cards, (card) =>
            image(
              `Reward${card}` as `Reward${typeof card}`,
              {
                skin: kit('item_bg_1'),
                width: 160,
                height: 140,
                anchorX: 0.5,
                anchorY: 0.5,
                centerX: (card - 2) * 174,
                top: 48,
                tappable: true,
              },
              heading(`RewardName${card}` as `RewardName${typeof card}`, {
                left: 10,
                right: 10,
                centerY: 0,
                color: '#ffffff',
                stroke: 3,
                strokeColor: '#140b05',
                align: 'center',
                wrap: true,
              }),
            ),
          ),
        ),
      ),
    ),
    defeat(),
    waysOut('Replay', 'Confirm'),
  ),
);
