import { moduleOf } from '#framework/Module';
import { ArenaController } from './ArenaController';
import { ArenaModel } from './ArenaModel';
import { ArenaView } from './ArenaView';

export default moduleOf('Arena', ArenaModel, ArenaView, ArenaController);
