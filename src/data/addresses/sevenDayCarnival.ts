/*
 * Holds a read (24) and a costing purchase (25) on destination 22.
 */
import {
  AccSevenCarnivalBuyRequest,
  AccSevenCarnivalBuyResponse,
  AccSevenCarnivalInfoRequest,
  AccSevenCarnivalInfoResponse,
} from '../messages/modules/sevenDayCarnival';
import { named, request } from './address';

/**
 * The purchase switches the bar off, while the read keeps the default and shows it.
 */
export const sevenDayCarnival = named({
  accSevenCarnival: request(22, 24, AccSevenCarnivalInfoRequest, AccSevenCarnivalInfoResponse),
  accSevenCarnivalGet: request(22, 25, AccSevenCarnivalBuyRequest, AccSevenCarnivalBuyResponse, {
    bar: false,
    costs: true,
  }),
});
