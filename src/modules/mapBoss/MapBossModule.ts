import { moduleOf } from '#framework/Module';
import { MapBossController } from './MapBossController';
import { MapBossModel } from './MapBossModel';
import { MapBossView } from './MapBossView';

/** The world boss, who comes every hour. */
export default moduleOf('MapBoss', MapBossModel, MapBossView, MapBossController);
