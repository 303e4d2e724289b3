/*
 * Holds one read, (22, 30), which carries a body and shows the waiting bar.
 */
import {
  AccSevenContestInfoRequest,
  AccSevenContestInfoResponse,
} from '../messages/modules/sevenDayCompetition';
import { named, request } from './address';

export const sevenDayCompetition = named({
  accSevenConTestInfo: request(22, 30, AccSevenContestInfoRequest, AccSevenContestInfoResponse),
});
