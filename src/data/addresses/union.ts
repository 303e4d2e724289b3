/*
 * Ties the family calls, which share the number 30 and differ in the second one, to the classes of
 * their request and answer; only creating a family carries `costs`.
 */
import { ActionResult } from '../messages/common';
import {
  FamilyCreateRequest,
  FamilyInfoResponse,
  FamilyRecommandInfoResponse,
  FamilySearchInfoRequest,
  FamilySearchInfoResponse,
} from '../messages/modules/union';
import { Empty, named, request } from './address';

export const union = named({
  unionInfoReq: request(30, 1, Empty, FamilyInfoResponse),
  unionCreateReq: request(30, 4, FamilyCreateRequest, ActionResult, { costs: true }),
  unionSearcInfohReq: request(30, 5, FamilySearchInfoRequest, FamilySearchInfoResponse),
  unionRecommandInfohReq: request(30, 6, Empty, FamilyRecommandInfoResponse),
});
