/*
 * Maps destination 48 to its message classes. Commands 1 and 8 read, with an empty body, and are
 * not marked as costing. The five between them are, even the refresh and the reward, whose bodies
 * are empty too.
 */
import { ActionResult } from '../messages/common';
import {
  AttackArrayRequest,
  AttackArrayResponse,
  GetArrayInfoResponse,
  GetArrayRewardResponse,
  MakeArrayRequest,
  MakeArrayResponse,
  RefreshArrayResponse,
  ViewArrayLogResponse,
} from '../messages/modules/granary';
import { Empty, named, request } from './address';

/**
 * Command 3 has no row, so the numbers step from 2 to 4.
 */
export const granary = named({
  getGranary: request(48, 1, Empty, GetArrayInfoResponse),
  getGranaryRefresh: request(48, 2, Empty, RefreshArrayResponse, { costs: true }),
  getGranaryExploit: request(48, 4, MakeArrayRequest, MakeArrayResponse, { costs: true }),
  getGranaryAttack: request(48, 5, AttackArrayRequest, AttackArrayResponse, { costs: true }),
  getGranaryReward: request(48, 6, Empty, GetArrayRewardResponse, { costs: true }),
  getGranaryExploitAccelerate: request(48, 7, Empty, ActionResult, { costs: true }),
  getGranaryRecord: request(48, 8, Empty, ViewArrayLogResponse),
});
