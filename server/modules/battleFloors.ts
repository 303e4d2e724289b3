import { FLOOR_BASE, floorCount } from '#content/floors';
import drops from '#content/tables/JsonHangupDrop';
import { hangupThree } from '#data/addresses/hangupThree';
import { floorLineUp } from '../fight/floors';
import { fights } from '../fights';
import { handle, refuse } from '../handlers';
import { profileOf } from '../profile';
import { countGuide, countTask, task } from '../tasks';

const IDLE_FLOOR = 3;
/** The guide that asks for the first floors. */
const FLOORS_GUIDE = 10301;

const rewardsOf = (floor: number, difficulty: number): string => {
  const row = drops[floor]!;
  return [row.floor_drop_fix_1, row.floor_drop_fix_2, row.floor_drop_fix_3][difficulty - 1]!;
};

/** Floors are won one after the other; a floor that was won before brings nothing more. */
handle(hangupThree.hangupFloorFight, ({ floor, difficulty, cpid = '' }, player) => {
  const next = FLOOR_BASE + 1 + profileOf(player).floor_star;
  if (floor <= FLOOR_BASE || floor > FLOOR_BASE + floorCount) refuse('已通过全部关卡');
  if (floor > next) refuse('请先通过前一关');
  const level = Math.min(Math.max(difficulty, 1), 3);
  fights.start(player, {
    battleType: IDLE_FLOOR,
    chosen: cpid,
    enemy: floorLineUp(floor, level),
    decided(won) {
      const profile = profileOf(player);
      countTask(player, task.floor);
      if (!won || floor !== FLOOR_BASE + 1 + profile.floor_star) return '';
      profile.floor_star += 1;
      countGuide(player, FLOORS_GUIDE);
      return rewardsOf(floor, level);
    },
  });
});
