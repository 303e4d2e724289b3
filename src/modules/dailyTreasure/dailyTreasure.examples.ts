import { openModule } from '../../inspect/modules';
import DailyTreasureModule from './DailyTreasureModule';

export default {
  DailyTreasure: () => openModule(DailyTreasureModule),
};
