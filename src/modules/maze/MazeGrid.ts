/*
 * Draws the maze as a board of stones with the player's marker on top. commitData draws everything
 * afresh from the walk in Data; without one the board is dark and has no marker. A tap is only
 * reported as an event, and the move itself is started from outside through walk, which slides the
 * marker and calls back. A redraw or a removal stops a move that is under way.
 */
import { colors, inkText, outline, paperText, qualityColor } from '#controls/kit';
import { fit } from '#controls/items/itemCell';
import { BOSS_CELL, CellType, MAZE_ROW, neighboursOf } from '#data/maze';
import type { SpaceMapGridData } from '#data/messages/modules/maze';
import { ease } from '#engine/Ease';
import { box, each, image } from '#engine/layout';
import { Tween } from '#engine/Tween';
import { viewOf } from '#engine/View';
import { numbered } from '#helpers/parts';
import { text } from '#helpers/text';
import { DataManager } from '#managers/DataManager';
import { cellAt, isGuarded, type Walk } from './MazeModel';

/**
 * Stones are numbered from 1, and the boss has the last number, so BOSS_CELL is also the count of
 * stones. The arrays of parts start at 0, hence the `id - 1` further down.
 */
const ids = Array.from({ length: BOSS_CELL }, (_, index) => index + 1);
const CELL = { width: 83, height: 72 } as const;
/** The marker takes so long for a step. */
const STEP = 800;

/** Each row lies half a cell further right than the one below it. */
function cornerOf(id: number): { x: number; y: number } {
  // Rows count from the bottom. Stone 1 has row 0 and column 0, so it lies at x 0 in the lowest
  // row; the first stone of the next row gets x 41.5 and lies 72 higher. BOSS_CELL has to be a
  // multiple of MAZE_ROW for the top row to land at y 0.
  const row = Math.floor((id - 1) / MAZE_ROW);
  const column = (id - 1) % MAZE_ROW;
  return { x: (column + row / 2) * CELL.width, y: (BOSS_CELL / MAZE_ROW - 1 - row) * CELL.height };
}

/**
 * Kind 1 is a neighbour of the player's stone, 2 an opened one, 3 the player's own, 4 the boss's
 * and 5 a dark one.
 */
const stone = (kind: 1 | 2 | 3 | 4 | 5) => `images/Maze/mazeBlock_${kind}.png` as const;

/**
 * Only types with a fixed name stand here. The boss is named from its table row, and an empty cell
 * has no name.
 */
const names = {
  [CellType.supplies]: ['maze_supply', colors.paper.good],
  [CellType.adventure]: ['maze_adventure', qualityColor(3, 'paper')],
  [CellType.monster]: ['maze_monster', colors.paper.bad],
} as const;

/** The stones of a maze, and the player among them. It fires "tap" with the number of a stone. */
export class MazeGrid extends viewOf(
  box(
    'MazeGrid',
    { width: 584, height: 384, passThrough: true },
    each(ids, (id) =>
      box(
        `CheckpointFrame${id}`,
        { ...cornerOf(id), ...CELL, tappable: true },
        image(`Checkpoint${id}`, { skin: stone(5), centerX: 0, centerY: 3 }),
        image(`Sign${id}`, { centerX: 0, top: 4, width: 36, height: 36 }),
        paperText(`CheckpointName${id}`, { centerX: 0, top: 42, fontSize: 18, bold: true }),
      ),
    ),
    box(
      'PosNameFrame',
      { ...CELL, tappable: false },
      image('Rider', { skin: 'images/Maze/walker.png', centerX: 0, top: -4 }),
      inkText('PosName', { centerX: 0, top: 46, fontSize: 18, bold: true, ...outline(5) }),
      image('Enemy', { skin: 'images/Maze/sign_4.png', right: 5, top: 13, width: 32, height: 32 }),
    ),
  ),
) {
  declare Data: Walk | undefined;
  #frames = numbered<MazeGrid, 'CheckpointFrame'>(this, 'CheckpointFrame', 1, BOSS_CELL);
  #stones = numbered<MazeGrid, 'Checkpoint'>(this, 'Checkpoint', 1, BOSS_CELL);
  #signs = numbered<MazeGrid, 'Sign'>(this, 'Sign', 1, BOSS_CELL);
  #names = numbered<MazeGrid, 'CheckpointName'>(this, 'CheckpointName', 1, BOSS_CELL);

  override initEvent(): void {
    // The index starts at 0 and the stones at 1, so the first frame reports 1.
    for (const [index, frame] of this.#frames.entries())
      frame.addEventListener('click', this, () => this.dispatchEvent('tap', [index + 1]));
    this.addEventListener('removed', this, this.stop);
  }

  /** Until the maze is known, all of it is dark. */
  override commitData(): void {
    // A move still running would go on shifting the marker after it has been placed below.
    this.stop();
    const { Data: walk } = this;
    const near = walk ? neighboursOf(walk.at) : [];
    for (const id of ids) {
      const cell = walk && cellAt(walk, id);
      const isHere = walk?.at === id;
      // The boss's stone counts as seen from the start, so its sign can show before the cell is
      // opened.
      const isSeen = cell?.openState === 1 || id === BOSS_CELL;
      // A sign needs a known cell that is seen, is not under the player and has a gridState of 0.
      const isShown = cell !== undefined && isSeen && !isHere && cell.gridState === 0;
      // The first match wins: the boss's stone keeps its look even with the player on it, and a
      // neighbour that is already opened is drawn as a neighbour.
      this.#stones[id - 1]!.skin = stone(
        id === BOSS_CELL ? 4 : isHere ? 3 : near.includes(id) ? 1 : isSeen ? 2 : 5,
      );
      // Called for hidden cells too, with undefined, so that a sign from an earlier draw is wiped.
      this.#drawSign(id, isShown ? cell : undefined);
    }
    this.PosNameFrame.visible = walk !== undefined;
    if (!walk) return;
    // cornerOf gives x and y alone, so the size of the frame is left as it is.
    Object.assign(this.PosNameFrame, cornerOf(walk.at));
    this.PosName.text = DataManager.userValue.nickname;
    // The name may be 103 wide, a little more than the stone's 83.
    fit(this.PosName, CELL.width + 20, [18, 14]);
    // The walk must hold a cell for the stone the player stands on; this line relies on it.
    this.#meet(isGuarded(cellAt(walk, walk.at)!));
  }

  #drawSign(id: number, cell: SpaceMapGridData | undefined): void {
    const [sign, name] = [this.#signs[id - 1]!, this.#names[id - 1]!];
    // A missing cell is treated like an empty one, which clears both the picture and the name.
    const type = cell?.gridType ?? CellType.empty;
    sign.skin = type === CellType.empty ? '' : `images/Maze/sign_${type}.png`;
    // Only a given cell can have this type, so reading its gridTableId is sound.
    if (type === CellType.boss) {
      name.text = DataManager.getJsonItem('JsonMazeBoss', cell!.gridTableId)?.name ?? '';
      name.color = colors.ink.number;
      return;
    }
    // A type that is not in the table yields an empty list, and both name and colour become empty.
    const [key, color] = names[type as keyof typeof names] ?? [];
    name.text = key ? text(key) : '';
    name.color = color ?? '';
  }

  /** Whoever guards the player's stone stands beside the player. */
  #meet(isGuard: boolean): void {
    this.Enemy.visible = isGuard;
    // The player moves 16 to the left to make room for the guard at the right edge.
    this.Rider.centerX = isGuard ? -16 : 0;
  }

  /** Moves the player to a stone. */
  walk(id: number, done: () => void): void {
    // The guard belongs to the stone being left, so it is hidden before the marker sets off. The
    // next commitData decides anew for the stone reached.
    this.#meet(false);
    Tween.to(this.PosNameFrame, cornerOf(id), STEP, ease.quadOut, done);
  }
  get isWalking(): boolean {
    return Tween.isRunning(this.PosNameFrame);
  }
  stop(): void {
    Tween.clear(this.PosNameFrame);
  }
}
