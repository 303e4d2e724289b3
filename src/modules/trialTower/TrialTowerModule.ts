import { moduleOf } from '#framework/Module';
import { TrialTowerController } from './TrialTowerController';
import { TrialTowerModel } from './TrialTowerModel';
import { TrialTowerView } from './TrialTowerView';

/** The tower: climbed floor by floor, every fifth can be held. */
export default moduleOf('TrialTower', TrialTowerModel, TrialTowerView, TrialTowerController);
