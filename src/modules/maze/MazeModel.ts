import { FightRequest } from '#controls/FightRequest';
import { maze } from '#data/addresses/maze';
import { BOSS_CELL, CellType, neighboursOf } from '#data/maze';
import type { ResourceValue } from '#data/messages/common';
import type {
  BuyOrderRequest,
  GetSpaceInfoResponse,
  GetSpaceMapInfoRequest,
  GetSpaceMapInfoResponse,
  SpaceMapGridData,
  SpaceMapMoveRequest,
  SpaceMapMoveResponse,
} from '#data/messages/modules/maze';
import { Model } from '#framework/Model';
import { speaker } from '#framework/speaker';
import { text } from '#helpers/text';

interface Events {
  changed: [];
  /** The player has come to something, which may have given something. */
  met: [cell: SpaceMapGridData, values: ResourceValue[]];
  swept: [values: ResourceValue[]];
}

/** A maze as far as the player has walked it. */
export interface Walk {
  mapId: number;
  /** The player's cell. */
  at: number;
  cells: SpaceMapGridData[];
}

export const cellAt = ({ cells }: Walk, id: number): SpaceMapGridData | undefined =>
  cells.find(({ gridId }) => gridId === id);

export const isGuarded = ({ gridType, gridState }: SpaceMapGridData): boolean =>
  (gridType === CellType.monster || gridType === CellType.boss) && gridState === 0;

/** Mazes that the player walks cell by cell. */
export class MazeModel extends Model<Events> {
  maze: GetSpaceInfoResponse | undefined;
  /** The maze that the player looks at; 0 for the list of all. */
  mapId = 0;
  /** A step was asked for and not answered yet. */
  isMoving = false;
  #walk: Walk | undefined;
  #foughtAt = 0;
  /** `fight.send({ mapId, gridId })` */
  readonly fight = new FightRequest(this, maze.getMazeFight, {
    signed: ({ mapId, gridId }, cpid) => [mapId, gridId, cpid],
    begun: (_reply, request) => (this.#foughtAt = request?.gridId ?? 0),
    refused: () => this.doGetMaze(),
    over: (won) => {
      if (this.#foughtAt === BOSS_CELL) {
        if (won) this.#endMaze();
        this.leave();
      }
      this.doGetMaze();
    },
  });

  override initialize(): void {
    this.onGranted(maze.getMaze, this.onInfo);
    this.onGranted(maze.getMazeMap, this.onMap, this.turnBack);
    this.onGranted(maze.getMazeMove, this.onMoved, this.doGetMaze);
    this.onGranted(maze.getMazeUp, ({ values }) => {
      this.dispatchEvent('changed');
      this.dispatchEvent('swept', [values]);
    });
    this.onGranted(maze.getMazeBuyOrder, this.onBought);
  }

  /** What is known of the maze that the player looks at. */
  get walk(): Walk | undefined {
    return this.#walk?.mapId === this.mapId ? this.#walk : undefined;
  }

  /** The fight with its boss is on the screen. The server may have ended the maze already, and would begin it anew. */
  get isEnding(): boolean {
    return this.fight.isOn && this.#foughtAt === BOSS_CELL;
  }

  /** Asks how far the player is, also in the maze that is shown. */
  doGetMaze(): void {
    this.request(maze.getMaze);
  }
  protected onInfo(info: GetSpaceInfoResponse): void {
    this.maze = info;
    // Asking for a maze that is over would begin it anew.
    if (this.walk && info.nowMapId !== this.mapId) return this.leave();
    if (this.mapId) this.request(maze.getMazeMap, { mapId: this.mapId });
    this.dispatchEvent('changed');
  }

  enter(mapId: number): void {
    if (this.maze?.nowMapId !== mapId) this.#walk = undefined;
    this.mapId = mapId;
    this.request(maze.getMazeMap, { mapId });
    this.dispatchEvent('changed');
  }
  protected onMap(
    { nowGridId: at, spaceMapGridData: cells }: GetSpaceMapInfoResponse,
    request?: GetSpaceMapInfoRequest,
  ): void {
    const { mapId = 0 } = request ?? {};
    if (this.maze) this.maze.nowMapId = mapId;
    this.#walk = { mapId, at, cells };
    this.isMoving = false;
    this.dispatchEvent('changed');
  }
  protected turnBack(): void {
    this.leave();
    this.doGetMaze();
  }

  /** Before the answer says so, too: nobody begins it anew unasked, as if it were still under way. */
  #endMaze(): void {
    if (!this.maze) return;
    this.maze.maxMapId = Math.max(this.maze.maxMapId, this.maze.nowMapId);
    this.maze.nowMapId = 0;
  }

  leave(): void {
    this.mapId = 0;
    this.isMoving = false;
    this.dispatchEvent('changed');
  }

  doGetMazeMove(gridId: number): void {
    this.isMoving = true;
    this.request(maze.getMazeMove, { mapId: this.mapId, gridId });
  }
  protected onMoved({ nowGridId, values }: SpaceMapMoveResponse, request?: SpaceMapMoveRequest): void {
    const walk = this.#walk;
    this.isMoving = false;
    const cell = walk?.mapId === request?.mapId && walk && cellAt(walk, nowGridId);
    if (!cell) return;
    walk.at = nowGridId;
    for (const seen of [nowGridId, ...neighboursOf(nowGridId)]) cellAt(walk, seen)!.openState = 1;
    const isNew = cell.gridState === 0;
    if (!isGuarded(cell)) cell.gridState = 1;
    this.dispatchEvent('changed');
    // A lost answer may come after the map, which knows already that the cell is done.
    if (cell.gridType !== CellType.empty && (isNew || values.length))
      this.dispatchEvent('met', [cell, values]);
  }

  doGetMazeUp(mapId: number): void {
    this.request(maze.getMazeUp, { mapId });
  }

  doGetMazeBuyOrder(buyNum: number): void {
    this.request(maze.getMazeBuyOrder, { buyNum });
  }
  protected onBought(_reply: unknown, request?: BuyOrderRequest): void {
    if (this.maze) this.maze.buyOrderNum += request?.buyNum ?? 0;
    speaker.toast(text('maze_buystrengthsuccess'));
    this.dispatchEvent('changed');
  }
}
