import { moduleOf } from '#framework/Module';
import { TrialTowerController } from './TrialTowerController';
import { TrialTowerModel } from './TrialTowerModel';
import { TrialTowerView } from './TrialTowerView';

export default moduleOf('TrialTower', TrialTowerModel, TrialTowerView, TrialTowerController);
