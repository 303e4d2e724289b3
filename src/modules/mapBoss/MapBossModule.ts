import { moduleOf } from '#framework/Module';
import { MapBossController } from './MapBossController';
import { MapBossModel } from './MapBossModel';
import { MapBossView } from './MapBossView';

export default moduleOf('MapBoss', MapBossModel, MapBossView, MapBossController);
