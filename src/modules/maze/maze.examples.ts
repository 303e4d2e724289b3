import { SpaceMapGridData } from '#data/messages/modules/maze';
import { ResourceValue } from '#data/messages/common';
import { ModuleManager } from '#managers/ModuleManager';
import type { MazeModel } from './MazeModel';
import MazeModule from './MazeModule';
import { MazeTipsPopup } from './MazeTipsPopup';

async function open(): Promise<MazeModel> {
  ModuleManager.provide('Maze', () => Promise.resolve(MazeModule));
  await ModuleManager.registerModule('Maze');
  ModuleManager.openByClass('Maze', undefined, false, false, false);
  return ModuleManager.getModelByName('Maze') as unknown as MazeModel;
}

const values = [new ResourceValue({ bid: 9, id: 99901, num: 2000 })];
const cell = (gridType: number, gridTableId = 0): SpaceMapGridData =>
  new SpaceMapGridData({ gridId: 1, gridType, gridTableId, gridState: Number(gridType < 4) });

export default {
  Maze: open,
  'Maze, begun': async () => (await open()).enter(3),
  'Maze, walked': async () => {
    const model = await open();
    const answer = () => new Promise<void>((done) => model.once('changed', done, done));
    model.enter(3);
    while (!model.walk) await answer();
    for (const step of [2, 7, 11, 12, 13, 18]) {
      model.doGetMazeMove(step);
      while (model.isMoving) await answer();
    }
    MazeTipsPopup.Hide();
  },
  'Maze, adventure': async () => MazeTipsPopup.Show(await open(), cell(3, 1), values),
  'Maze, boss': async () => MazeTipsPopup.Show(await open(), cell(5, 3)),
};
