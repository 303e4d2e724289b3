/*
 * Sets up a hall from a table of jumps and, for two of them, functions that give a state text and
 * whether it is good.
 */
import { hallView, runningOr } from '#controls/hall/hall';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';

/** The hub of the challenges against the game. */
export class PlayView extends hallView({
  name: 'Play',
  title: 'city_playlabel',
  type: 1,
  jumps: { 0: 'Boss', 1: 'MapBoss', 3: 'DailyTreasure', 4: 'NewMine', 5: 'Maze' },
  states: {
    // A negative slot has its own text and skips runningOr.
    MapBoss: (slot) =>
      slot < 0
        ? { text: text('mapboss_tzscbz'), isGood: false }
        : runningOr('play_activitying', 'play_notactivity')(slot),
    Maze() {
      const { orders } = DataManager.userValue;
      return { text: `${text('play_strength')}：${orders}`, isGood: orders > 0 };
    },
  },
}) {}
