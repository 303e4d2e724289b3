import { ActionResult } from '../messages/common';
import {
  DayTreasureBuyRequest,
  DayTreasureBuyResponse,
  DayTreasureFightRequest,
  DayTreasureInfoResponse,
  DayTreasureMopupRequest,
  DayTreasureMopupResponse,
} from '../messages/modules/dailyTreasure';
import { Empty, named, request } from './address';

/** The commands must match the server. */
export const dailyTreasure = named({
  dailytreasure: request(10, 1, Empty, DayTreasureInfoResponse),
  purchases: request(10, 2, DayTreasureBuyRequest, DayTreasureBuyResponse, { costs: true }),
  challenge: request(10, 3, DayTreasureFightRequest, ActionResult, { costs: true }),
  sweeping: request(10, 4, DayTreasureMopupRequest, DayTreasureMopupResponse, { costs: true }),
});
