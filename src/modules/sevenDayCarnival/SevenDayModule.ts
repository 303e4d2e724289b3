import { moduleOf } from '#framework/Module';
import { SevenDayController } from './SevenDayController';
import { SevenDayModel } from './SevenDayModel';
import { SevenDayView } from './SevenDayView';

/** The carnival of the first seven days. */
export default moduleOf('SevenDayCarnival', SevenDayModel, SevenDayView, SevenDayController);
