import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { BattlefieldView } from './BattlefieldView';

/** The hall of the contests between players. */
export default moduleOf('Battlefield', Model, BattlefieldView, HallController);
