import { HallController } from '#controls/hall/hall';
import { Model } from '#framework/Model';
import { moduleOf } from '#framework/Module';
import { BattlefieldView } from './BattlefieldView';

export default moduleOf('Battlefield', Model, BattlefieldView, HallController);
