/*
 * Lets the player fight the floors in order, each at one of three difficulties. The request is
 * checked against the next floor before the fight starts, and the outcome is checked against the
 * floors won when it ends.
 */
import { floorCount } from '#content/floors';
import { hangupThree } from '#data/addresses/hangupThree';
import { BattleType } from '#data/battles';
import drops from '#content/tables/JsonHangupDrop';
import { FLOOR_BASE } from '#data/floors';
import { handle, refuse } from '../core/handlers';
import { floorLineUp } from '../fight/floors';
import { fights } from '../fights';
import { floorOf, floorsWon, winFloor } from '../floors';
import { countGuide, countTask, lesson, task } from '../tasks';

/** Who hasn't won by then doesn't win. */
const ROUNDS = 20;

const rewardsOf = (floor: number, difficulty: number): string => {
  const row = drops[floor]!;
  return [row.floor_drop_fix_1, row.floor_drop_fix_2, row.floor_drop_fix_3][difficulty - 1]!;
};

/** Floors are won one after the other; a floor that was won before brings nothing more. */
handle(hangupThree.hangupFloorFight, ({ floor, difficulty, cpid = '' }, player) => {
  const next = floorOf(player);
  if (floor <= FLOOR_BASE || floor > FLOOR_BASE + floorCount) refuse('已通过全部关卡');
  // True when the floors won already reach `next`: what holds the player back is then an
  // uncollected gift, not an unbeaten floor.
  const hasGift = floorsWon(player) >= next - FLOOR_BASE;
  if (floor > next) refuse(hasGift ? '请先领取本关的通关奖励' : '请先通过前一关');
  // Keeps to the three reward columns: 0 becomes 1 and 7 becomes 3.
  const level = Math.min(Math.max(difficulty, 1), 3);
  fights.start(player, {
    battleType: BattleType.idleFloor,
    chosen: cpid,
    rounds: ROUNDS,
    enemy: floorLineUp(floor, level),
    decided(won) {
      countTask(player, task.floor);
      // Compared with the wins at the end of the fight: after 4 wins only `FLOOR_BASE + 5` pays.
      if (!won || floor !== FLOOR_BASE + 1 + floorsWon(player)) return '';
      winFloor(player);
      for (const floors of lesson.floors) countGuide(player, floors);
      return rewardsOf(floor, level);
    },
  });
});
