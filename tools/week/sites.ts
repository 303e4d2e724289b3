import { maze } from '#data/addresses/maze';
import { mine } from '#data/addresses/mine';
import { BOSS_CELL, CellType, MAZE_ROW } from '#data/maze';
import { altars, AttackState, type SiteMessages, veins, Way } from '#data/sites';
import type { Bot } from './Bot';

const FREE = 1;

/** Mines, altars and veins, and the maze. */
export function visitSites(bot: Bot): void {
  mineGold(bot);
  for (const messages of [altars, veins]) build(bot, messages);
  walkMaze(bot);
}

function build(bot: Bot, { collect, build, refresh, raid }: SiteMessages): void {
  bot.ask(collect);
  bot.ask(build, { way: Way.chosen, kind: FREE });
  for (const { pid, attackState } of bot.ask(refresh)?.rivals ?? [])
    if (attackState === AttackState.open) bot.fight(raid, { pid });
}

/** Takes home what the own mine has brought, and settles at the best that nobody holds. */
function mineGold(bot: Bot): void {
  const { ownInfo } = bot.ask(mine.getMine, { regionId: 1, pageId: 1 }) ?? {};
  if (ownInfo?.regionId) bot.ask(mine.getRetreatMine, ownInfo);
  for (const regionId of [3, 2, 1]) {
    const pages = bot.ask(mine.getMine, { regionId, pageId: 1 })?.totalPage ?? 0;
    for (let pageId = 1; pageId <= pages; pageId += 1) {
      const places = bot.ask(mine.getMine, { regionId, pageId })?.pageInfo ?? [];
      const free = places.find(({ roleValue }) => !roleValue);
      if (free && bot.ask(mine.getOccupyMine, { regionId, pageId, pagePos: free.pagePos, pid: 0 })) return;
    }
  }
}

/** Past all cells, to and fro, up to the boss. */
const path = Array.from({ length: BOSS_CELL }, (_, index) => {
  const row = Math.floor(index / MAZE_ROW);
  const column = index % MAZE_ROW;
  return row * MAZE_ROW + 1 + (row % 2 ? MAZE_ROW - 1 - column : column);
});

/** Tries the next maze, and then lets the team go through the last one again. */
function walkMaze(bot: Bot): void {
  const { maxMapId = 0 } = bot.ask(maze.getMaze) ?? {};
  const mapId = maxMapId + 1;
  const { nowGridId = 0, spaceMapGridData: cells = [] } = bot.ask(maze.getMazeMap, { mapId }) ?? {};
  for (const gridId of cells.length ? path.slice(path.indexOf(nowGridId) + 1) : []) {
    if (!bot.ask(maze.getMazeMove, { mapId, gridId })) break;
    const { gridType } = cells[gridId - 1]!;
    if (gridType === CellType.monster || gridType === CellType.boss)
      bot.fight(maze.getMazeFight, { mapId, gridId });
  }
  bot.repeat(maze.getMazeUp, { mapId: maxMapId });
}
