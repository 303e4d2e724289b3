import { moduleOf } from '#framework/Module';
import { DailyTreasureController } from './DailyTreasureController';
import { DailyTreasureModel } from './DailyTreasureModel';
import { DailyTreasureView } from './DailyTreasureView';

export default moduleOf('DailyTreasure', DailyTreasureModel, DailyTreasureView, DailyTreasureController);
