import { moduleOf } from '#framework/Module';
import { CrossServiceArenaController } from './CrossServiceArenaController';
import { CrossServiceArenaModel } from './CrossServiceArenaModel';
import { CrossServiceArenaView } from './CrossServiceArenaView';

export default moduleOf(
  'CrossServiceArena',
  CrossServiceArenaModel,
  CrossServiceArenaView,
  CrossServiceArenaController,
);
