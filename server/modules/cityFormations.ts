/*
 * Manages the formations that the team can learn, raise and fight in. Winning floors unlocks them,
 * items raise their levels, and one at a time is up. Every learnt formation adds its `add_attr` to
 * the team, and the one that is up adds its `up_attr` as well, both multiplied by its level. These
 * bonuses are renewed through `updateTeam`, which the handlers call after each change.
 */
import { amount } from '#content/items';
import formations from '#content/tables/JsonCityTrainingGroundFormation';
import steps from '#content/tables/JsonCityTrainingGroundUpgrade';
import { city } from '#data/addresses/city';
import { Building } from '#data/buildings';
import { FLOOR_BASE } from '#data/floors';
import { multiplied } from '../belongings/pieceStats';
import { teamBonuses, updateTeam } from '../belongings/teamBonus';
import { levelOf } from '../buildings';
import { handle, refuse } from '../core/handlers';
import { type Player, record } from '../core/state';
import { floorOf } from '../floors';
import { take } from '../rewards';

type Row = (typeof formations)[string];

/** Levels by formation, 1 for those that are not named, and the formation that the team fights in; 0 for none. */
const formationsOf = record('formations', () => ({ levels: {} as Record<number, number>, up: 0 }));

/** The formation that the team fights in. */
export const formationUp = (player: Player): number => formationsOf(player).up;

const levelIn = (player: Player, id: number): number => formationsOf(player).levels[id] ?? 1;
/**
 * A player at FLOOR_BASE + 11 has the formations whose `open` is 10 or less.
 */
const isLearnt = (player: Player, { open }: Row): boolean => floorOf(player) - FLOOR_BASE - 1 >= open;

teamBonuses.push((player) =>
  Object.values(formations)
    .filter((row) => isLearnt(player, row))
    .flatMap((row) => {
      const level = levelIn(player, row.id);
      const own = row.id === formationUp(player) ? [multiplied(row.up_attr, level)] : [];
      return [multiplied(row.add_attr, level), ...own];
    })
    .join('|'),
);

function told(player: Player, row: Row) {
  const level = levelIn(player, row.id);
  // 0 stands for the highest level: spreading it below adds no fields, so the reply names no next
  // level.
  const next = level + 1 in steps ? level + 1 : 0;
  return {
    isUp: Number(formationUp(player) === row.id),
    level,
    addAttr: multiplied(row.add_attr, level),
    upAttr: multiplied(row.up_attr, level),
    ...(next && {
      nextLevel: next,
      nextAddAttr: multiplied(row.add_attr, next),
      nextUpAttr: multiplied(row.up_attr, next),
    }),
  };
}

const rowOf = (id: number): Row => formations[id] ?? refuse('请求无法读取');
/**
 * An unknown id is refused by `rowOf` first, so the second refusal concerns only real formations.
 */
const learntRow = (player: Player, id: number): Row =>
  isLearnt(player, rowOf(id)) ? rowOf(id) : refuse('阵法尚未解锁');

handle(city.getTrainingGroundInfo, ({ temperId }, player) => {
  // Floors that were won meanwhile may have taught one more.
  updateTeam(player);
  // Formations not yet learnt are shown too, with the values of level 1, though they give the team
  // nothing.
  return told(player, rowOf(temperId));
});

handle(city.getTrainingGroundInfoUpgrade, ({ temperId }, player) => {
  const row = learntRow(player, temperId);
  const level = levelIn(player, temperId);
  if (!(level + 1 in steps)) refuse('city_highestformation');
  // With the ground at level 5 a formation can go from 4 to 5, but not on to 6.
  if (level >= levelOf(player, Building.formationGround)) refuse('阵法等级不能超过校场等级，请先升级校场');
  // The price stands in the row of the current level and is paid in the formation's own item.
  take(player, amount('item', row.itemid, steps[level]!.cons));
  formationsOf(player).levels[temperId] = level + 1;
  updateTeam(player);
  return told(player, row);
});

handle(city.getTrainingGroundInfoArraying, ({ temperId }, player) => {
  formationsOf(player).up = learntRow(player, temperId).id;
  updateTeam(player);
});
