import { moduleOf } from '#framework/Module';
import { CheckInController } from './CheckInController';
import { CheckInModel } from './CheckInModel';
import { CheckInView } from './CheckInView';

/** Signing in every day. */
export default moduleOf('CheckIn', CheckInModel, CheckInView, CheckInController);
