import { moduleOf } from '#framework/Module';
import { MazeController } from './MazeController';
import { MazeModel } from './MazeModel';
import { MazeView } from './MazeView';

/** Mazes, walked cell by cell. */
export default moduleOf('Maze', MazeModel, MazeView, MazeController);
