import { moduleOf } from '#framework/Module';
import { DailyTreasureController } from './DailyTreasureController';
import { DailyTreasureModel } from './DailyTreasureModel';
import { DailyTreasureView } from './DailyTreasureView';

/** Dungeons whose floors are fought for anew every day. */
export default moduleOf('DailyTreasure', DailyTreasureModel, DailyTreasureView, DailyTreasureController);
