import { moduleOf } from '#framework/Module';
import { CrossServiceArenaController } from './CrossServiceArenaController';
import { CrossServiceArenaModel } from './CrossServiceArenaModel';
import { CrossServiceArenaView } from './CrossServiceArenaView';

/** The arena between servers. */
export default moduleOf(
  'CrossServiceArena',
  CrossServiceArenaModel,
  CrossServiceArenaView,
  CrossServiceArenaController,
);
