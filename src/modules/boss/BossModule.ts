import { moduleOf } from '#framework/Module';
import { BossController } from './BossController';
import { BossModel } from './BossModel';
import { BossView } from './BossView';

export default moduleOf('Boss', BossModel, BossView, BossController);
