import { BattleHeroValue } from '#data/messages/modules/battle';

const SOLDIER = 0;
const own = [10247, 10007, 10178, 10154, 10172, 10094, 10082, 10079, 10148, 10145];
const enemies = [10064, 10202, 10181, SOLDIER, SOLDIER, 10106, 10085, 10139, SOLDIER, SOLDIER];

/** Who stands in the ranks of the tutorial's battle, whatever its record says. */
export const drillPartners = (side: number): BattleHeroValue[] =>
  (side === 1 ? own : enemies).map(
    (heroId, index) =>
      new BattleHeroValue({
        heroId,
        upPos: index + 1,
        quality: 6,
        heroName: heroId === SOLDIER ? '魏步兵' : '',
      }),
  );
