import { moduleOf } from '#framework/Module';
import { UnionController } from './UnionController';
import { UnionModel } from './UnionModel';
import { UnionView } from './UnionView';

/** The list of guilds, for players without one. */
export default moduleOf('Union', UnionModel, UnionView, UnionController);
