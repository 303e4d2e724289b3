/*
 * Rewards players for owning all heroes of a named team, once for each team. Ownership is read
 * from the player's heroes at each check, and `rewards` stores only the claims. The list shows
 * each member's state next to that of the team, and a claim goes through the same check.
 */
import { idOfHero } from '#content/heroes';
import { amount, inGold, list, masterOrder } from '#content/items';
import { puList } from '#data/addresses/puList';
import { AccRecomHeroValue, AccRecomTeamValue } from '#data/messages/modules/puList';
import { addActivity, category } from '../activities';
import { heroesOf } from '../belongings/heroes';
import { onceEach } from '../claims';
import { handle } from '../core/handlers';
import type { Player } from '../core/state';

const STAGES = 3;

/**
 * Ids follow the position, starting at 1, so a new team belongs at the end; elsewhere it would
 * shift the claims already made.
 */
const teams = [
  ['草莽英豪', '周仓', '廖化', '裴元绍', '管亥'],
  ['桃园结义', '刘备', '关羽', '张飞'],
  ['五虎上将', '关羽', '张飞', '赵云', '马超', '黄忠'],
  ['江东才俊', '孙策', '周瑜', '鲁肃', '吕蒙', '陆逊'],
  ['曹营七将', '典韦', '许褚', '张辽', '夏侯渊', '徐晃', '曹仁', '于禁'],
].map(([name, ...members], at) => ({ id: at + 1, name: name!, heroes: members.map(idOfHero) }));

/** A hero of any stage counts. */
const owns = (player: Player, id: number): boolean =>
  heroesOf(player).heroes.some((hero) => hero.id >= id && hero.id < id + STAGES);

/**
 * The reward grows with the team: four members bring 200 gold and 4 of the item. Heroes are not
 * used up, so one who stands in two teams counts for both.
 */
const rewards = onceEach(
  'teams1058',
  Object.fromEntries(
    teams.map(({ id, heroes: { length } }) => [
      id,
      list(inGold(length * 50), amount('item', masterOrder, length)),
    ]),
  ),
  (player, id) => teams[id - 1]!.heroes.every((hero) => owns(player, hero)),
);

addActivity({ activityId: 1058, name: '名将集结', type: category.holidays, red: rewards.isWaiting });
// Names and members are found by the position of the row, so this needs the rows in the order of
// `teams`.
handle(puList.accMultipleHero, (_request, player) => ({
  values: rewards.rows(player).map(
    (row, at) =>
      new AccRecomTeamValue({
        ...row,
        name: teams[at]!.name,
        heros: teams[at]!.heroes.map(
          (heroId) => new AccRecomHeroValue({ heroId, state: Number(owns(player, heroId)) }),
        ),
      }),
  ),
}));
handle(puList.accRecomTeamGet, ({ id }, player) => ({ values: rewards.claim(player, id) }));
