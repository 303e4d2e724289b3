/*
 * Lets a player walk through a maze of hidden cells, from the entrance to a boss. Opening a maze
 * deals a walk, which stays in the player's record until its boss is beaten. Moves spend stamina,
 * uncover neighbouring cells and bring the loot of unguarded ones, while guarded cells pay through
 * the outcome of a fight. Beating the boss raises the number of mazes cleared, which unlocks the
 * next maze and allows sweeping the old ones without a walk.
 */
import { inGold } from '#content/items';
import mazes from '#content/tables/JsonMaze';
import bosses from '#content/tables/JsonMazeBoss';
import adventures from '#content/tables/JsonMazeEvents';
import monsters from '#content/tables/JsonMazeMonster';
import { maze } from '#data/addresses/maze';
import { BattleType } from '#data/battles';
import { FLOOR_BASE } from '#data/floors';
import { CellType, ENTRANCE, mazeStamina, neighboursOf } from '#data/maze';
import { SpaceMapGridData } from '#data/messages/modules/maze';
import { stepsOf } from '#data/prices';
import { type Amount, amountsOf, priceAt } from '../amounts';
import { daily } from '../core/clock';
import { handle, refuse } from '../core/handlers';
import { profileOf } from '../core/profile';
import { type Player, record } from '../core/state';
import { floorLineUp } from '../fight/floors';
import type { LineUp } from '../fight/lineUps';
import { fights } from '../fights';
import { requireOpen } from '../gates';
import { give, merged, take } from '../rewards';
import { exhaust, refresh, tellStamina } from '../stamina';

const GATE = 53;

/** What lies between the entrance and the boss, and how often. */
const contents: readonly [type: number, count: number][] = [
  [CellType.monster, 6],
  [CellType.supplies, 6],
  [CellType.adventure, 5],
  [CellType.empty, 6],
];

interface Cell {
  type: number;
  /** The row of what lies there, in the table of its type. */
  row: number;
  /**
   * Set once the player has stood on the cell or next to it; never taken back during the walk.
   */
  isSeen: boolean;
  /**
   * The loot has been taken or the guard beaten, so the cell brings nothing more.
   */
  isDone: boolean;
}

/** A maze on which the player is. */
interface Walk {
  mapId: number;
  /** The player's cell. */
  at: number;
  /** The first is the entrance. */
  cells: Cell[];
}

/**
 * cleared is the highest maze finished, and walk is null between mazes. Only one walk is kept at a
 * time.
 */
const mazeOf = record('maze', () => ({ cleared: 0, walk: null as Walk | null }));
const purchasesOf = daily('mazeStamina', () => ({ bought: 0 }));

/** The player has been through so many mazes. */
export const clearMazes = (player: Player, count: number): void => void (mazeOf(player).cleared = count);

// Walks

const oneOf = <T>(all: readonly T[]): T => all[Math.floor(Math.random() * all.length)]!;

/**
 * Monsters have three rows for each maze: maze 12 picks one of 121, 122 and 123. Adventures pick
 * any row of their table, and the 0 of the other types is not looked up.
 */
function rowFor(type: number, mapId: number): number {
  if (type === CellType.monster) return mapId * 10 + oneOf([1, 2, 3]);
  return type === CellType.adventure ? Number(oneOf(Object.keys(adventures))) : 0;
}

/**
 * Only the 23 cells between are shuffled, by sorting on a random number given to each. The
 * entrance stays cell 1 and the boss cell 25, with the maze's id as its row.
 */
function newWalk(mapId: number): Walk {
  const cell = (type: number, row: number): Cell => ({ type, row, isSeen: false, isDone: false });
  const between = contents
    .flatMap(([type, count]) => Array.from({ length: count }, () => cell(type, rowFor(type, mapId))))
    .map((one) => ({ one, at: Math.random() }))
    .toSorted((a, b) => a.at - b.at)
    .map(({ one }) => one);
  const walk = {
    mapId,
    at: ENTRANCE,
    cells: [cell(CellType.empty, 0), ...between, cell(CellType.boss, mapId)],
  };
  // Without this a new walk would show nothing, not even the entrance.
  lookAround(walk);
  return walk;
}

function lookAround({ at, cells }: Walk): void {
  // Cells are numbered from 1 and the array from 0.
  for (const seen of [at, ...neighboursOf(at)]) cells[seen - 1]!.isSeen = true;
}

/** What a cell brings once: to who steps on it, or beats who stands there. */
function lootOf(mapId: number, { type, row }: Cell): Amount[] {
  if (type === CellType.supplies) return amountsOf(mazes[mapId]!.supplies);
  if (type === CellType.adventure) return amountsOf(adventures[row]!.reward, mapId);
  if (type === CellType.monster) return amountsOf(monsters[row]!.reward);
  return type === CellType.boss ? amountsOf(bosses[row]!.reward) : [];
}

const isGuarded = ({ type }: Cell): boolean => type === CellType.monster || type === CellType.boss;

const walkOn = (player: Player, mapId: number): Walk => {
  const { walk } = mazeOf(player);
  // Also refuses when there is no walk at all, since undefined equals no maze id. A walk has to be
  // opened with getMazeMap first.
  return walk?.mapId === mapId ? walk : refuse('maze_left');
};

// Requests

handle(maze.getMaze, (_request, player) => {
  tellStamina(player);
  const { cleared, walk } = mazeOf(player);
  return { nowMapId: walk?.mapId ?? 0, maxMapId: cleared, buyOrderNum: purchasesOf(player).bought };
});

handle(maze.getMazeMap, ({ mapId }, player) => {
  requireOpen(player, GATE);
  const kept = mazeOf(player);
  // One maze past the highest cleared is open: with 4 cleared, mazes up to 5.
  if (!mazes[mapId] || mapId > kept.cleared + 1) refuse('maze_localnotunlocking');
  if (kept.walk && kept.walk.mapId !== mapId) refuse('maze_otherattacking');
  // Deals a walk only if none is under way, so opening the map again shows the same cells and
  // position.
  const { at, cells } = (kept.walk ??= newWalk(mapId));
  return {
    nowGridId: at,
    spaceMapGridData: cells.map(
      ({ type, row, isSeen, isDone }, index) =>
        new SpaceMapGridData({
          gridId: index + 1,
          gridType: type,
          gridTableId: row,
          openState: Number(isSeen),
          gridState: Number(isDone),
        }),
    ),
  };
});

handle(maze.getMazeMove, ({ mapId, gridId }, player) => {
  const walk = walkOn(player, mapId);
  if (!neighboursOf(walk.at).includes(gridId)) refuse('maze_toofar');
  // Comes after the checks, so a step that is too far costs no stamina.
  exhaust(player, mazeStamina.step);
  walk.at = gridId;
  lookAround(walk);
  const cell = walk.cells[gridId - 1]!;
  // Stepping on a guarded cell moves the player but leaves it undone, as its reward waits for
  // getMazeFight. A done cell can be crossed again without loot.
  if (cell.isDone || isGuarded(cell)) return { nowGridId: gridId };
  cell.isDone = true;
  return { nowGridId: gridId, values: give(player, lootOf(mapId, cell)) };
});

handle(maze.getMazeFight, ({ mapId, gridId, cpid }, player) => {
  const walk = walkOn(player, mapId);
  const cell = walk.cells[gridId - 1];
  // The player must already stand on the cell. A number outside the maze finds no cell and gets
  // the same answer.
  if (!cell || walk.at !== gridId || cell.isDone || !isGuarded(cell)) return refuse('maze_noenemy');
  fights.start(player, {
    battleType: BattleType.maze,
    chosen: cpid,
    enemy: enemyOn(mapId, cell),
    // Passes on this very walk and cell, so the outcome changes the objects that the fight was
    // started from.
    decided: (won) => end(player, walk, cell, won),
  });
  return { nowGridId: gridId };
});

function enemyOn(mapId: number, { type, row }: Cell): LineUp {
  if (type === CellType.monster)
    return { ...floorLineUp(FLOOR_BASE + monsters[row]!.floor), nickname: `${mazes[mapId]!.name}守卫` };
  const { name, hero, floor } = bosses[row]!;
  const lineUp = floorLineUp(FLOOR_BASE + floor);
  // The boss takes the place of the first hero but keeps his other values; the rest of the floor's
  // line-up stays.
  const [first, ...others] = lineUp.heroes;
  return { ...lineUp, nickname: name, heroes: [{ ...first!, id: hero, name }, ...others] };
}

/** Whoever loses to the boss stands at the entrance again; who wins is through. */
function end(player: Player, walk: Walk, cell: Cell, won: boolean): string {
  const isBoss = cell.type === CellType.boss;
  // Only the position is reset. Monsters beaten and loot taken stay done, so the way back brings
  // nothing twice.
  if (isBoss && !won) walk.at = ENTRANCE;
  if (!won) return '';
  cell.isDone = true;
  if (isBoss) {
    const kept = mazeOf(player);
    // An older maze must not lower the mark: finishing maze 3 with 7 cleared leaves 7.
    kept.cleared = Math.max(kept.cleared, walk.mapId);
    // With no walk left, getMazeMap deals a new one or opens another maze.
    kept.walk = null;
  }
  return (isBoss ? bosses : monsters)[cell.row]!.reward;
}

/** Brings what another walk would. */
handle(maze.getMazeUp, ({ mapId }, player) => {
  if (!mazes[mapId] || mapId > mazeOf(player).cleared) refuse('maze_localnotunlocking');
  exhaust(player, mazeStamina.sweep);
  // The walk dealt here serves only to be counted, boss included, and is not stored. A walk under
  // way is untouched.
  return { values: give(player, merged(newWalk(mapId).cells.flatMap((cell) => lootOf(mapId, cell)))) };
});

handle(maze.getMazeBuyOrder, ({ buyNum }, player) => {
  tellStamina(player);
  const { orders, orders_max } = profileOf(player);
  const purchases = purchasesOf(player);
  if (buyNum < 1 || orders + buyNum > orders_max) refuse('maze_strengthlimit');
  // The extra gold depends on how many were bought before, so bought may be raised only after this
  // is worked out.
  const more = inGold(mazeStamina.rise * stepsOf(purchases.bought, buyNum));
  take(player, [...amountsOf(priceAt(mazeStamina.price), buyNum), ...amountsOf(more)]);
  purchases.bought += buyNum;
  refresh(player, buyNum);
});
