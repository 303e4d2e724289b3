import { moduleOf } from '#framework/Module';
import { ArenaController } from './ArenaController';
import { ArenaModel } from './ArenaModel';
import { ArenaView } from './ArenaView';

/** The arena: a ladder of players, who fight for each other's places. */
export default moduleOf('Arena', ArenaModel, ArenaView, ArenaController);
