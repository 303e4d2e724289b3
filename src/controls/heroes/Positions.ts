import { Tween } from '#engine/Tween';
import { pidsIn } from '#managers/data/teams';
import { DataManager } from '#managers/DataManager';
import { ModuleManager } from '#managers/ModuleManager';
import type { HeroInfo } from '#data/messages/hero';
import type { PositionCell } from './PositionCell';

const SWAP = 100;
const NOBODY = -1;

/** Where the heroes of the current team stand in a fight, as cells that trade places. Positions count from 0. */
export class Positions {
  #boxes: readonly PositionCell[];
  #places: readonly { x: number; y: number }[];
  /** Cells and heroes by their position. */
  #cells: PositionCell[] = [];
  #pids: number[] = [];
  #picked = NOBODY;

  /** `tapped` gets the position of the cell. */
  constructor(
    boxes: readonly PositionCell[],
    places: readonly { x: number; y: number }[],
    tapped: (position: number) => void,
  ) {
    this.#boxes = boxes;
    this.#places = places;
    for (const box of boxes) box.addEventListener('mousedown', this, () => tapped(this.#cells.indexOf(box)));
  }

  /** Shows the team as it stands. */
  draw(): void {
    this.#cells = [...this.#boxes];
    this.#cells.forEach((cell, position) => {
      Tween.clear(cell);
      Object.assign(cell, this.#places[position]);
    });
    this.#pids = pidsIn(DataManager.getCurHeroTeam()?.teamInfo?.teamPosHerosPid);
    this.pick(NOBODY);
  }

  heroAt = (position: number): HeroInfo | undefined => DataManager.getHeroByPid(this.#pids[position] ?? 0);

  /** The position whose hero waits for a new place. */
  get picked(): number | undefined {
    return this.#picked === NOBODY ? undefined : this.#picked;
  }

  /** Without a position nobody waits any more. */
  pick(position = NOBODY): void {
    this.#picked = position;
    this.#cells.forEach((cell, index) => {
      const isPicked = index === position;
      cell.Data = { hero: this.heroAt(index), isPicked, isOffered: position !== NOBODY && !isPicked };
    });
  }

  /** The picked hero and who stands there take each other's place at once; the server is told who has moved where. */
  moveTo(to: number): void {
    const team = DataManager.getCurHeroTeam()?.teamInfo;
    const from = this.#picked;
    if (!team || from === NOBODY) return;
    const pid = this.#pids[from]!;
    for (const list of [this.#pids, this.#cells] as unknown[][])
      [list[from], list[to]] = [list[to], list[from]];
    for (const position of [from, to]) Tween.to(this.#cells[position]!, this.#places[position]!, SWAP);
    team.teamPosHerosPid = this.#pids.join();
    this.pick();
    ModuleManager.getModelByName('Formation')?.doHeroTeamPos(pid, to + 1, team.team);
  }
}
