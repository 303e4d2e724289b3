import { moduleOf } from '#framework/Module';
import { BossController } from './BossController';
import { BossModel } from './BossModel';
import { BossView } from './BossView';

/** The crusade: bosses whom all players wear down together. */
export default moduleOf('Boss', BossModel, BossView, BossController);
