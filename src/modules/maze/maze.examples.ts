/*
 * Sets up the maze window in several named states for display. The examples share one model and go
 * through open, which resets it and waits for an answer; some then enter a maze, walk it or open
 * the tips popup with made-up cells.
 */
import { SpaceMapGridData } from '#data/messages/modules/maze';
import { ResourceValue } from '#data/messages/common';
import { ModuleManager } from '#managers/ModuleManager';
import { loadModule } from '../../inspect/modules';
import type { MazeModel } from './MazeModel';
import MazeModule from './MazeModule';
import { MazeTipsPopup } from './MazeTipsPopup';

/**
 * Resolves at the next "changed", whatever caused it, so callers that need a certain state check
 * it in a loop.
 */
const answerFor = (model: MazeModel) => new Promise<void>((done) => model.once('changed', done, done));

async function open(): Promise<MazeModel> {
  const { model } = await loadModule(MazeModule);
  // The example before may have left the player in a maze that this one's server knows nothing of.
  model.leave();
  ModuleManager.openByClass('Maze', undefined, false, false, false);
  await answerFor(model);
  return model;
}

const values = [new ResourceValue({ bid: 9, id: 99901, num: 2000 })];
/**
 * Types below 4 count as done: cell(3, 1) gets gridState 1 and shows a find, cell(5, 3) gets 0 and
 * can be fought.
 */
const cell = (gridType: number, gridTableId = 0): SpaceMapGridData =>
  new SpaceMapGridData({ gridId: 1, gridType, gridTableId, gridState: Number(gridType < 4) });

export default {
  Maze: open,
  'Maze, begun': async () => (await open()).enter(3),
  'Maze, walked': async () => {
    const model = await open();
    model.enter(3);
    while (!model.walk) await answerFor(model);
    for (const step of [2, 7, 11, 12, 13, 18]) {
      // Steps go one at a time, as each starts from the cell that the answer before has set.
      model.doGetMazeMove(step);
      while (model.isMoving) await answerFor(model);
    }
    // Leaves the walked map in view, without a popup about something met on the way.
    MazeTipsPopup.Hide();
  },
  'Maze, adventure': async () => MazeTipsPopup.Show(await open(), cell(3, 1), values),
  'Maze, boss': async () => MazeTipsPopup.Show(await open(), cell(5, 3)),
};
